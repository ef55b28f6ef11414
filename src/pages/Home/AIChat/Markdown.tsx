import { Marked } from 'marked'
import { SafeHtml } from '@/components/SafeHtml'

const marked = new Marked({
  breaks: true,
  tokenizer: {
    // By the book "**目的：**观察" is no bold text, since no space follows, and "2*3*4" is a slanted 3.
    emStrong(source) {
      const [raw = '', text = ''] = /^\*\*(?=\S)(.+?)\*\*/s.exec(source) ?? []
      return raw ? { type: 'strong', raw, text, tokens: this.lexer.inlineTokens(text) } : undefined
    },
  },
  renderer: {
    // A bubble has no room for large letters.
    heading({ tokens }) {
      return `<h4>${this.parser.parseInline(tokens)}</h4>`
    },
  },
})

/** Text as the bot writes it, with headings, lists and tables. */
export const Markdown = ({ text }: { text: string }) => (
  <SafeHtml html={marked.parse(text, { async: false })} />
)
