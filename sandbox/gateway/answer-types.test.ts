import ts from 'typescript'
import { expect, it } from 'vitest'
import { endpointGroups } from './endpoints.ts'

// The type check compares each answer with the service function that its handler names.
// This test makes sure that the handler names the right one.

const serviceFiles = import.meta.glob<string>(['/src/service/**/*.ts', '!**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
})
const featureFiles = import.meta.glob<string>(['../features/**/*.ts', '!**/*.test.ts'], {
  eager: true,
  query: '?raw',
  import: 'default',
})

const parse = (text: string) => ts.createSourceFile('file.ts', text, ts.ScriptTarget.Latest, true)

function findAll<Found extends ts.Node>(root: ts.Node, matches: (node: ts.Node) => node is Found) {
  const found: Found[] = matches(root) ? [root] : []
  root.forEachChild((child) => void found.push(...findAll(child, matches)))
  return found
}

/** A pattern for the routes that a function requests, if it returns the answer untransformed. */
function requestedRoute(body: ts.Node, file: string): RegExp | undefined {
  const last = ts.isBlock(body) ? body.statements.at(-1) : body
  const code = last?.getText().replace(/^return /, '') ?? ''
  const [, verb, options = ''] = /^service\s*\.(get|post|put|delete)([^]*)/.exec(code) ?? []
  if (!verb || /\)\s*\.then\(/.test(options)) return

  const [, literal, constant] = /\burl: (?:['`](.*?)['`]|(\w+))/.exec(options) ?? []
  const url = literal ?? new RegExp(`const ${constant} =\\s*'(.*)'`).exec(file)?.[1]
  const path = url?.replace(/\$\{.*?\}/g, '.*').split('?')[0]
  return new RegExp(`^${verb.toUpperCase()} ${path}$`)
}

const requests = Object.entries(serviceFiles).flatMap(([path, text]) => {
  const file = parse(text)
  const arrows = findAll(file, ts.isArrowFunction).map(({ parent, body }) => ({
    name: ts.isVariableDeclaration(parent) ? parent.name : undefined,
    body,
  }))
  return [...arrows, ...findAll(file, ts.isFunctionDeclaration)].map(({ name, body }) => ({
    module: path.replace('/src', '@'),
    name: name?.getText(),
    route: body && requestedRoute(body, text),
  }))
})

/** Each handler of a file, with the function that its return type names. */
function readHandlers(text: string) {
  const file = parse(text)
  const imports = findAll(file, ts.isImportSpecifier)
  const arrows = findAll(file, ts.isPropertyAssignment).map(({ name, initializer }) => ({
    name,
    type: ts.isArrowFunction(initializer) ? initializer.type : undefined,
  }))
  return [...arrows, ...findAll(file, ts.isMethodDeclaration)].map(({ name, type }) => {
    const local = /^Answer<\s*typeof (\w+)\s*>$/.exec(type?.getText() ?? '')?.[1]
    const imported = imports.find((one) => one.name.text === local)
    return {
      route: name.getText().slice(1, -1),
      name: (imported?.propertyName ?? imported?.name)?.text,
      module: imported?.parent.parent.parent.moduleSpecifier.getText().slice(1, -1),
    }
  })
}

it('types every answer by the service function that requests its route', () => {
  const tied = Object.values(featureFiles)
    .flatMap(readHandlers)
    .filter(({ route, name, module }) =>
      requests.some(
        (request) =>
          module &&
          request.module.startsWith(module) &&
          request.name === name &&
          request.route?.test(route),
      ),
    )
    .map(({ route }) => route)
  const routes = endpointGroups.flatMap((group) => Object.keys(group))

  expect(routes).not.toEqual([])
  expect(
    routes.filter((route) => !tied.includes(route)),
    'the return type must be Answer<typeof fn>, where fn returns service.get(…) or the like as it is',
  ).toEqual([])
})
