/*
 * Draws a parcel's progress as a web page, from the `events` and `to` fields that `mapOf` puts
 * into the link.
 */
import { html } from '../../html.ts'
import { webPage } from '../../web/page.ts'
import type { WebRequest } from '../../web/request.ts'
import { route } from './route.ts'

/**
 * Drawn twice: grey in full, then coloured on top. With `pathLength` 1 the dash length equals the
 * share, and the gap of 2 is longer than the road, so no second dash appears.
 */
const road = 'M60 330C150 330 110 200 190 190S230 70 300 70'

/** Stands in for the carrier's map: a sketch of the road, coloured as far as the parcel has come. */
export function parcelMapPage({ fields }: WebRequest) {
  // With 5 of 8 events the share is 0.625, shown as 63%. A missing or non-numeric count becomes 0,
  // and larger counts stop at 1.
  const share = Math.min((Number(fields.events) || 0) / route.length, 1)
  return webPage(
    '物流详情',
    html`<section>
      <svg viewBox="0 0 360 400" role="img" aria-label="包裹路线" text-anchor="middle">
        <rect width="360" height="400" rx="12" fill="#eef5ee" />
        <path d="M0 130Q120 90 200 260T360 300" fill="none" stroke="#cfe6f5" stroke-width="18" />
        <g fill="none" stroke-width="6" stroke-linecap="round">
          <path d="${road}" stroke="#bebebe" />
          <path d="${road}" stroke="#00b3b6" pathLength="1" stroke-dasharray="${share} 2" />
        </g>
        <circle cx="60" cy="330" r="8" fill="#00b3b6" />
        <circle cx="300" cy="70" r="8" fill="#1a1a1a" />
        <text x="60" y="362">广州市</text>
        <text x="290" y="48">${fields.to ?? ''}</text>
      </svg>
      <p>已走完全程的 ${Math.round(share * 100)}%</p>
    </section>`,
  )
}
