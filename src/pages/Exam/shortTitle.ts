/** Header options for a title that fits between the buttons, on two lines if the user has large text. */
export const shortTitle = (name: string) => ({
  title: name.length > 8 ? `${name.slice(0, 8)}...` : name,
  headerTitleContainerStyle: { maxWidth: '50%' } as const,
})
