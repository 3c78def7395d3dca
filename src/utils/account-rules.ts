export const isPhone = (text: string) => /^1[0-9]{10}$/.test(text)

/** Passwords that begin with a letter. `range` is for texts: "6-18". */
function passwordRule(minLength: number, maxLength: number) {
  const pattern = new RegExp(`^[a-zA-Z]\\w{${minLength - 1},${maxLength - 1}}$`)
  return {
    maxLength,
    range: `${minLength}-${maxLength}`,
    accepts: (text: string) => pattern.test(text),
  }
}

/** For passwords in use. It must go on accepting those chosen under every earlier rule. */
export const currentPassword = passwordRule(6, 18)

/** For passwords being chosen. */
export const newPassword = passwordRule(6, 18)

export const isPayPassword = (text: string) => /^\d{6}$/.test(text)
