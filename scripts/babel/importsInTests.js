/** Jest loads modules in its own way, which knows no `import()`. */
module.exports = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(SOURCE))');
  return {
    visitor: {
      Import: ({ parentPath }) => {
        parentPath.replaceWith(load({ SOURCE: parentPath.node.arguments[0] }));
      },
    },
  };
};
