import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, expect, it } from 'vitest'
import { keepWorld, table } from './world.ts'

const folder = mkdtempSync(join(tmpdir(), 'sandbox-'))
const notes = table('notes', () => ['sample'])

afterEach(() => rmSync(folder, { recursive: true, force: true }))

it('outlives a restart, and begins anew when its file is gone', () => {
  const visit = keepWorld(folder)
  expect(() =>
    visit((world) => {
      notes(world).push('kept')
      throw new Error('a refused call')
    }),
  ).toThrow()
  expect(keepWorld(folder)(notes)).toEqual(['sample', 'kept'])

  rmSync(join(folder, 'world.json'))
  expect(visit(notes)).toEqual(['sample'])
})

it('throws on a duplicate table name', () => {
  expect(() => table('notes', () => [])).toThrow('duplicate sandbox table: notes')
})
