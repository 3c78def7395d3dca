/*
 * Holds the overseas form: the chosen channel, its detail, the contact phone and the rule to show.
 * Choosing a channel drops the old detail and requests the new one, `loading` points to the newest
 * request, and `confirm` waits for it before building the result. The detail request and `confirm`
 * both check after waiting that the choice still stands, so a late answer can't mix two channels.
 */
import { computed, reactive, toRefs, watch } from 'vue'
import { common } from '@/framework'
import { editOverseaContact, getCommonRuleOrder, getOerseaDetail } from '@/service/address'
import type { OverseaChannelDetail, OverseaData, OverseaRule } from '@/service/address'
import { logFailure } from '@/utils/debug-log'
import { toShownRule } from '../components/rule'
import type { OverseaDraft } from './query'

const logLoad = (failure: unknown) => logFailure('overseas form: loading failed', failure)

function phoneProblem(phone: string) {
  if (!phone) return '请输入下单联系人'
  // `+44-20#1` passes, while a space or a letter does not.
  if (!/^[\d+#*-]+$/.test(phone)) return '请输入正确的手机号'
}

/** The channel, its detail and the contact phone. They start again with every new `given` choice. */
export function useOverseaForm(given: () => OverseaDraft | undefined) {
  const state = reactive({
    channel: '',
    channelName: '',
    phone: '',
    detail: undefined as OverseaChannelDetail | undefined,
    commonRule: undefined as OverseaRule | undefined,
  })
  /** The running request for the chosen channel's detail. */
  let loading: Promise<void> | undefined

  function loadDetail() {
    const request: Promise<void> = getOerseaDetail({ overseaPackageChannel: state.channel })
      .then((detail) => {
        // This runs after `loading` has been assigned below, so a mismatch means that a newer
        // request or a cleared channel has taken its place.
        if (loading !== request) return
        state.detail = detail
        state.phone = detail.overseaContactPhone ?? ''
      }, logLoad)
      .finally(() => loading === request && (loading = undefined))
    return (loading = request)
  }

  function loadCommonRule() {
    getCommonRuleOrder().then((rule) => (state.commonRule = rule), logLoad)
  }

  function chooseChannel(channel = '', channelName = '') {
    // The old detail goes at once, or `confirm` could return it for the new channel.
    Object.assign(state, { channel, channelName, detail: undefined })
    loading = channel ? loadDetail() : undefined
  }

  /** Resolves with nothing when the form is incomplete, or has changed meanwhile. */
  async function confirm(): Promise<OverseaData | undefined> {
    const { channel, phone: shownPhone } = state
    if (!channel) return void common.$toast('请选择集运仓')
    if (!state.detail) await loading
    // A failed load is logged and does not reject, so it shows only as a missing detail. It is
    // tried once more, unless the user has moved to another channel.
    if (!state.detail && state.channel === channel) await loadDetail()
    const { detail } = state
    if (!detail || state.channel !== channel) return

    // A detail that arrives after the tap must not replace the number that the user confirmed.
    const phone = (state.phone = shownPhone || state.phone)
    const problem = phoneProblem(phone)
    if (problem) return void common.$toast(problem)
    // `+44-20#1` is sent as `%2B44-20%231`, while the result below carries the number as typed.
    await editOverseaContact(encodeURIComponent(phone))
    // The channel may have been changed while the number was being saved.
    if (state.channel !== channel) return
    return {
      area: given()?.area,
      channel: detail.overseaPackageChannel,
      addressId: detail.overseaPackageChannelAddressId,
      channelName: detail.overseaPackageChannelName,
      overseaContactPhone: phone,
    }
  }

  watch(
    given,
    (choice) => {
      // Without a choice the fields stay as they are, and just the common rule is loaded.
      if (choice) {
        state.phone = ''
        chooseChannel(choice.channel, choice.channelName)
      }
      // A failed load leaves the rule undefined, so the next choice requests it again.
      if (!state.commonRule) loadCommonRule()
    },
    { deep: true, immediate: true },
  )

  // The channel's own rule takes precedence. The common one fills in while there is no detail, or
  // when the detail has no rule.
  const rule = computed(() => toShownRule(state.detail?.overseaOrderRule ?? state.commonRule ?? {}))

  return reactive({ ...toRefs(state), rule, chooseChannel, confirm })
}
