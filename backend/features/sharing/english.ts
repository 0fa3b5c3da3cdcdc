/**
 * Pairs Chinese texts with English ones; refusals such as 海报模版不存在 stand here exactly as the poster
 * method returns them.
 */
export const english = {
  分享海报: 'Poster',
  分享标题: 'Share',
  海报模版: 'Design',
  微信分享: 'Send by WeChat',
  请等待图片加载成功: 'Please wait for the poster',
  '请先安装微信 App': 'Please install WeChat first',
  '未找到模版，请前往管理界面初始化模版配置': 'No poster designs have been set up yet',
  海报模版不存在: 'That design doesn’t exist',
  分享链接为空或过长: 'That link can’t be shared',
  暖阳: 'Sunny',
  夜色: 'Night',
  素白: 'White',
};
