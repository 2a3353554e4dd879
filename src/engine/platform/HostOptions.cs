namespace Engine.Platform;

/// <summary>How the window and the process around a game are set up.</summary>
public sealed record HostOptions
{
    /// <summary>The game's name, as the player reads it.</summary>
    public required string Title { get; init; }

    /// <summary>The picture by which the system shows the game; without one it takes its usual.</summary>
    public string? Icon { get; init; }

    /// <summary>The folder for everything that is kept on this device.</summary>
    public required string Folder { get; init; }

    /// <summary>Whether there is anything to type. A device without a keyboard then shows one on its screen.</summary>
    public bool TakesText { get; init; }

    /// <summary>Width of the window at the start.</summary>
    public int Width { get; init; } = 1600;

    /// <summary>Height of the window at the start.</summary>
    public int Height { get; init; } = 900;

    /// <summary>Draws with OpenGL even where no graphics card does the work.</summary>
    public bool UsesOpenGl { get; init; }

    /// <summary>Ends the game after this many frames; 0 lets it run.</summary>
    public int Frames { get; init; }

    /// <summary>Saves the last frame as a picture.</summary>
    public string? Screenshot { get; init; }
}
