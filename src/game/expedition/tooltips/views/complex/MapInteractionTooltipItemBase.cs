/*
 * Takes a slot through its start: Initialize loads the icon, lets the subclass draw itself in
 * ShowFirst and then reports to the model. Parts must be set by then, which
 * InteractionItemParts.Draw does.
 */
using System.Numerics;
using Core.UI.Components;
using Engine.Drawing;
using Game.Expedition.UI;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Shows something that an object wants, whatever it is.</summary>
public abstract class MapInteractionTooltipItemBase
    : ListViewComponent<IMapInteractionTooltipItemModel>, IMapInteractionTooltipItem, IEventListener
{
    public Vector3 Center => Parts.Center;

    /// <summary>
    /// Turns false once OnDestroy clears the model.
    /// </summary>
    public bool IsListenerActive => Model is not null && IsActiveAndEnabled;

    public bool IsListenerKilled => IsDestroyed;

    internal InteractionItemParts Parts { get; set; } = null!;

    [Inject]
    protected MapTooltipController MapTooltipController { get; private set; } = null!;

    public override async Flow Initialize()
    {
        Parts.Icon.Picture = await LoadIcon();
        Parts.Icon.IsEnabled = true;
        ShowFirst();
        // Comes last because MapComplexInteractionTooltip.ShowItems waits for it before the bubble
        // appears.
        Model.Initialize.TrySetResult();
    }

    public abstract void OnTap();

    protected abstract Flow<Picture?> LoadIcon();

    protected abstract void ShowFirst();

    protected override void OnDestroy() => Model = null!;
}
