/*
 * Collects what the feature folders export, puts it in order and derives the maps of sections and
 * of calls by name.
 */
import { uniqueMap } from '../unique-map.ts'
import type { Feature } from './feature.ts'

const modules = import.meta.glob<Feature>('../features/*/feature.ts', {
  eager: true,
  import: 'feature',
})

const defaultOrder = 50

/**
 * The spread comes last, so that a feature's own order replaces the default;
 * "../features/account/feature.ts" gives the name "account".
 */
export const features = Object.entries(modules)
  .map(([path, feature]) => ({ name: path.split('/').at(-2)!, order: defaultOrder, ...feature }))
  .sort((one, other) => one.order - other.order || one.name.localeCompare(other.name))

export const sections = uniqueMap(
  'panel section',
  features.flatMap(({ sections = {} }) => Object.entries(sections)),
)

export const calls = uniqueMap(
  'panel call',
  [...sections.values()].flatMap(({ calls = {} }) => Object.entries(calls)),
)
