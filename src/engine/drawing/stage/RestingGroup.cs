using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>The one picture that the sprites of a group make together while none of them moves.</summary>
internal sealed class RestingGroup
{
    private const int FramesToRest = 10;

    private List<PicturePiece> _last = [];
    private List<PicturePiece> _now = [];
    private Picture? _picture;
    private int _frames;

    /// <summary>Draws the sprites as one. False when something has just moved, or the picture isn't ready.</summary>
    public bool TryDraw(Painter painter, DrawingOrder members, Space? space)
    {
        if (!TryCollect(members) || !CollectionsMarshal.AsSpan(_now).SequenceEqual(CollectionsMarshal.AsSpan(_last)))
        {
            (_last, _now) = (_now, _last);
            (_picture, _frames) = (null, 0);
        }

        if (_last.Count == 0 || _frames++ < FramesToRest)
        {
            return false;
        }

        _picture ??= PicturePiece.Join(_last[0].Picture.Name, [.. _last], new Bounds(new Vector2(-1e9f), new Vector2(1e9f)));
        painter.Enter(space, Matrix3x2.CreateScale(1 / SpriteRenderer.UnitsInWorld));
        return painter.TryDraw(_picture, _picture.Rect, Color.White);
    }

    /// <summary>Looks at the sprites; false when there are other things as well.</summary>
    private bool TryCollect(DrawingOrder members)
    {
        _now.Clear();
        for (var i = 0; i < members.Count; i++)
        {
            if (members[i] is not SpriteRenderer { Material: null } sprite)
            {
                _now.Clear();
                return false;
            }

            if (sprite.Picture is { } picture)
            {
                _now.Add(new PicturePiece(picture, sprite.PictureToSpace * Matrix3x2.CreateScale(SpriteRenderer.UnitsInWorld), sprite.Color));
            }
        }

        return true;
    }
}
