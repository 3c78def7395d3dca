// Runs the panel in the browser. Markup comes in through the stream of changes, and forms go out
// as POST requests whose replies are ignored, since their effects return through the stream. It
// also copies texts and fits the app in the iframe to its role as a phone.
new EventSource('/sandbox/changes').onmessage = ({ data }) => {
  for (const [name, markup] of JSON.parse(data) as [string, string][]) {
    document.querySelector(`#${name} > div`)!.innerHTML = markup
  }
}

addEventListener('submit', (event) => {
  event.preventDefault()
  const form = event.target as HTMLFormElement
  // The submitter is passed so that the name and value of the pressed button are sent too.
  const fields = [...new FormData(form, event.submitter)] as [string, string][]
  void fetch(form.action, { method: 'POST', body: new URLSearchParams(fields) })
})

addEventListener('click', (event) => {
  // The click may land on an element inside the button, so the search goes upwards from there.
  const button = (event.target as Element).closest<HTMLElement>('[data-copy]')
  if (button) void copy(button.dataset.copy!).then(() => markCopied(button))
})

async function copy(text: string) {
  // Browsers offer the clipboard only in secure contexts; over plain HTTP the text is copied from
  // a temporary field.
  if (navigator.clipboard) return navigator.clipboard.writeText(text)
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  document.execCommand('copy')
  field.remove()
}

function markCopied(button: HTMLElement) {
  button.classList.add('is-copied')
  setTimeout(() => button.classList.remove('is-copied'), 1500)
}

const phone = document.querySelector('iframe')!

// Fires for each document the frame loads, since a new one lacks the style and the listener.
phone.addEventListener('load', () => {
  const { document: app, location } = phone.contentWindow!
  // On a phone, scroll bars take up no room, and a finger drags neither text nor pictures.
  const style = '* { scrollbar-width: none } body { user-select: none }'
  app.head.insertAdjacentHTML('beforeend', `<style>${style}</style>`)
  app.addEventListener('dragstart', (event) => event.preventDefault())
  for (const link of document.querySelectorAll<HTMLAnchorElement>('[target=phone]'))
    link.ariaCurrent = String(link.search === location.search)
})

/** Keeps chapters out of the tab's history, through which the app in the phone goes back. */
document.querySelector('nav')!.addEventListener('click', (event) => {
  event.preventDefault()
  if (event.target instanceof HTMLAnchorElement) location.replace(event.target.href)
})
