import { CommonActions, useNavigation } from '@react-navigation/native'
import { startOver } from '@/routes/rootNavigation'

/** The pages on which the user orders and pays the fee of a meeting. `Detail` shows an order. */
const PURCHASE = ['PayInfo', 'AddInvoice', 'ConfirmOrder', 'Detail']

/**
 * Goes back to the page on which the purchase began. All purchase pages are removed from the history, even
 * older ones: the user could order the same again on them.
 */
export function useLeavePurchase() {
  const stack = useNavigation()

  return function leave() {
    if (!stack.isFocused()) return
    const routes = stack.getState()?.routes.filter(({ name }) => !PURCHASE.includes(name)) ?? []
    const index = routes.length - 1
    if (routes.length) stack.dispatch((all) => CommonActions.reset({ ...all, routes, index }))
    else if (stack.getParent()?.canGoBack()) stack.getParent()?.goBack()
    else startOver('Home')
  }
}
