/** Without the marks of Markdown, to be pasted elsewhere or read aloud. */
export const plainText = (markdown: string) =>
  markdown
    .replace(/^#+\s+/gm, '')
    .replace(/\*\*(?=\S)(.+?)\*\*/gs, '$1')
    .replace(/`([^`\n]+)`/g, '$1')
