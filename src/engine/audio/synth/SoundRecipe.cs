namespace Engine.Audio;

/// <summary>How a sound is made, as it stands in a file: either a few strokes, or music that goes round.</summary>
internal sealed record SoundRecipe
{
    /// <summary>Its loudest moment, from 0 to 1.</summary>
    public float Volume { get; init; } = 0.5f;

    /// <summary>How much of the room around is heard.</summary>
    public float Room { get; init; }

    /// <summary>What is struck, plucked or blown.</summary>
    public List<Stroke> Strokes { get; init; } = [];

    /// <summary>The music, if it is some.</summary>
    public Music? Music { get; init; }

    /// <summary>Its length in seconds.</summary>
    public float Length => Music?.Length
        ?? Strokes.Max(stroke => stroke.Length + stroke.LastAt) + (Room > 0 ? Audio.Room.Tail : 0);
}

/// <summary>An instrument that plays one note, or a few in a row.</summary>
internal sealed record Stroke : Instrument
{
    /// <summary>The notes, such as "E5 G5".</summary>
    public string Notes { get; init; } = "A4";

    /// <summary>When the first one comes.</summary>
    public float At { get; init; }

    /// <summary>Time from one to the next.</summary>
    public float Spacing { get; init; } = 0.08f;

    /// <summary>When the last one comes.</summary>
    public float LastAt => At + ((Pitches().Length - 1) * Spacing);

    /// <summary>The notes as half tones.</summary>
    public int[] Pitches() => Array.ConvertAll(Notes.Split(' '), Pitch.ReadNote);
}
