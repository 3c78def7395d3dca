/*
 * Builds the certificate page, with the number taken from the query field `certificateId`; without
 * that field its place stays empty.
 */
import { html } from '../html.ts'
import { picture } from '../pictures.ts'
import { webPage } from './page.ts'
import type { WebRequest } from './request.ts'

export const certificatePage = ({ fields }: WebRequest) =>
  webPage(
    '荣誉证书',
    html`<section>
      <img src="${picture('things/certificate.webp')}" width="160" alt="" />
      <h1>荣誉证书</h1>
      <p>感谢你的坚持与陪伴。证书编号：${fields.certificateId ?? ''}</p>
    </section>`,
  )
