/*
 * Builds one scene object for a decoration, places it through Place and draws it with a sprite.
 * Swaying and smoke are added only if the fields ask for them. Nothing is remembered, so each call
 * of PutOn makes another object.
 */
using System.Numerics;
using Engine.Drawing;

namespace Game.Expedition.Maps;

/// <summary>Something that stands on an island and is only looked at.</summary>
internal sealed class Scenery
{
    private readonly Picture _picture = null!;
    private readonly Vector2 _at;
    private readonly bool _isMirrored;
    private readonly bool _isFlat;
    private readonly bool _floats;
    /// <summary>
    /// Counted from the thing itself in the island's units, not in cells like _at; null means no
    /// smoke. _isMirrored doesn't change it.
    /// </summary>
    private readonly Vector2? _smoke;

    public void PutOn(SceneObject island)
    {
        // Keeps what follows the last slash: "a/b" gives "b". Without a slash LastIndexOf returns
        // -1, so the whole name stays.
        var thing = new SceneObject(_picture.Name[(_picture.Name.LastIndexOf('/') + 1)..]);
        var place = Place.Of(_at);
        Place.Put(thing, island, place);

        var sprite = thing.Add<SpriteRenderer>();
        sprite.Picture = _picture;
        sprite.FlipX = _isMirrored;
        sprite.SortingLayer = _isFlat ? SortingLayer.Ground : SortingLayer.Default;
        // Flat things get the highest order within the ground layer, the others one that depends
        // on where they stand.
        sprite.SortingOrder = _isFlat ? int.MaxValue : Place.Order(place);
        if (_floats)
        {
            thing.Add(new Sway { By = new Vector2(0.03f, 0.07f), Seconds = 2.2f });
        }

        if (_smoke is { } chimney)
        {
            AddSmoke(thing, chimney, sprite.SortingOrder);
        }
    }

    private static void AddSmoke(SceneObject thing, Vector2 chimney, int order)
    {
        var smoke = new SceneObject("Smoke");
        Place.Put(smoke, thing, chimney);
        smoke.Add(new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/smoke"),
            Rate = 1.6f,
            Life = new Between(2.4f, 3.4f),
            Direction = new Between(70, 95),
            Speed = new Between(0.4f, 0.55f),
            Spin = new Between(-20, 20),
            Size = new Between(0.32f, 0.42f),
            SizeOverLife = [0.6f, 1.3f, 2],
            ColorOverLife = [Color.White.WithAlpha(0.75f), Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0)],
            SortingOrder = order,
        });
    }
}
