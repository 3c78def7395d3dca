/*
 * Gives the web site's pages their shared style sheet.
 */
import type { Html } from '../html.ts'
import { htmlPage } from '../html-page.ts'

export const webPage = (title: string, content: Html) => htmlPage(title, 'web/page.css', content)
