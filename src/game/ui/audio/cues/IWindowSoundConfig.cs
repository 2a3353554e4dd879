using Core.Audio;

namespace Game.UI;

/// <summary>What windows sound like that have no sounds of their own.</summary>
public interface IWindowSoundConfig
{
    AudioReference? WindowShow { get; }

    AudioReference? WindowHide { get; }
}
