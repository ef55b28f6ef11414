import { StyleSheet } from 'react-native'
import { IconButton } from './IconButton'
import { theme } from './theme'

/** Scrolls a chat back to its newest message. `useListEnd` knows when to show it. */
export const NewestButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton icon="down" label="回到最新" size={18} style={styles.button} onPress={onPress} />
)

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: 10,
    alignSelf: 'center',
    margin: 0,
    padding: 8,
    borderRadius: 20,
    backgroundColor: theme.white,
    boxShadow: '0 2px 8px rgba(31, 31, 57, 0.16)',
  },
})
