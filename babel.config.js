/**
 * The viewer of PDF files finds links in text, which the app doesn't show, by an expression of a kind that web views
 * older than Chromium 112 can't read: they would refuse the whole page. This one finds nothing.
 */
const withoutLinks = {
  visitor: {
    RegExpLiteral({ node }, { filename }) {
      if (!node.flags.includes('v') || !filename?.endsWith('pdf_viewer.mjs')) return;
      Object.assign(node, { pattern: '(?!)', flags: 'g', extra: undefined });
    },
  },
};

module.exports = (api) => {
  // Tests have no bundler that could split files: import() becomes a plain require there.
  const testing = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    plugins: [withoutLinks, ...(testing ? ['babel-plugin-dynamic-import-node'] : [])],
  };
};
