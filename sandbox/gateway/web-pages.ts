/*
 * Answers with the web site's address from the settings.
 */
import { settings } from '../settings.ts'
import type { Endpoints } from './call.ts'

export const webPages: Endpoints = {
  'GET /pym-common/api/app_share_url/get': (): string => settings.VITE_WEB_SITE,
}
