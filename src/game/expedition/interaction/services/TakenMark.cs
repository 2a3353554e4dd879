using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Game.Expedition.Entities;
using Game.Location;

namespace Game.Expedition.Features.Interaction;

/// <summary>Shows on a thing that it is paid for, until somebody has come to do the work.</summary>
public sealed class TakenMark : IDisposable
{
    private const int Order = 100;

    private readonly SceneObject _mark = new("Taken");

    public TakenMark(IEntity entity)
    {
        _mark.Add(new SpriteRenderer { Picture = PictureStore.Get("ui/icon_check"), SortingOrder = Order });
        _mark.Transform.SetParent(entity.SceneObject.Transform, keepWorldPlace: false);
        _mark.Transform.Position = entity.GetPivot(PivotType.Middle).WorldPosition;
        _mark.Transform.LocalScale = Vector3.Zero;
        _mark.Transform.ScaleTo(1, 0.25f).With(Ease.OutBack);
    }

    public void Dispose() => _mark.Destroy();
}
