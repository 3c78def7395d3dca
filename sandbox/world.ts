import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

/** Everything that the sandbox remembers, by the names of its parts. */
export type World = Record<string, unknown>

/**
 * A part lies in the file of its feature. It gets its samples when it is first asked for,
 * so a world from before the feature has them too.
 */
export function table<Content>(name: string, samples: (world: World) => Content) {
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

export type Visit = <Result>(act: (world: World) => Result) => Result

/** Keeps the world in a file. Whoever deletes the file, also while we run, gets a new world. */
export function keepWorld(folder: string): Visit {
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
