const { getDefaultConfig } = require('expo/metro-config');
const { join } = require('node:path');

const config = getDefaultConfig(__dirname);

// The cache serves every copy of the project on a machine, but settings are written into the scripts, and the place
// of their files into the pages that run in a web view of the phone.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += JSON.stringify([__dirname, settings]);

// The browser's SQLite is a wasm file, and its worker needs a cross-origin isolated page.
// The encodings of Chinese PDF files come as files of their own.
config.resolver.assetExts.push('wasm', 'bcmap');
config.server.enhanceMiddleware = (next) => (request, response, done) => {
  response.setHeader('Cross-Origin-Opener-Policy', 'same-origin');
  response.setHeader('Cross-Origin-Embedder-Policy', 'credentialless');
  return next(request, response, done);
};

// A file runs when something of it is first used, so a start runs only what it draws. Where files must run in the order
// of their imports, the importing file is named here: the phone needs Expo's globals before anything of the app.
const inOrder = ['index.ts', 'src/system/pdf/PdfPages.tsx'];
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: { blockList: Object.fromEntries(inOrder.map((path) => [join(__dirname, path), true])) },
  },
});

module.exports = config;
