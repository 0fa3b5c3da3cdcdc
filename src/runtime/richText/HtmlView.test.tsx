/*
 * Checks what the HTML view draws and what a press on it reports. The first table puts the word
 * "steal" into every unwanted part of a sample and looks for it in the whole rendered tree, so a
 * leak through a prop or style counts as much as one through text. The other tests press links and
 * pictures and look at the callbacks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { HtmlView } from './HtmlView';

/** Everything that is drawn, as text: views, their addresses and their texts. */
const draw = async (html: string) => {
  await render(<HtmlView html={html} contentWidth={300} onPressLink={() => {}} />);
  return JSON.stringify(screen.toJSON());
};

test.each([
  ['a script', '<p>正文</p><script>steal()</script>'],
  ['a script in capitals, and one never closed', '<p>正文</p><SCRIPT>steal()</SCRIPT><script>steal()'],
  ['a style sheet', '<style>body{background:url(steal)}</style>正文'],
  ['a handler', '<p onclick="steal()">正文</p><img src="https://a.example/1.png" onerror="steal()">'],
  ['a frame', '正文<iframe src="https://steal.example"></iframe><object data="steal"></object><embed src="steal">'],
  [
    'a script for a picture',
    '正文<img src="javascript:steal()"><img src="data:text/html,steal"><img src="file:///steal">',
  ],
  ['a drawing with a script', '正文<svg onload="steal()"><script>steal()</script></svg>'],
  ['a form', '正文<form action="steal"><input value="steal"></form>'],
  ['a style that loads', '<p style="background:url(steal);color:expression(steal())">正文</p>'],
])('draws the text but not %s', async (_what, html) => {
  // Both checks are needed: a view that drew nothing would pass the second alone.
  const drawn = await draw(html);
  expect(drawn).toContain('正文');
  expect(drawn).not.toContain('steal');
});

// The variants try a leading space, mixed case and a line break inside the scheme, besides schemes
// that are plainly not for links.
test.each(['javascript:steal()', ' JavaScript:steal()', 'java\nscript:steal()', 'data:text/html,x', 'file:///x'])(
  'a link to %j leads nowhere',
  async (address) => {
    const onPressLink = jest.fn();
    await render(<HtmlView html={`<a href="${address}">链接</a>`} contentWidth={300} onPressLink={onPressLink} />);
    // The label is still drawn and found; only its press handler is absent.
    await fireEvent.press(screen.getByText('链接'));
    expect(onPressLink).not.toHaveBeenCalled();
  },
);

test('links and pictures of the web can be pressed', async () => {
  const onPressLink = jest.fn();
  const onPressImage = jest.fn();
  const [first, second] = ['https://a.example/1.png', 'https://a.example/2.png'];
  // The second picture sits inside a div, so the list passed on a press must come from the whole
  // tree, in document order, and not just from the top level.
  const html = `<p>看 <a href="https://a.example/报告">报告</a></p><img alt="一" src="${first}"><div><img alt="二" src="${second}"></div>`;
  await render(<HtmlView html={html} contentWidth={300} onPressLink={onPressLink} onPressImage={onPressImage} />);
  await fireEvent.press(screen.getByText('报告'));
  expect(onPressLink).toHaveBeenCalledWith('https://a.example/报告');
  await fireEvent.press(screen.getByLabelText('二'));
  expect(onPressImage).toHaveBeenCalledWith(second, [first, second]);
});
