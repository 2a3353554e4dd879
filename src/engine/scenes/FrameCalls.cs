namespace Engine.Scenes;

/// <summary>Called once a frame, while active and enabled.</summary>
public interface IUpdate
{
    /// <summary>One frame of work.</summary>
    void Update();
}

/// <summary>Called once a frame after all updates, while active and enabled.</summary>
public interface ILateUpdate
{
    /// <summary>One frame of work that needs the others to have moved.</summary>
    void LateUpdate();
}

/// <summary>Called once a frame, while active and enabled, when all layouts are done and drawing is about to begin.</summary>
public interface IBeforeDraw
{
    /// <summary>The last chance to change what this frame shows.</summary>
    void BeforeDraw();
}
