/*
 * Plays the lottery page from the tap on the start button to the result, along with its winners,
 * rules and exchange of points. `open` stubs the lottery and loads the page; a later
 * `answerLottery` changes what the next read returns, which is how the tests tell a fresh count
 * from an old one. The waits follow the page's timing: they let a spin start, catch it halfway or
 * run it to its end.
 */
import {
  addresses,
  answer,
  button,
  element,
  elements,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sent,
  settle,
  tap,
  text,
  texts,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import Lottery from '../trantabledraw.vue'

/**
 * Ids start at 1, so `awardId: 2` among 甲乙 is 乙.
 */
const awards = (names: string) => [...names].map((awardTitle, id) => ({ id: id + 1, awardTitle }))

const answerLottery = (fields: object = {}) =>
  answer('/lottery/getById', {
    id: 7,
    title: '周年庆',
    status: 1,
    bgColor: '1',
    awardList: awards('甲乙'),
    unlessInfo: [{ prizelessTitle: '谢谢参与' }],
    userLotteryCount: 2,
    showList: 1,
    ...fields,
  })

async function open(fields?: object) {
  answerLottery(fields)
  await openPage(Lottery, '/sp-user/user/trantabledraw?lotteryId=7')
}

const lit = () => texts('.lottery-cell.is-lit')

beforeEach(() => logIn())

// With 0 chances the draw is still sent, as the back end decides. Eight prizes fill the whole ring
// and leave no cell for a miss, so in the last row no cell stays lit.
test.each([
  [{ isAward: 1, awardId: 2 }, '甲乙', 2, ['乙'], '恭喜您，中奖啦~'],
  [{ isAward: 0 }, '甲乙', 2, ['谢谢参与'], '很遗憾，您没有中奖'],
  [{ isAward: 1, awardId: 1 }, '甲乙', 0, ['甲'], '恭喜您，中奖啦~'],
  [{ isAward: 0 }, '一二三四五六七八', 2, [], '很遗憾，您没有中奖'],
])(
  'the draw %o among %s with %i chances stops on %j',
  async (result, names, count, cell, title) => {
    await open({ awardList: awards(names), userLotteryCount: count })
    answer('/lottery/start', result)
    // Set before the tap, so the read after the draw finds one chance fewer.
    answerLottery({ awardList: awards(names), userLotteryCount: Math.max(0, count - 1) })
    await tap('立即抽奖')
    await settle(300)
    expect(lit()).toEqual([names[0]])
    // The first step lasts 400 ms, after which the light is on the second cell.
    await settle(400)
    expect(lit()).toEqual([names[1]])
    // A tap during the spin must not draw again; the count of requests at the end proves it.
    await tap('立即抽奖')
    // This makes 7200 ms in all, and the result must still be hidden although the answer came long
    // before.
    await settle(6500)
    expect(text('body')).not.toContain(title)

    await settle(8000)
    expect(lit()).toEqual(cell)
    expect(text('body')).toContain(title)
    expect(text('body')).toContain(`剩余 ${Math.max(0, count - 1)} 次`)
    expect(sent('/lottery/start')).toHaveLength(1)
  },
)

test('a refused draw keeps the count, and can be tried again after its toast', async () => {
  await open()
  answer('/lottery/start', refusal('您的抽奖次数不足！'))
  await tap('立即抽奖')
  // By now the light is out and the toast still shows; 100 ms later a new tap is accepted.
  await settle(3200)
  expect([toast(), lit()]).toEqual(['您的抽奖次数不足！', []])
  expect(text('body')).toContain('剩余 2 次')
  await settle(100)
  await tap('立即抽奖')
  await settle(300)
  expect(sent('/lottery/start')).toHaveLength(2)
})

test('after a lost draw the chances are read again, and the records are offered', async () => {
  await open()
  answer('/lottery/start', networkError)
  // One chance fewer than at the start: the page must show this count, since the draw may have
  // gone through without its answer.
  answerLottery({ userLotteryCount: 1 })
  await tap('立即抽奖')
  await settle(300)
  expect(text('body')).toContain('剩余 1 次')
  expect(text('[role=alertdialog]')).toContain('抽奖机会可能已使用')
  await tap('抽奖记录', element('[role=alertdialog]'))
  expect(addresses().at(-1)).toBe('/sp-user/user/awardrecord?lotteryId=7')
})

// The request isn't sent at once on the tap, which leaves time to go back without losing a chance.
test('a page that is left right after the tap spends no chance', async () => {
  await open()
  await tap('立即抽奖')
  back()
  await settle(1000)
  expect(sent('/lottery/start')).toEqual([])
})

// Six winners stay where they are; from seven on the list moves, and after 5 seconds it starts
// with the second.
test.each([
  [6, '0'],
  [7, '1'],
])('a list of %i winners starts with number %s after one step', async (length, first) => {
  const winners = Array.from({ length }, (_, index) => ({ awardTitle: String(index) }))
  answer('/award_list', winners)
  await open()
  await settle(5000)
  expect(texts('.lottery-winners li')[0]).toBe(first)
})

// The time for earning chances appears with `ruleTimeShow: 1`, or with colour 4 even without it.
// Colour 5 has no theme, so no rules are shown.
test.each([
  [{ bgColor: 2 }, ['活动时间', '活动说明']],
  [{ bgColor: '2', ruleTimeShow: 1 }, ['活动时间', '获取机会时间', '活动说明']],
  [{ bgColor: 4 }, ['活动时间', '获取机会时间', '活动说明']],
  [{ bgColor: 5 }, []],
])('the rules of %o have the parts %j', async (fields, parts) => {
  const [startTime, endTime] = ['2030-05-01 10:00:00', '2030-05-09 10:00:00']
  await open({ startTime, endTime, ruleStartTime: startTime, ruleEndTime: endTime, ...fields })
  expect(texts('h4')).toEqual(parts)
})

async function askToExchange(bonusPoints: number) {
  await open()
  await chooseExchange(bonusPoints)
}

/**
 * Kept apart from `open` so that an exchange can also be begun while a draw is spinning.
 */
async function chooseExchange(bonusPoints: number) {
  answer('/more_chance', [{ id: 3, joinType: 3, creditPoint: 20, userCreditNum: 0, creditNum: 3 }])
  answer('/user/points', { bonusPoints })
  await tap('获得更多抽奖机会')
  await tap('兑换0/3')
}

test('exactly enough points are exchanged once, however often the button is tapped', async () => {
  // 20 points against a price of 20 are enough and leave 0.00.
  await askToExchange(20)
  expect(text('body')).toContain('兑换后剩余0.00积分')
  // Holding the answer back keeps the first exchange pending, so the second tap falls within it.
  const release = holdAnswer('/point_exchange')
  await tap('确认兑换')
  await settle(1500)
  await tap('确认兑换')
  await release(null)
  expect(sent('/point_exchange')).toHaveLength(1)
  expect(text('body')).toContain('兑换成功')
})

test('after a lost exchange the page shows its chances instead of the question', async () => {
  await askToExchange(20)
  answer('/point_exchange', networkError)
  // Three chances instead of two show that the exchange was made even though its answer was lost.
  answerLottery({ userLotteryCount: 3 })
  await tap('确认兑换')
  await settle(500)
  expect(text('body')).toContain('剩余 3 次')
  expect(button('确认兑换')).toBeUndefined()
})

test('too few points lead back to the other ways', async () => {
  // Half a point short of the price of 20.
  await askToExchange(19.5)
  expect(text('body')).toContain('不足以兑换抽奖次数')
  await tap('更多抽奖机会')
  await settle(500)
  // A single dialog means that the refusal has closed and only the list of ways is open.
  expect(elements('[role=dialog]')).toHaveLength(1)
  expect(button('兑换0/3')).toBeDefined()
})

test('closing the result leaves open what was begun during the spin', async () => {
  await open()
  answer('/lottery/start', { isAward: 0 })
  await tap('立即抽奖')
  await settle(300)
  await chooseExchange(20)
  // Long enough for the spin to end and its result to open over the question about the exchange.
  await settle(15_000)
  await tap('我知道了')
  await settle(500)
  expect(text('[role=dialog]')).toContain('确定使用20积分')
})

test('a free order leads to that order', async () => {
  await open()
  // The order number from the draw becomes the keyword of the order list.
  answer('/lottery/start', { isAward: 1, awardId: 1, awardType: 7, freeOrderNo: 'Q1' })
  await tap('立即抽奖')
  await settle(15_000)
  await tap('去看看')
  expect(addresses().at(-1)).toBe('/pages/order/list?keyword=Q1')
})
