const agreement = (text: string, key: string) => ({
  text,
  url: `/static/agreement/index?key=${key}`,
})

const userAgreement = agreement('《用户协议》', 'QOV_login')
const privacyAgreement = agreement('《隐私协议》', 'QOV_user')

/** Raising `version` makes every user accept the prompt again. */
export const privacyRecord = {
  version: '1',
  prompt: 'template',
  title: 'QOV用户协议和隐私政策',
  message: [
    ['欢迎使用QOV！请您在使用前仔细阅读并充分理解', userAgreement, '和', privacyAgreement, '。'],
    [
      '您可以随时在“我的-账号设置-关于我们”中再次查看这两份协议。点击“同意”，即表示您已阅读并同意其全部内容。',
    ],
    ['为了向您提供服务，我们可能会申请以下权限和信息：'],
    [
      '1. 系统和设备权限、设备信息、日志信息：用于分享、通过其他应用登录、参与活动、统计分析、向您推送消息和风险控制。',
    ],
    ['2. 存储权限：用于下载和缓存文件。'],
    ['3. 拨打电话权限：用于拨打投诉电话和客服热线，仅在您使用该功能时调用。'],
    ['摄像头、麦克风、相册、存储、位置、日历等敏感权限不会默认或强制开启。'],
  ],
  buttonAccept: '同意',
  buttonRefuse: '不同意',
  // Only for a native shell's prompt: the app's own prompt is styled like its other dialogs.
  styles: {
    backgroundColor: '#ffffff',
    borderRadius: '5px',
    title: { color: '#333333' },
    buttonAccept: { color: '#333333' },
  },
}
