import type { HttpSuccess } from '@/framework/hooks'

/** The data of an answer, decrypted when the answer says that it is encrypted. */
export async function handerDecrype({ data: { data }, header }: HttpSuccess): Promise<unknown> {
  if (header('X-Encrypt') !== '1' || typeof data !== 'string') return data
  const { decrypt } = await import('./aes')
  return decrypt(data)
}
