using System.Numerics;
using Engine.Audio;
using Engine.Drawing;
using Engine.Motion;
using Game.Expedition.Maps;
using Game.Expedition.Sorting;
using Game.Location;
using Game.Location.CameraControl;
using Game.Location.Input;

namespace Game.Demo;

/// <summary>An island on which things can be put down.</summary>
public sealed partial class Harbour : Component, ILocationContext
{
    private Bounds _bounds;
    private TileMap _land = null!;
    private ParticleEmitter _sparkles = null!;
    private AudioSource _sound = null!;

    /// <summary>Raised when something was put down.</summary>
    public event Action? Grown;

    // Nobody remembers where they looked last.
    string ILocationContext.LocationGuid => "";

    CancellationTokenSource? ILocationContext.CancellationTokenSource => null;

    ILocationModel? ILocationContext.LocationModel => null;

    ILocationBase? ILocationContext.LocationBase => null;

    [Inject]
    private InputController InputController { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    /// <summary>Puts a thing down at a point of the world; false where there is no land.</summary>
    public bool TryPut(string picture, Vector2 place)
    {
        if (!_land.Has(_land.Grid.WorldToCell(place)))
        {
            return false;
        }

        var thing = new SceneObject(picture).Transform;
        thing.SceneObject.Add(new SpriteRenderer { Picture = PictureStore.Get(picture) });
        thing.SceneObject.Add<SortingTarget>();
        Place.Put(thing.SceneObject, SceneObject, place);
        new Sequence()
            .Append(thing.ScaleTo(new Vector3(1.25f, 0.75f, 1), 0.07f))
            .Append(thing.ScaleTo(new Vector3(0.88f, 1.18f, 1), 0.09f))
            .Append(thing.ScaleTo(1, 0.18f).With(Ease.OutBack));

        _sparkles.Transform.Position = thing.Position + (Vector3.UnitY / 2);
        _sparkles.Play();
        _sound.Play();
        Grown?.Invoke();
        return true;
    }

    // A finger pulls the map along, and the wheel zooms.
    protected override void OnStart()
    {
        InputController.Initialize();
        CameraController.Initialize(Camera.Main!, _bounds, Place.Of(new(13.6f, 8.3f)), size: 10);
    }
}
