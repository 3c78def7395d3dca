const secretName =
  /password|pwd|token|ticket|secret|usersig|^code$|smscode|^(active|invite|i)code$|^tn$|^idcard$|^cardid$|^idno$|^alipayaccount$/i

/**
 * A copy that is safe to log: strings in secret fields are masked; numbers, such as result codes,
 * stay.
 */
export function maskSecrets(value: unknown, name = ''): unknown {
  if (typeof value === 'string') return secretName.test(name) && value ? '***' : value
  if (!value || typeof value !== 'object') return value
  if (Array.isArray(value)) return value.map((item) => maskSecrets(item, name))
  return Object.fromEntries(
    Object.entries(value).map(([field, inner]) => [field, maskSecrets(inner, field)]),
  )
}

/** On this page, `id` is the code that claims a card. */
const invitationPage = 'shopkeeper-card-invite'

/** A page's path without its secret query fields. */
export function withoutSecrets(fullPath: string): string {
  const [path = '', query = ''] = fullPath.split(/\?(.*)/s)
  const isSecret = (name = '') =>
    secretName.test(name) || (name === 'id' && path.endsWith(invitationPage))
  const safe = query.split('&').filter((pair) => !isSecret(pair.split('=')[0]))
  return safe.join('') ? `${path}?${safe.join('&')}` : path
}
