module.exports = (api) => {
  // Tests have no bundler that could split files: import() becomes a plain require there.
  const testing = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    plugins: testing ? ['babel-plugin-dynamic-import-node'] : [],
  };
};
