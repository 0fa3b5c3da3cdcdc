/*
 * Serves one static page whose script does the work in the browser. The script takes its text from
 * the injected object or from the frame's name, turns the stored document into elements with
 * `draw`, and then either edits or previews them. Pressing the done button sends `readDocument`'s
 * result back as `valueChange`; a preview reports its height and clicks on images and links.
 * Messages start with "json:" and go to the React Native web view if there is one, otherwise to
 * the parent window.
 */
import type { ServerResponse } from 'node:http';

/**
 * The platform's rich-text page: "edit" hands the new text back to the app, "preview" shows a text at its full
 * height. The app defines `injectedJavaScriptBeforeContentLoadedData` first; in a browser it is the frame's name.
 */
const page = `<!doctype html>
<html lang="zh-CN">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>富文本</title>
    <style>
      * { box-sizing: border-box; }
      body { margin: 0; color: #1c1c1e; font: 16px/1.8 system-ui, sans-serif; }
      #text { padding: 16px; outline: none; word-break: break-word; }
      #text > :first-child { margin-top: 0; } p { margin: 0 0 12px; } img { max-width: 100%; border-radius: 8px; } a { color: #ff6600; }
      /* A preview stands among the app's own texts, and is set like them. */
      body:not(.edit) { font: 14.5px/1.6 sans-serif; } body:not(.edit) #text { padding: 0; }
      .edit { display: flex; flex-direction: column; height: 100vh; } .edit #text { flex: 1; overflow-y: auto; }
      #bar { display: flex; gap: 8px; padding: 8px 12px; border-top: 1px solid #eee; }
      #bar button { min-width: 44px; height: 40px; border: 0; border-radius: 20px; background: #f5f6f8; font: inherit; }
      #bar #done { flex: 1; color: #fff; background: #ff6600; font-weight: 600; }
      #text:empty::before { color: #999; content: '请输入正文'; }
    </style>
  </head>
  <body>
    <div id="text"></div>
    <script>
      const readName = () => { try { return JSON.parse(window.name); } catch { return {}; } };
      const { value = '', disableSelect } = window.injectedJavaScriptBeforeContentLoadedData || readName();
      const isEditing = new URLSearchParams(location.search).get('mode') === 'edit';
      const text = document.getElementById('text');
      const formats = [['b', 1], ['i', 2], ['s', 4], ['u', 8]];

      const post = (type, payload) => {
        const message = 'json:' + JSON.stringify({ type, payload });
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message);
        else window.parent.postMessage(message, '*');
      };
      const webAddress = (address) => (/^https?:/i.test(address || '') ? address : '');

      /* From the editor's document to elements. What it doesn't know is shown by its children. */
      function draw(node) {
        if (node.type === 'text') {
          return formats.reduce((inner, [tag, bit]) => {
            if (!(node.format & bit)) return inner;
            const outer = document.createElement(tag);
            outer.append(inner);
            return outer;
          }, document.createTextNode(node.text || ''));
        }
        if (node.type === 'linebreak') return document.createElement('br');
        if (node.type === 'image') {
          const image = document.createElement('img');
          image.src = webAddress(node.src);
          image.alt = node.altText || '';
          return image;
        }
        const tags = { paragraph: 'p', quote: 'blockquote', listitem: 'li', link: 'a' };
        const isTag = /^(h[1-6]|ul|ol)$/.test(node.tag || '');
        const element = document.createElement(isTag ? node.tag : tags[node.type] || 'div');
        if (node.type === 'link') element.href = webAddress(node.url);
        element.append(...(node.children || []).map(draw));
        return element;
      }

      /* And back. */
      function read(element, format = 0) {
        if (element.nodeType === Node.TEXT_NODE) return [{ type: 'text', text: element.data, format, version: 1 }];
        const tag = element.nodeName.toLowerCase();
        if (tag === 'br') return [{ type: 'linebreak', version: 1 }];
        if (tag === 'img') return [{ type: 'image', src: element.src, altText: element.alt, version: 1 }];
        const bit = (formats.find(([name]) => name === tag) || [])[1] || 0;
        const children = [...element.childNodes].flatMap((child) => read(child, format | bit));
        if (bit || tag === 'span') return children;
        if (tag === 'a') return [{ type: 'link', url: element.href, children, version: 1 }];
        if (/^h[1-6]$/.test(tag)) return [{ type: 'heading', tag, children, version: 1 }];
        if (tag === 'ul' || tag === 'ol') return [{ type: 'list', tag, children, version: 1 }];
        if (tag === 'li') return [{ type: 'listitem', children, version: 1 }];
        return [{ type: tag === 'blockquote' ? 'quote' : 'paragraph', children, version: 1 }];
      }

      function readDocument() {
        const children = [];
        for (const node of [...text.childNodes].flatMap((child) => read(child))) {
          const isInline = ['text', 'link', 'linebreak', 'image'].includes(node.type);
          const last = children[children.length - 1];
          if (!isInline) children.push(node);
          else if (last && last.isOpen) last.children.push(node);
          else children.push({ type: 'paragraph', children: [node], version: 1, isOpen: true });
        }
        for (const child of children) delete child.isOpen;
        return JSON.stringify({ type: 'ilexical', editorState: { root: { type: 'root', children, version: 1 } } });
      }

      try {
        text.append(...JSON.parse(value).editorState.root.children.map(draw));
      } catch {
        text.textContent = value;
      }

      if (isEditing) {
        document.body.className = 'edit';
        text.contentEditable = 'true';
        const bar = document.createElement('div');
        bar.id = 'bar';
        bar.innerHTML = '<button data-command="bold" aria-label="加粗"><b>B</b></button><button data-command="italic" aria-label="斜体"><i>I</i></button><button data-command="underline" aria-label="下划线"><u>U</u></button><button id="done">完成</button>';
        document.body.append(bar);
        document.execCommand('defaultParagraphSeparator', false, 'p');
        bar.onmousedown = (event) => event.preventDefault();
        bar.onclick = (event) => {
          const button = event.target.closest('button');
          if (button && button.id === 'done') post('valueChange', { value: readDocument() });
          else if (button) document.execCommand(button.dataset.command);
        };
        text.focus();
      } else {
        if (disableSelect) text.style.userSelect = 'none';
        new ResizeObserver(() => post('heightChange', { height: text.offsetHeight })).observe(text);
        text.onclick = (event) => {
          const images = [...text.querySelectorAll('img')];
          if (images.includes(event.target)) post('previewImage', { urls: images.map(({ src }) => src), current: event.target.src });
          const link = event.target.closest('a');
          if (!link) return;
          event.preventDefault();
          post('openLink', { url: link.href, text: link.textContent });
        };
      }
    </script>
  </body>
</html>`;

/**
 * In the page, `draw` and `read` must stay each other's inverse, or a text changes merely by being
 * edited. Formats are bits: bold and italic make 1 + 2 = 3, which `draw` nests as an `i` around a
 * `b`, and `read` adds up again on its way down to the text. Stray inline nodes at the top level
 * are gathered by `readDocument` into one paragraph until a block follows; the `isOpen` mark that
 * steers this is removed before the document is sent. A new node type needs a branch in both
 * directions.
 */
export function serveRichText(response: ServerResponse, url: URL): boolean {
  // The query isn't part of `pathname`, so "?mode=edit" and a plain preview both match and get the
  // same bytes; the page's script reads the mode from its own address. Any other path is left to
  // the caller.
  if (url.pathname !== '/zapi/fapp/ilexical') return false;
  // The text isn't part of this response, which is why nothing is filled in here. A value that
  // can't be parsed as a document is shown as plain text, and an empty one leaves the placeholder
  // visible. Since the page is a template literal, a backtick or `${` added to its script would be
  // taken by this module, and a backslash has to be doubled to reach the browser.
  response.writeHead(200, { 'Content-Type': 'text/html; charset=utf-8' }).end(page);
  // Tells the caller that the response has been ended, so nothing more may be written to it.
  return true;
}
