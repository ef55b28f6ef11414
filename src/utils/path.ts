/**
 * Builds a server path: path`/meetInfo/${id}/banners`.
 *
 * Each inserted value stays one segment, whatever it holds. Ids arrive in links that anybody can
 * write, and an id like "../user/logout" must not choose which request is sent.
 */
export function path(texts: TemplateStringsArray, ...values: (string | number)[]): string {
  return texts.reduce((built, text, index) => built + segment(values[index - 1] ?? '') + text)
}

function segment(value: string | number): string {
  const text = String(value)
  if (text === '.' || text === '..') throw { code: 400, msg: `请求地址出错: ${text}` }
  return encodeURIComponent(text)
}
