/** Calls the sandbox synchronously, because parts of the phone host's API are synchronous. */
export function call<Answer>(name: string, fields: Record<string, string> = {}): Answer {
  const request = new XMLHttpRequest()
  request.open('POST', `/sandbox/${name}`, false)
  request.send(new URLSearchParams(fields))
  return JSON.parse(request.responseText)
}
