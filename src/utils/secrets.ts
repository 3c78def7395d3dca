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

/** By page: an invitation's code, and the texts that the user has written for their shares. */
const secretFields: Record<string, string> = {
  'shopkeeper-card-invite': 'id',
  'share/edit': 'setting',
}

/** A page's path without its secret query fields. */
export function withoutSecrets(fullPath: string): string {
  const [path = '', query = ''] = fullPath.split(/\?(.*)/s)
  const ownField = Object.entries(secretFields).find(([page]) => path.endsWith(page))?.[1]
  const isSecret = (name = '') => secretName.test(name) || name === ownField
  const safe = query.split('&').filter((pair) => !isSecret(pair.split('=')[0]))
  return safe.join('') ? `${path}?${safe.join('&')}` : path
}
