/*
 * Holds the player's switches and hands requests to play or stop on to the AudioController, which
 * Setup looks up. Until Setup has found one, such requests do nothing and don't even load the
 * asset, since the arguments of a null-conditional call aren't evaluated. Every change of a switch
 * goes through ApplySwitches, which brings the controller in line.
 */
using Core.GameState;
using Core.PlayerProfile;
using Core.Setup;

namespace Core.Audio;

/// <summary>Decides what plays. The <see cref="AudioController"/> of the first scene then plays it.</summary>
[Setup(Grant = [SetupID.Audio], Dependency = [SetupID.Profile])]
public sealed partial class AudioManager : IAudioManager, ISetupable, IGameStateContainer
{
    private AudioController? _controller;
    private bool _mute;
    private bool _music = true;
    private bool _sound = true;

    public bool Music
    {
        get => _music;
        set
        {
            // Without a profile the value is kept in this field alone.
            _music = Profile?.SetMusic(value) ?? value;
            ApplySwitches();
        }
    }

    public bool Sound
    {
        get => _sound;
        set
        {
            _sound = Profile?.SetSound(value) ?? value;
            ApplySwitches();
        }
    }

    public bool Mute
    {
        get => _mute;
        set
        {
            // Unlike the other two switches, this one isn't written to the profile.
            _mute = value;
            ApplySwitches();
        }
    }

    [Inject(Optional = true)]
    private IProfileManager? ProfileManager { get; set; }

    private AudioProfile? Profile => ProfileManager?.Get<AudioProfile>();

    public Flow<bool> Setup()
    {
        // Both switches are on when there is no profile to ask.
        _music = Profile?.Music ?? true;
        _sound = Profile?.Sound ?? true;
        _controller = AudioController.Instance;
        if (_controller is null)
        {
            Log.Error($"[Audio] no scene has an {nameof(AudioController)}, so the game is silent");
        }

        ApplySwitches();
        return Flow.FromResult(_controller is not null);
    }

    /// <summary>
    /// Loads the asset on demand and doesn't wait for the fade-in.
    /// </summary>
    public void PlayMusic(AudioReference? reference, CancellationToken token = default) =>
        _controller?.PlayMusic(LoadAudio(reference), token: token).SafeForget();

    public void StopMusic(AudioReference? reference, CancellationToken token = default) =>
        _controller?.StopMusic(FindLoaded(reference), token: token).SafeForget();

    public void PlaySound(AudioReference? reference, CancellationToken token = default) =>
        _controller?.PlaySound(LoadAudio(reference), token: token).SafeForget();

    public void StopSound(AudioReference? reference, CancellationToken token = default) =>
        _controller?.StopSound(FindLoaded(reference));

    private void ApplySwitches()
    {
        // Mute overrides both switches without changing them: with music on and sound off, lifting
        // it brings back only the music.
        _controller?.SetMusicMute(_mute || !_music);
        _controller?.SetSoundMute(_mute || !_sound);
    }
}
