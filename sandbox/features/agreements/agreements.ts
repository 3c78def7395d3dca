/*
 * Serves agreement texts and the points rule from a folder beside the code. The files are read
 * once, when the module loads, so an edited text shows only after a restart.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import type {
  agreementDetail,
  agreementList,
  getRichText,
  RichText,
  userPointsRule,
} from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'

const folder = join(import.meta.dirname, 'texts')

/** The agreements by key, which is the file's name. A file's first line is the title. */
const texts = new Map(
  readdirSync(folder).map((file): [string, RichText] => {
    const [first = '', ...rest] = readFileSync(join(folder, file), 'utf8').split('\n')
    // Strips the tags, as the title is used as plain text; the remaining lines keep their markup
    // as the content.
    const title = first.replace(/<.*?>/g, '')
    return [basename(file, '.html'), { title, content: rest.join('\n') }]
  }),
)

const pointsRule = 'points_rule'

/** The agreements listed on the "about" page. */
const listed = ['QOV_login', 'QOV_user', 'QOV-NOPWD', 'QOV-SMQJ']

/**
 * A missing or unknown key is refused. The list also looks its titles up here, so every listed key
 * needs its file.
 */
function findText(key: string): RichText {
  const text = texts.get(key)
  if (!text) throw new Refusal('没有找到相关内容')
  return text
}

/**
 * The intro call knows the points rule as integral, which is mapped to the file's key.
 */
export const endpoints: Endpoints = {
  'POST /pym-common/api/open/qov/agreement': (): Answer<typeof agreementList> =>
    listed.map((key) => ({ key, title: findText(key).title })),

  'POST /pym-common/api/open/agreement/detail': ({
    fields,
  }: Call): Answer<typeof agreementDetail> => findText(fields.key!),

  'POST /pym-common/api/intro/detail': ({ fields }: Call): Answer<typeof getRichText> =>
    findText(fields.key === 'integral' ? pointsRule : fields.key!),

  'GET /pym-user/api/auth/user/points/rule': (): Answer<typeof userPointsRule> =>
    findText(pointsRule).content,
}
