import { StackActions, useNavigation } from '@react-navigation/native'
import { startOver } from '@/routes/rootNavigation'

/** The pages on which the fee of a meeting is ordered, and the order itself. */
const PURCHASE = ['PayInfo', 'AddInvoice', 'ConfirmOrder', 'Detail']

/**
 * Leads back past the pages of a purchase that is done: there she would order the same once more.
 */
export function useLeavePurchase() {
  const stack = useNavigation()

  return function leave() {
    if (!stack.isFocused()) return
    const { routes = [] } = stack.getState() ?? {}
    const rest = routes.filter(({ name }) => !PURCHASE.includes(name)).length
    if (rest) stack.dispatch(StackActions.pop(routes.length - rest))
    else if (stack.getParent()?.canGoBack()) stack.getParent()?.goBack()
    else startOver('Home')
  }
}
