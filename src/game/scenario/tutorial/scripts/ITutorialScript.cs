namespace Game.Tutorial;

/// <summary>A tutorial in code, as the <see cref="TutorialManager"/> knows it.</summary>
public interface ITutorialScript : IDisposable
{
    /// <summary>Its moment has come.</summary>
    event Action<TutorialScriptDescriptor>? Ready;

    event Action<TutorialScriptDescriptor>? Completed;

    bool IsRunning { get; }

    /// <summary>Whether it begins by watching the player, and can do so while another lesson runs.</summary>
    bool IsWatching { get; }

    void Initialize(TutorialScriptDescriptor descriptor);

    /// <summary>Ends when the player has passed the tutorial.</summary>
    Flow Run();
}
