const secretName = /password|pwd|token|ticket|secret|^code$|smscode|^tn$/i

/** A copy for a log: texts under a secret name are gone, numbers such as result codes stay. */
export function maskSecrets(value: unknown, name = ''): unknown {
  if (typeof value === 'string') return secretName.test(name) && value ? '***' : value
  if (!value || typeof value !== 'object') return value
  if (Array.isArray(value)) return value.map((item) => maskSecrets(item, name))
  return Object.fromEntries(
    Object.entries(value).map(([field, inner]) => [field, maskSecrets(inner, field)]),
  )
}

/** A page's address without the query fields that nobody else may read. */
export function withoutSecrets(fullPath: string): string {
  const [path = '', query = ''] = fullPath.split(/\?(.*)/s)
  const open = query.split('&').filter((pair) => !secretName.test(pair.split('=')[0]!))
  return open.join('') ? `${path}?${open.join('&')}` : path
}
