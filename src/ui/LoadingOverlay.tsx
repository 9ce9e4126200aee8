export const LoadingOverlay = (_: { loading?: boolean; text?: string }) => null;
