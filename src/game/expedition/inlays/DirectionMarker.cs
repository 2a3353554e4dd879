using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.Look;
using Game.Meta.UI;

namespace Game.UI;

/// <param name="templateKey">The address of its view.</param>
/// <param name="target">What it leads to.</param>
/// <param name="sprite">What the player finds there.</param>
public class DirectionMarkerModel(string templateKey, IEntity? target, Picture? sprite) : MarkerModel(templateKey)
{
    public IEntity? Target { get; } = target;

    public Picture? Sprite { get; } = sprite;
}

/// <summary>An arrow at the edge of the screen that leads to an object out of sight.</summary>
public class DirectionMarker<TModel> : Marker<TModel>, IUpdate
    where TModel : DirectionMarkerModel
{
    // Above the bubbles of the map.
    private const int Order = 20;

    private RectTransform _rotatedPart = null!;
    private RectTransform _movedPart = null!;
    private RectTransform _root = null!;
    private Image? _icon;
    private Vector3 _targetPosition;

    public bool Visible { get; private set; }

    [Inject]
    private MapTooltipController MapTooltipController { get; set; } = null!;

    void IUpdate.Update()
    {
        if (Model?.Target?.Behaviour is IDirectionMarkerTarget target)
        {
            SetVisible(!target.IsInCamera && !MapTooltipController.IsMapBare);
            if (Visible)
            {
                PointAtTarget();
            }
        }
    }

    /// <summary>Draws an arrow with a round picture that keeps clear of the buttons along the edges of the screen.</summary>
    protected static Ui Draw<TView>(string name)
        where TView : DirectionMarker<TModel>, new()
    {
        const float Size = 84 * Sizes.Unit;
        const float Margin = 170 * Sizes.Unit;
        var marker = Ui.New(name).Fill().Canvas(SortingLayer.HUDUnderground, Order);
        var view = marker.Add<TView>();
        view._root = marker.Child("Root").Fill(Margin, Margin, Margin, Margin);
        var moved = marker.Child("Moved").Size(Size, Size);
        view._movedPart = moved;
        view._rotatedPart = moved.Child("Arrow").Size(Size, Size);
        new Ui(view._rotatedPart.SceneObject).Child("Tip").Anchor(0.5f, 1).Pivot(0.5f, 0.62f).Turn(180)
            .Size(Size * 0.5f, Size * 0.57f).Icon("ui/pointer_arrow").Untouchable();
        var round = moved.Child("Round").Fill().Button("ui/round_blue", view.OnClick);
        view._icon = round.Child("Icon").Anchor(0.5f, 0.54f).Size(Size * 0.6f, Size * 0.6f).Untouchable()
            .Element.Add(new Image { KeepsAspect = true });
        return marker;
    }

    /// <summary>The player taps it.</summary>
    protected virtual void OnClick()
    {
    }

    protected override async Flow ShowInitiation()
    {
        Visible = true;
        SetVisible(false);
        await base.ShowInitiation();
        if (Model.Target is not { } target)
        {
            Hide().SafeForget();
            return;
        }

        _targetPosition = target.GetPivot(PivotType.Middle).TryGetWorldPosition(out var position) ? position : target.WorldPosition;
        _icon?.Picture = Model.Sprite;
    }

    private void SetVisible(bool isVisible)
    {
        if (Visible != isVisible)
        {
            Visible = isVisible;
            _movedPart.SceneObject.SetActive(isVisible);
        }
    }

    /// <summary>Puts the marker where the way from the middle of the screen to the target leaves it.</summary>
    private void PointAtTarget()
    {
        var bounds = _root.Rect;
        var target = _root.ToLocal(_targetPosition);
        var way = new Vector2(target.X, target.Y) - bounds.Center;
        if (way.Length() < 0.00001f)
        {
            return;
        }

        var direction = Vector2.Normalize(way);
        var reach = Vector2.Abs(bounds.Size / 2 / direction);
        _movedPart.Position = _root.ToWorldPoint(new Vector3(bounds.Center + (direction * Math.Min(reach.X, reach.Y)), 0));
        _rotatedPart.Euler = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y)));
    }
}
