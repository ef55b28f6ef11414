export { getStringAsync as readClipboard, setStringAsync as writeClipboard } from 'expo-clipboard'
