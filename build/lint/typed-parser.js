import { dirname } from 'node:path'
import ts from 'typescript'
import { parser } from 'typescript-eslint'

const configPath = `${import.meta.dirname}/../../tsconfig.json`
const script = /<script lang="ts">(.*?)<\/script>/s

/** To TypeScript, the script of `a.vue` is a file `a.vue.ts`, which imports of `a.vue` also find. */
const toTypeScript = (path) => path.replace(/\.vue$/, '.vue.ts')
const onDisk = (path) => path.replace(/\.vue\.ts$/, '.vue')

function createProgram() {
  const { config } = ts.readConfigFile(configPath, ts.sys.readFile)
  const { options, fileNames } = ts.parseJsonConfigFileContent(
    { ...config, include: ['src'], exclude: ['**/*.test.ts'] },
    ts.sys,
    dirname(configPath),
    undefined,
    undefined,
    undefined,
    [{ extension: '.vue', isMixedContent: true, scriptKind: ts.ScriptKind.Deferred }],
  )
  const host = ts.createCompilerHost(options, true)
  host.fileExists = (path) => ts.sys.fileExists(onDisk(path))
  host.readFile = (path) => {
    const text = ts.sys.readFile(onDisk(path))
    return path === onDisk(path) ? text : (script.exec(text)?.[1] ?? '')
  }
  return ts.createProgram(fileNames.map(toTypeScript), options, host)
}

let program

/**
 * Parses with types, like `projectService`, but from one program for the whole run. The service
 * makes a new one for every Vue file, which takes minutes, and knows no types of imported ones.
 */
export default {
  meta: { name: 'typed-parser', version: '1' },

  parseForESLint(code, options) {
    // The expressions of a template are parsed without types.
    if (!options.projectService) return parser.parseForESLint(code, options)
    program ??= createProgram()
    const filePath = toTypeScript(options.filePath)
    // Text that an editor or `--fix` has changed is left to the service.
    if (program.getSourceFile(filePath)?.text !== code) return parser.parseForESLint(code, options)
    const typed = { ...options, filePath, projectService: undefined, programs: [program] }
    return parser.parseForESLint(code, typed)
  },
}
