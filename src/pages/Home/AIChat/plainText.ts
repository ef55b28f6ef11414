/** Removes the characters of Markdown from a text that is copied or read aloud. */
export const plainText = (markdown: string) =>
  markdown
    .replace(/^#+\s+/gm, '')
    .replace(/\*\*(?=\S)(.+?)\*\*/gs, '$1')
    .replace(/`([^`\n]+)`/g, '$1')
