/** Asks the sandbox and waits: the app wants some answers at once. */
export function call<Answer>(name: string, fields: Record<string, string> = {}): Answer {
  const request = new XMLHttpRequest()
  request.open('POST', `/sandbox/${name}`, false)
  request.send(new URLSearchParams(fields))
  return JSON.parse(request.responseText)
}
