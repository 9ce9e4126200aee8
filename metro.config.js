const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's SQLite is a wasm file, and its worker needs a cross-origin isolated page.
// The encodings of Chinese PDF files come as files of their own.
config.resolver.assetExts.push('wasm', 'bcmap');
config.server.enhanceMiddleware = (next) => (request, response, done) => {
  response.setHeader('Cross-Origin-Opener-Policy', 'same-origin');
  response.setHeader('Cross-Origin-Embedder-Policy', 'credentialless');
  return next(request, response, done);
};

module.exports = config;
