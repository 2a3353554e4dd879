using Core.UI;
using Game.Expedition.UI;
using Game.Expedition.WorldAttachSystem;

namespace Game.Expedition.MapTooltips;

public sealed partial class MapTooltipController
{
    /// <summary>A bubble that is open or on its way.</summary>
    private sealed class TooltipEntry(MapTooltipModel model, IMapTooltipTarget entity) : IDisposable
    {
        private UIComponent? _view;

        public MapTooltipModel Model { get; } = model;

        public IMapTooltipTarget Entity { get; } = entity;

        /// <summary>None until it is made, and when it was destroyed.</summary>
        public UIComponent? UIComponent
        {
            get => _view.OrNull();
            set => _view = value;
        }

        public IMapTooltip? MapTooltip => UIComponent as IMapTooltip;

        public WorldAttachTarget? Place => UIComponent?.SceneObject.Get<WorldAttachTarget>();

        /// <summary>Tells those who want the same permanent bubble that it is there.</summary>
        public FlowSource<IMapTooltip?>? Awaiter { get; init; }

        /// <summary>The view is being made.</summary>
        public bool Busy { get; set; }

        /// <summary>It was taken back before it was there.</summary>
        public bool Unwanted { get; set; }

        public void Dispose() => Awaiter?.TrySetResult(MapTooltip);
    }
}
