using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;

/// <summary>A canvas in a window of 2048 by 1536 pixels, so that a pixel is a unit, and a finger to touch it with.</summary>
public abstract class CanvasFixture : LoopFixture
{
    protected CanvasFixture()
    {
        Stage.Current = new Stage();
        Screen.Resize(2048, 1536);
        Canvas = Ui.New("Canvas").Canvas();
        Loop.Scenes.Active.Add(Canvas);
    }

    protected Ui Canvas { get; }

    /// <summary>Reports a finger at a place of the canvas, counted from its middle, and runs a frame.</summary>
    protected void Touch(TouchPhase phase, float x, float y, int id = 1)
    {
        InputState.Current.Report(new Touch(id, CanvasSpace.ToPixels(new Vector2(x, y)), phase));
        Frames(1);
    }

    protected void Press(float x, float y, int id = 1) => Touch(TouchPhase.Began, x, y, id);

    protected void Move(float x, float y, int id = 1) => Touch(TouchPhase.Held, x, y, id);

    protected void Release(float x, float y, int id = 1) => Touch(TouchPhase.Ended, x, y, id);

    protected void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }
}
