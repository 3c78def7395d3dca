import type { Endpoints } from './call.ts'

const modules = import.meta.glob<{ endpoints?: Endpoints }>(
  ['../features/**/*.ts', '!**/*.test.ts'],
  { eager: true },
)

/** Any file of a feature adds routes by exporting `endpoints`. */
export const endpointGroups = Object.values(modules).flatMap(({ endpoints }) => endpoints ?? [])
