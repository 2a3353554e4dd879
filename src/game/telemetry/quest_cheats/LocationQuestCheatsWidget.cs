using Core.Admin;
using Core.Common;
using Core.UI.ModuleInjection;
using Game.Expedition;

namespace Game.Quest.Cheats;

/// <summary>Brings <see cref="LocationQuestCheats"/> to every place that has quests.</summary>
public sealed class LocationQuestCheatsWidget : IAdminController
{
    public IUIModuleInjection? GetInjection() => ContainerContext.Instance.Container?.Find<IExpeditionContext>() is null
        ? null
        : new UIModuleInjection(LocationQuestCheats.Address, AdminOverlay.ROOT, "LocationQuestCheats", order: 200);
}
