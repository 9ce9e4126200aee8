import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { launchCameraAsync } from 'expo-image-picker';
import { openCamera } from '@/ui/media/ImagePicker';
import { LayerHost } from '@/ui/overlay/LayerHost';

interface CameraProps {
  onCameraReady(): void;
  onMountError(): void;
}

let mockStarts = true;
jest.mock('expo-camera', () => ({
  CameraView: class extends jest.requireActual<typeof import('react')>('react').Component<CameraProps> {
    override componentDidMount() {
      if (mockStarts) this.props.onCameraReady();
      else this.props.onMountError();
    }
    takePictureAsync = async () => ({ uri: 'file:///cache/Camera/7.jpg', width: 3, height: 4 });
    override render() {
      return null;
    }
  },
}));
jest.mock('expo-image-picker', () => ({
  CameraType: {},
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: jest.fn(async () => ({ assets: null })),
}));
jest.mock('expo-file-system', () => {
  class File {
    exists = true;
    size = 10;
    lastModified = 1;
    parentDirectory = { create() {} };
    uri: string;
    constructor(uri: string) {
      this.uri = uri;
    }
    async move() {}
  }
  return {
    File,
    Directory: class {},
    Paths: { cache: { uri: 'file:///cache' }, document: { uri: 'file:///documents' } },
  };
});

test.each([
  ['a photo', {}],
  ['one that the user may cut as he likes', { isCrop: true, freeStyleCropEnabled: true }],
])('%s is taken without leaving the app, unless its camera doesn’t start there', async (_, options) => {
  mockStarts = true;
  jest.mocked(launchCameraAsync).mockClear();
  await render(<LayerHost>{null}</LayerHost>);
  const taken = jest.fn();
  await act(async () => openCamera(options, taken, taken));
  await fireEvent.press(await screen.findByLabelText('拍照'));
  await fireEvent.press(await screen.findByText('重拍'));
  await fireEvent.press(await screen.findByLabelText('拍照'));
  await fireEvent.press(await screen.findByText('使用照片'));
  const place = 'file:///documents/.chosen/7.jpg/7.jpg';
  await waitFor(() => expect(taken.mock.calls).toEqual([[[expect.objectContaining({ uri: place })]]]));
  expect(screen.queryByText('处理中')).toBeNull();
  expect(launchCameraAsync).not.toHaveBeenCalled();

  mockStarts = false;
  await act(async () => openCamera(options, taken, taken));
  await waitFor(() => expect(launchCameraAsync).toHaveBeenCalled());
});
