import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';

type StackRouter = Router<NavigationState, NavigationAction>;

/**
 * A back action whose key is the name of a route in the stack goes back to the lowest screen of that name. Every
 * other action keeps its ordinary meaning.
 */
export const patchBackToRoute = (router: StackRouter): Pick<StackRouter, 'getStateForAction'> => ({
  getStateForAction(state, action, options) {
    const key = action.type === 'GO_BACK' && (action.payload as { key?: string } | undefined)?.key;
    const target = key ? state.routes.findIndex((route) => route.name === key) : -1;
    return target < 0
      ? router.getStateForAction(state, action, options)
      : { ...state, routes: state.routes.slice(0, target + 1), index: target };
  },
});
