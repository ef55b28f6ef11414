/** What is being sent, each with whether it arrives. */
const underWay = new Set<Promise<boolean>>()

export function noteUpload(upload: Promise<boolean>) {
  underWay.add(upload)
  upload.finally(() => underWay.delete(upload))
}

/** Waits for the files that are still being sent: a form that goes out before them goes without them. */
export async function finishUploads() {
  const arrivals = await Promise.all(underWay)
  if (arrivals.includes(false)) throw { msg: '文件没有上传成功，请重新上传' }
}
