using System.Numerics;
using Core.UI.StateView;
using Engine.Drawing;
using Engine.Motion;
using Game.Characters3D;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.Views;
using Game.Expedition.Maps;
using Game.Expedition.Sorting;

namespace Game.Expedition.Entities;

/// <summary>What is seen of an object: a picture, a picture for each of its states, a figure or a model that walks, or fog.</summary>
public sealed partial class EntityView
{
    // What is painted always takes a tap. Between its parts the thing is still meant, but not near the rim of its frame.
    private const float Touchable = 0.8f;

    // What hangs over fog belongs to its middle, however far it spreads.
    private const float FogHeight = 0.2f;

    // People need less room than the cell in which they stand.
    private static readonly Vector2 s_figureWidth = new(0.35f, 0);

    // To the lower right, as drawn figures look at first.
    private static readonly Vector3 s_towardPlayer = new(0, 135, 0);

    private readonly Picture? _picture;
    private readonly Picture? _bits;
    private readonly bool _isMirrored;
    private readonly Dictionary<string, Picture> _states = [];
    private readonly string? _figure;
    private readonly SkeletonData? _skeleton;
    private readonly Model? _model;
    private readonly bool _isFog;
    private readonly bool _isFlat;
    private readonly bool _floats;
    private readonly Vector2? _smoke;

    private EntityLook AddLook(SceneObject thing)
    {
        var body = new SceneObject("Body");
        Place.Put(body, thing, Foot.Middle);
        var seen = new Bounds(Foot.Left - Foot.Middle, Foot.Right - Foot.Middle).Union(new Bounds(-Foot.Middle, Foot.Middle + Vector2.UnitY));
        if (_isFog)
        {
            Fog.Spread(thing, body.Transform, _size);
            Sort(thing, seen);
            AddTouchShape(thing, [Vector2.Zero, Foot.Right, 2 * Foot.Middle, Foot.Left]);
        }
        else if (_figure is not null && _skeleton is not null)
        {
            var figure = Figure.Create("Figure", _figure, _skeleton).SceneObject;
            figure.Transform.SetParent(body.Transform, keepWorldPlace: false);
            seen = new Bounds(_skeleton.Area.Min / _skeleton.PictureUnits, _skeleton.Area.Max / _skeleton.PictureUnits);
            SortWalker(thing, seen);
        }
        else if (_model is not null)
        {
            var model = PosedModel.Create("Model", _model);
            model.Transform.SetParent(body.Transform, keepWorldPlace: false);
            model.Transform.LocalEuler = s_towardPlayer;
            body.Add(new CaptureCameraRender { CapturedObject = model });
            seen = ModelCamera.AreaOf(_model);
            SortWalker(thing, seen);
        }
        else if (_isFlat)
        {
            thing.Add<Flat>();
            body.Add(new SpriteRenderer { Picture = _picture, SortingLayer = SortingLayer.Ground, SortingOrder = int.MaxValue });
        }
        else if (_picture is not null)
        {
            AddPicture(thing, body);
            seen = FrameOf(_picture);

            // Whoever stands behind low wheat is still behind it when it has grown.
            Sort(thing, _states.Values.Aggregate(seen, (all, picture) => all.Union(FrameOf(picture))));
            AddTouchShape(thing, GetOutline(seen));
        }

        return thing.Add(new EntityLook { Body = body.Transform, Width = Foot.Right.X - Foot.Left.X, Height = _isFog ? FogHeight : seen.Max.Y, Bits = _bits });
    }

    private void AddPicture(SceneObject thing, SceneObject body)
    {
        var sprite = body.Add(new SpriteRenderer { Picture = _picture, FlipX = _isMirrored });
        if (_states.Count > 0)
        {
            thing.Add(new StateViewContainer { States = [.. _states.Keys] });
            var view = body.Add<StateView>();
            foreach (var (state, picture) in _states)
            {
                view.Add([state], _ => sprite.Picture = picture);
            }
        }

        if (_floats)
        {
            thing.Add<Floating>();
            body.Add(new Sway { By = new Vector2(0.03f, 0.07f), Seconds = 2.2f });
        }

        if (_smoke is { } chimney)
        {
            AddSmoke(body, chimney);
        }
    }

    private static Bounds FrameOf(Picture picture) =>
        new(picture.Rect.Min / SpriteRenderer.UnitsInWorld, picture.Rect.Max / SpriteRenderer.UnitsInWorld);

    /// <summary>All of it is drawn as one, between what stands behind its foot and what stands before it.</summary>
    private void Sort(SceneObject thing, Bounds seen)
    {
        var mirrored = seen.Transform(Matrix3x2.CreateScale(_isMirrored ? -1 : 1, 1) * Matrix3x2.CreateTranslation(Foot.Middle));
        thing.Add(new SortingGroup { MeltsAtRest = _isFog });
        var line = _sortingLine?.From(Foot.Middle) ?? new SortingLine(Foot.Left, Foot.Right);
        thing.Add(new SortingTarget
        {
            OffsetA = line.Left,
            OffsetB = line.Right,

            // It may still be growing when it is first sorted, so its size then says nothing.
            LocalBounds = mirrored.Union(new Bounds(new Vector2(Foot.Left.X, 0), new Vector2(Foot.Right.X, 0))),
        });
    }

    private void SortWalker(SceneObject thing, Bounds seen)
    {
        thing.Add<SortingGroup>();
        var line = (_sortingLine ?? new SortingLine(-s_figureWidth, s_figureWidth)).From(Foot.Middle);
        thing.Add(new SortingTarget { OffsetA = line.Left, OffsetB = line.Right, Movable = true });
        AddTouchShape(thing, GetOutline(seen));
    }

    /// <summary>Where a finger means the thing though nothing is painted there: from the front corner of the foot upward.</summary>
    private Vector2[] GetOutline(Bounds seen)
    {
        var (foot, left, right) = (Foot, seen.Min.X * Touchable, seen.Max.X * Touchable);
        var top = foot.Middle.Y + Math.Max(seen.Max.Y * Touchable, foot.Middle.Y * Touchable);
        return
        [
            Vector2.Zero,
            Vector2.Lerp(foot.Middle, foot.Right, Touchable),
            new Vector2(foot.Middle.X + (_isMirrored ? -left : right), top),
            new Vector2(foot.Middle.X + (_isMirrored ? -right : left), top),
            Vector2.Lerp(foot.Middle, foot.Left, Touchable),
        ];
    }

    private static void AddTouchShape(SceneObject thing, Vector2[] outline) => thing.Add(new PolygonShape { Points = outline });

    private static void AddSmoke(SceneObject body, Vector2 chimney)
    {
        var smoke = new SceneObject("Smoke");
        Place.Put(smoke, body, chimney);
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
        });
    }
}
