/*
 * Takes uploaded files over HTTP and hands them out again. The returned handler resolves to true
 * once it has answered and to false for an address that isn't its own, so that the caller can go
 * on; bad input is thrown as an HttpError. Both ways of uploading read the form with `readForm`
 * and store it with `files.save`, which wants a path and a permit. They differ in where the permit
 * comes from and in the reply that the client expects.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { describeFile, providers, type FileStore, type Provider } from '../uploads/fileStore.ts';
import { addressOf, rootOf } from './api.ts';
import { readBody } from './body.ts';
import { HttpError } from './httpError.ts';
import { sendJson } from './json.ts';
import { sendFile } from './sendFile.ts';

/** Room for the form's other fields. */
const formOverhead = 64 * 1024;

async function readForm(
  request: IncomingMessage,
  limit: number,
): Promise<{ field: (name: string) => string; bytes: Buffer; fileName: string }> {
  // This limit is for the whole body, not for the file: with a size limit of 100,000, it is
  // 165,536 bytes.
  const body = await readBody(request, limit + formOverhead);
  // Response serves as the form parser here. It finds the boundary between the parts in the
  // Content-Type, so a request without that header ends in the 400 below.
  const form = await new Response(new Uint8Array(body), {
    headers: { 'Content-Type': request.headers['content-type'] ?? '' },
  })
    .formData()
    .catch(() => {
      throw new HttpError(400, '上传内容不是完整的表单');
    });
  const file = form.get('file');
  // A plain text field named "file" arrives as a string and is refused as well.
  if (!(file instanceof Blob)) throw new HttpError(400, '表单中没有文件 file');
  return {
    field: (name) => String(form.get(name) ?? ''),
    bytes: Buffer.from(await file.arrayBuffer()),
    fileName: file instanceof File ? file.name : '',
  };
}

/** Plays the object stores: takes their forms, calls the backend back and serves the files. */
export function createUploadRoutes(files: FileStore) {
  async function takeForm(request: IncomingMessage, response: ServerResponse, provider: string): Promise<void> {
    const { field, bytes } = await readForm(request, files.sizeLimit);
    // The client brings the key and the permit from an earlier call; some forms name the permit
    // `signature`, and a missing field reads as an empty string.
    const record = await files.save(field('key'), field('token') || field('signature'), bytes);
    const { path, hash, size, mimeType } = record.data;
    if (provider === 'aliyun_oss')
      return sendJson(request, response, 200, { status: 'success', object: describeFile(record) });
    if (provider === '') return sendJson(request, response, 200, { key: path, hash, fsize: size, mimeType });
    response.writeHead(field('success_action_status') === '200' ? 200 : 204).end();
  }

  async function takeDirect(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { field, bytes, fileName } = await readForm(request, files.sizeLimit);
    const provider = field('provider') as Provider;
    if (!providers.includes(provider)) throw new HttpError(400, `不支持的存储服务 ${provider}`);
    // No earlier call is needed on this route: the record and its permit are made here and spent
    // at once by the save below.
    const { record, permit } = files.prepare(provider, fileName, rootOf(request), {
      guestAt: addressOf(request),
    });
    const saved = await files.save(record.data.path, permit, bytes);
    await sendJson(request, response, 200, { status: 'success', object: describeFile(saved) });
  }

  return async function serveUploads(request: IncomingMessage, response: ServerResponse, url: URL): Promise<boolean> {
    const { pathname } = url;
    const isPost = request.method === 'POST';
    if (isPost && pathname === '/zapi/minio/upload') {
      await takeDirect(request, response);
      return true;
    }
    const [, provider] = /^\/upload\/(\w*)$/.exec(pathname) ?? [];
    // "/upload/" matches with an empty provider, which has its own reply in `takeForm`. A plain
    // truth test would lose that route.
    if (isPost && provider !== undefined) {
      await takeForm(request, response, provider);
      return true;
    }

    if (pathname === '/zapi/oss/get_public_url') {
      const [, path] = /^oss:\/\/\w+\/([^?]*)/.exec(url.searchParams.get('uri') ?? '') ?? [];
      if (!path) throw new HttpError(400, '缺少文件地址 uri');
      response.writeHead(302, { Location: `/media/${encodeURI(path)}` }).end();
      return true;
    }

    // A crop prefix is skipped, so "/media/crop/1/ffffff/300x200/u/a.png" serves the whole stored
    // u/a.png.
    const [, path] = /^\/media\/(?:crop\/\d+\/\w+\/\w+\/)?(u\/.+)$/.exec(pathname) ?? [];
    const found = path ? files.find(path) : undefined;
    if (!found) return false;
    // A stranger's file is shown or saved, never run as a page of ours.
    response.setHeader('X-Content-Type-Options', 'nosniff');
    // Browsers may keep the file for a year without asking again, so the bytes under a path must
    // not change.
    response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
    if (!/^(image|video|audio)\//.test(found.mimeType)) response.setHeader('Content-Disposition', 'attachment');
    await sendFile(request, response, found.file, found.mimeType);
    return true;
  };
}
