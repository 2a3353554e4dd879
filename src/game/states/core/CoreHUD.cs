/*
 * Leads home from an expedition by entering MetaState, without waiting for it.
 */
using Game.Common;
using Game.Meta;
using Game.UI.Transition;

namespace Game.Core.UI;

public sealed partial class CoreHUD : LocationHUD
{
    private void EnterMeta() => StateManager.Enter<MetaState, DefaultTransition>().SafeForget();
}
