import { CommonActions, useNavigation } from '@react-navigation/native'
import { startOver } from '@/routes/rootNavigation'

/** The pages on which the fee of a meeting is ordered, and the order itself. */
const PURCHASE = ['PayInfo', 'AddInvoice', 'ConfirmOrder', 'Detail']

/**
 * Leads back to where a purchase began, once it is done. All its pages go, for there she would order the
 * same once more; also those below the meeting, at which she may have looked in between.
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
