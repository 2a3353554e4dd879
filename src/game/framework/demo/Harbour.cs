using System.Numerics;
using Engine.Audio;
using Engine.Drawing;
using Engine.Motion;

namespace Game.Demo;

/// <summary>An island on which things can be put down.</summary>
public sealed partial class Harbour : Component
{
    private TileMap _land = null!;
    private ParticleEmitter _sparkles = null!;
    private AudioSource _sound = null!;

    /// <summary>Raised when something was put down.</summary>
    public event Action? Grown;

    /// <summary>Puts a thing down at a point of the world; false where there is no land.</summary>
    public bool TryPut(string picture, Vector2 place)
    {
        if (!_land.Has(_land.Grid.WorldToCell(place)))
        {
            return false;
        }

        var thing = Stand(picture, place).Transform;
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

    /// <summary>What stands further down on the screen hides what stands behind it.</summary>
    internal static int DepthOf(Vector3 place) => (int)(place.Y * -50);

    private SpriteRenderer Stand(string picture, Vector2 place)
    {
        var sprite = new SceneObject(picture).Add(new SpriteRenderer { Picture = PictureStore.Get(picture) });
        sprite.Transform.SetParent(Transform);
        sprite.Transform.Position = new Vector3(place, 0);
        sprite.SortingOrder = DepthOf(sprite.Transform.Position);
        return sprite;
    }
}
