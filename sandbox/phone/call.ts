/** Calls the sandbox synchronously, because parts of the phone host's API are synchronous. */
export function call<Answer>(name: string, fields: Record<string, string> = {}): Answer {
  const request = new XMLHttpRequest()
  request.open('POST', `/sandbox/${name}`, false)
  request.send(new URLSearchParams(fields))
  return JSON.parse(request.responseText)
}

/** Calls the sandbox in the background; resolves with undefined when it can't be reached. */
export const post = <Answer>(name: string, fields: Record<string, string> = {}) =>
  fetch(`/sandbox/${name}`, { method: 'POST', body: new URLSearchParams(fields), keepalive: true })
    .then((response) => response.json() as Promise<Answer>)
    .catch(() => undefined)
