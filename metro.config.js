const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the scripts, and the cache of those must not bring back older ones.
config.cacheVersion += JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
);

// The browser's SQLite is a wasm file, and its worker needs a cross-origin isolated page.
// The encodings of Chinese PDF files come as files of their own.
config.resolver.assetExts.push('wasm', 'bcmap');
config.server.enhanceMiddleware = (next) => (request, response, done) => {
  response.setHeader('Cross-Origin-Opener-Policy', 'same-origin');
  response.setHeader('Cross-Origin-Embedder-Policy', 'credentialless');
  return next(request, response, done);
};

// Pages that run in a web view of the phone are cached with the place of their files, and the cache serves every copy
// of the project on a machine.
config.cacheVersion = `${config.cacheVersion}:${__dirname}`;

module.exports = config;
