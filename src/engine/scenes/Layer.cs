namespace Engine.Scenes;

/// <summary>Layers by which cameras choose what they draw, and point queries what they hit.</summary>
[Flags]
public enum Layer
{
    /// <summary>Nothing.</summary>
    None = 0,

    /// <summary>What the map is made of.</summary>
    Default = 1,

    /// <summary>Areas that catch taps and are never drawn.</summary>
    Technical = 2,

    /// <summary>Elements of the canvas.</summary>
    UI = 4,

    /// <summary>All of them.</summary>
    All = Default | Technical | UI,
}
