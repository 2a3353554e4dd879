using Engine.Audio;
using Engine.Scenes;

namespace Driver;

public sealed partial class HeadlessHost
{
    /// <summary>Whether a sound of the content folder plays at this moment.</summary>
    public bool Hears(string sound) =>
        LoadedScenes.Current.FindAll<AudioSource>().Any(source => source.IsPlaying && source.Clip == SoundStore.Find(sound));
}
