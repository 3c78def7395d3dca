import type { HttpSuccess } from '@/framework/hooks'

/** The data of a response, decrypted if its header marks it as encrypted. */
export async function handerDecrype({ data: { data }, header }: HttpSuccess): Promise<unknown> {
  if (header('X-Encrypt') !== '1' || typeof data !== 'string') return data
  const { decrypt } = await import('./aes')
  return decrypt(data)
}
