/**
 * Reports a component whose `mixins` or `extends` names something that its file doesn't import
 * from the allowed folder.
 */
const allowed = '@/utils/mixins/'
const message = 'Only the mixins of utils/mixins may be used. Share logic as a use… function.'

/** A mixin hides where a component's members come from. */
export default {
  create({ sourceCode, report }) {
    const isAllowed = ({ name }) =>
      sourceCode.ast.body.some(
        ({ type, source, specifiers }) =>
          type === 'ImportDeclaration' &&
          source.value.startsWith(allowed) &&
          specifiers.some(({ local }) => local.name === name),
      )

    return {
      'ObjectExpression > Property[key.name=/^(mixins|extends)$/]'({ value }) {
        // `extends` holds a single value, which is wrapped so that the loop handles it like an
        // array.
        for (const node of value.elements ?? [value]) {
          if (!isAllowed(node)) report({ node, message })
        }
      },
    }
  },
}
