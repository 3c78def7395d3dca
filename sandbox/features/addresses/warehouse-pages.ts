import { html } from '../../html.ts'
import { webPage } from '../../web/page.ts'
import { channels } from './channels.ts'

/** They stand in for the warehouses' own sites. By path. */
export const warehousePages = Object.fromEntries(
  channels.map(({ code, name, warehouse }) => [
    `/warehouse/${code}`,
    () =>
      webPage(
        name,
        html`<section>
          <h1>${name}</h1>
          <p>包裹入库后 24 小时内称重、验货，支付国际运费后 48 小时内出库。</p>
          <p>仓库地址：${warehouse.address}</p>
          <p>联系电话：${warehouse.cellphone}</p>
        </section>`,
      ),
  ]),
)
