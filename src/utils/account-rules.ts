export const isPhone = (text: string) => /^1[0-9]{10}$/.test(text)

export const isPassword = (text: string) => /^[a-zA-Z]\w{5,17}$/.test(text)

export const isPayPassword = (text: string) => /^\d{6}$/.test(text)
