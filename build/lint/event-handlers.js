const nameOf = ({ key }) => key?.name ?? key?.value

/** The `events` option names its methods as strings, which the type check cannot follow. */
export default {
  create: ({ report }) => ({
    'CallExpression[callee.name="defineComponent"] > ObjectExpression'({ properties }) {
      const entriesOf = (option) =>
        properties.find((property) => nameOf(property) === option)?.value.properties ?? []
      const methods = entriesOf('methods').map(nameOf)

      for (const { value } of entriesOf('events')) {
        if (value && !methods.includes(value.value)) {
          report({ node: value, message: 'This component has no method of that name.' })
        }
      }
    },
  }),
}
