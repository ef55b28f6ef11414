/** Titles a header with a name that fits between its buttons, on two lines where letters are large. */
export const shortTitle = (name: string) => ({
  title: name.length > 8 ? `${name.slice(0, 8)}...` : name,
  headerTitleContainerStyle: { maxWidth: '50%' } as const,
})
