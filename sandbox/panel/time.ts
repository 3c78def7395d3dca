import dayjs from 'dayjs'

export const showTime = (time: number) => dayjs(time).format('M月D日 HH:mm:ss')
