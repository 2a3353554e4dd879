using Engine.Drawing;

namespace Engine.Ui;

/// <summary>Catches the pointer and shows nothing.</summary>
public class HitArea : Graphic
{
    /// <inheritdoc/>
    protected internal override void Draw(Painter painter)
    {
    }
}
