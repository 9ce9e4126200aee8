type Capture = typeof import('react-native-view-shot').captureRef;

/** A picture of a view, as a file. What draws it is large in the browser and arrives with the first picture. */
export const captureView: Capture = async (view, options) =>
  (await import('react-native-view-shot')).captureRef(view, options);
