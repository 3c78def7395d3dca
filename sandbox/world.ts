import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** The sandbox's whole state: the content of every table, by its name. */
export type World = Record<string, unknown>

const tableNames = new Set<string>()

/**
 * Declares a table and returns its accessor. The samples are created on first access,
 * so a world saved before the table existed gets them too.
 */
export function table<Content>(name: string, samples: (world: World) => Content) {
  if (tableNames.has(name)) throw new Error(`duplicate sandbox table: ${name}`)
  tableNames.add(name)
  return (world: World) => (world[name] ??= samples(world)) as Content
}

const clock = table('clock', () => ({ offset: 0 }))

export const now = (world: World) => Date.now() + clock(world).offset

export function moveClock(world: World, milliseconds: number) {
  clock(world).offset += milliseconds
}

export function resetClock(world: World) {
  clock(world).offset = 0
}

export type WithWorld = <Result>(act: (world: World) => Result) => Result

/** Saves the world to a file after each access. Deleting the file resets it, even while running. */
export function createWorldStore(folder: string): WithWorld {
  const file = join(folder, 'world.json')
  let world: World = {}
  let written = ''

  function open() {
    if (!existsSync(file)) {
      world = {}
      written = ''
    } else if (!written) {
      written = readFileSync(file, 'utf8')
      world = JSON.parse(written)
    }
    return world
  }

  function save() {
    const text = JSON.stringify(world)
    if (text === written) return
    mkdirSync(folder, { recursive: true })
    writeFileSync(`${file}.new`, text)
    renameSync(`${file}.new`, file)
    written = text
  }

  return (act) => {
    try {
      return act(open())
    } finally {
      save()
    }
  }
}
