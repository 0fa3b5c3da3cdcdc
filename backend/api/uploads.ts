/*
 * Prepares uploads and closes them. A device first asks for a permit, either as a bare token or as
 * a ready form for an object store, and files.prepare makes the record at that moment. It sends
 * the file, then reports the record's id, and finishUpload answers with the finished file or a
 * refusal. Preparing needs a registered installation.
 */
import { refuse } from '../records/index.ts';
import { describeFile, providers, type Provider, type Uploader } from '../uploads/fileStore.ts';
import type { Endpoint, EndpointContext, Endpoints } from './endpoint.ts';

const registerFirst = () => refuse('设备未注册，无法上传文件');
const notUploaded = () => refuse('文件尚未上传完成');

/**
 * The installation goes along with the id, so that files.finish can tell whose upload is meant.
 * Without a result the file counts as not yet uploaded.
 */
const finishUpload = (id: unknown, { files, caller }: Parameters<Endpoint>[1]) => {
  const object = files.finish(id, caller.installationId);
  return object ? { status: 'success', object } : notUploaded();
};

/**
 * Only a guest carries an address, or an empty text if none is known; for a logged-in caller
 * guestAt is undefined.
 */
const uploaderOf = ({ caller, credentials }: EndpointContext, device: string): Uploader => ({
  device,
  guestAt: caller.siteuser ? undefined : (credentials.address ?? ''),
});

/** What a form for the object store must carry. The store takes the file only with the signature made here. */
const createConfig: Endpoint = ({ provider, filename }: { provider?: string; filename?: string }, context) => {
  const { caller, files, credentials } = context;
  if (!caller.installationId) return registerFirst();
  // Also catches a missing provider, and makes the casts below hold.
  if (!providers.includes(provider as Provider)) return refuse(`不支持的存储服务 ${provider}`);
  const uploader = uploaderOf(context, caller.installationId);
  const { record, permit } = files.prepare(provider as Provider, filename, credentials.root, uploader);
  const { path } = record.data;
  // The policy is JSON in base64. It ties the form to this one path and to a size from 0 up to
  // files.sizeLimit bytes.
  const policy = Buffer.from(
    JSON.stringify({ conditions: [{ key: path }, ['content-length-range', 0, files.sizeLimit]] }),
  ).toString('base64');
  // For aliyun_oss the form's fields lie directly in config, while the other providers get them
  // under post_form. Both carry the same policy and permit.
  const config =
    provider === 'aliyun_oss'
      ? {
          OSSAccessKeyId: 'local',
          policy,
          signature: permit,
          callback: Buffer.from('{"callbackUrl":"local"}').toString('base64'),
        }
      : { post_form: { policy, signature: permit } };
  return {
    status: 'success',
    object: {
      config: { url: `${credentials.root}/upload/${provider}`, key: path, ...config },
      pagestatic: describeFile(record),
    },
  };
};

export const uploads: Endpoints = {
  'post/pagestatic_admin/create_with_token': ({ filename }: { filename?: string }, context) => {
    const { caller, files, credentials } = context;
    if (!caller.installationId) return registerFirst();
    const uploader = uploaderOf(context, caller.installationId);
    // The provider is fixed here, so the request has no say in it, and the permit goes out as
    // _token among the file's own fields.
    const { record, permit } = files.prepare('qiniu', filename, credentials.root, uploader);
    return { status: 'success', object: { ...describeFile(record), _token: permit } };
  },
  'post/pagestatic_admin/update_after_upload': ({ id }: { id?: unknown }, context) => finishUpload(id, context),
  'get/oss/create_upload_config': createConfig,
  'get/aliyun_oss/create_upload_config': createConfig,
  'post/oss/after_upload': ({ pagestatic_id }: { pagestatic_id?: unknown }, context) =>
    finishUpload(pagestatic_id, context),
};
