import { useState } from 'react'
import { config } from '@/config'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import { filePart, fileSources } from '@/platform/filePicker'
import type { FileSource, PickedFile } from '@/platform/pickedFile'
import { type UploadResult, upload } from '@/services/common'
import { useDispatch } from '@/store'
import { actionSheets } from '../../Modal/ActionSheet'
import { PermissionOverlay } from '../../PermissionNotice'
import { tellPickFailure } from '../../pickFailure'
import { toast } from '../../Toast/toasts'
import { asksForPictures, getFallbackExtension, refuseFile } from './accept'

type SentFile = { uri: string; type: string; name: string }

export type UploadOptions = {
  /** "ID_CARD" lets the server also read the text of an identity card. */
  type?: string
  /** Sent along with the file. */
  formData?: Record<string, string | number>
  onSuccess?: (result: UploadResult, file: SentFile) => void
  /**
   * Called with the promise of each upload. When the user removes a file that has failed, it is called with
   * a promise of `true`, so that the form can be sent.
   */
  onSend?: (success: Promise<boolean>) => void
}

type Limits = {
  /** The word for the file in messages. */
  noun: '图片' | '文件'
  accept?: string
  /** In KB. */
  maxSize?: number
}

const sizeText = (size: number) => (size < 1024 ? `${size}KB` : `${Math.floor(size / 1024)}M`)

const MAX_SIZE = config.fileMaxSize / 1024

/** Lets the user choose a file, and uploads it. `notice` explains why the app asks for the camera. */
export function useUpload({
  noun,
  accept,
  maxSize = MAX_SIZE,
  type,
  formData = {},
  onSuccess,
  onSend,
}: UploadOptions & Limits) {
  const dispatch = useDispatch()
  const [isAsking, setAsking] = useState(false)
  const [unsent, setUnsent] = useState<PickedFile>()
  const succeed = useStableCallback((result: UploadResult, file: SentFile) =>
    onSuccess?.(result, file),
  )

  async function uploadFile(file: PickedFile) {
    const name = file.name ?? `${Date.now()}.${getFallbackExtension(file)}`
    const body = new FormData()
    body.append('file', await filePart(file, name))
    for (const [field, value] of Object.entries(formData)) body.append(field, String(value))
    const result = await dispatch(upload({ type, formData: body }))
    if (!result.filePath?.length && !result.url) throw {}
    succeed(result, { uri: file.uri, type: file.type, name })
    setUnsent(undefined)
  }

  const { submit, isBusy } = useSubmit((file: PickedFile) => {
    // The file is kept until it is uploaded: the user may not be able to take the same photo again.
    setUnsent(file)
    const hide = toast.show(`${noun}正在上传...`, { duration: 100_000 })
    return uploadFile(file).finally(hide)
  }, `${noun}上传失败`)

  function send(file: PickedFile) {
    const success = submit(file)
    onSend?.(success)
  }
  function remove() {
    setUnsent(undefined)
    onSend?.(Promise.resolve(true))
  }

  async function choose(source: FileSource) {
    const file = await source.pick(setAsking).catch((failure) => tellPickFailure(noun, failure))
    if (!file) return
    const isTooLarge = (file.size ?? 0) > maxSize * 1024
    const refusal = isTooLarge ? `文件大小不能超过${sizeText(maxSize)}` : refuseFile(accept, file)
    if (refusal) toast.show(refusal)
    else send(file)
  }

  function open() {
    if (isBusy) return void toast.show('其他文件正在上传，请稍后再试')
    if (unsent) {
      return actionSheets.showActionSheet({
        title: `${noun}没有上传成功`,
        actions: ['重新上传', '删除'],
        onSelect: (action) => (action === '删除' ? remove() : send(unsent)),
      })
    }
    const videos = noun === '文件'
    const sources = fileSources({ accept, videos, documents: videos && !asksForPictures(accept) })
    const chooseBy = (label?: string) => {
      const source = sources.find((one) => one.label === label)
      if (source) void choose(source)
    }
    const labels = sources.flatMap(({ label }) => label ?? [])
    if (labels.length) actionSheets.showActionSheet({ actions: labels, onSelect: chooseBy })
    else chooseBy()
  }

  return {
    open,
    isBusy,
    /** Set after a failed upload. */
    unsent: unsent && !isBusy ? { retry: () => send(unsent), remove } : undefined,
    notice: (
      <PermissionOverlay
        isShow={isAsking}
        title="Pelura申请摄像头权限"
        msg="Pelura需要申请摄像头权限以便您能拍照上传图片。拒绝或取消授权不影响使用其他服务"
      />
    ),
  }
}
