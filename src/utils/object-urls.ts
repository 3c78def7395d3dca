/** Object URLs that `release` revokes together, including those that are created afterwards. */
export function objectUrls() {
  let release = () => {}
  const released = new Promise<void>((resolve) => (release = resolve))

  async function track(file: Promise<string>): Promise<string> {
    const address = await file
    void released.then(() => URL.revokeObjectURL(address))
    return address
  }
  return { track, release }
}
