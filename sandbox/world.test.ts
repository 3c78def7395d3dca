/*
 * Checks that a world store keeps its changes on disk and that table names are unique, with one
 * temporary folder for the whole run.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, expect, it } from 'vitest'
import { createWorldStore, table } from './world.ts'

const folder = mkdtempSync(join(tmpdir(), 'sandbox-'))
const notes = table('notes', () => ['sample'])

afterEach(() => rmSync(folder, { recursive: true, force: true }))

it('survives a restart, and resets when its file is deleted', () => {
  const withWorld = createWorldStore(folder)
  // The store saves in a `finally`, so the note must reach the file although the call throws.
  expect(() =>
    withWorld((world) => {
      notes(world).push('kept')
      throw new Error('a refused call')
    }),
  ).toThrow()
  // A new store starts with nothing in memory, so 'kept' can only come from the file.
  expect(createWorldStore(folder)(notes)).toEqual(['sample', 'kept'])

  // The first store still holds 'kept' in memory, and must drop it once the file is gone.
  rmSync(join(folder, 'world.json'))
  expect(withWorld(notes)).toEqual(['sample'])
})

it('throws on a duplicate table name', () => {
  expect(() => table('notes', () => [])).toThrow('duplicate sandbox table: notes')
})
