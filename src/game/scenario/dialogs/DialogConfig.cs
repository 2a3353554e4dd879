using Engine.Assets;
using Engine.Drawing;

namespace Dialogs;

/// <summary>What dialogs do that don't say it themselves, and the signs of emotions.</summary>
public sealed class DialogConfig : ConfigAsset
{
    private readonly IDialogPreferences _preferences = new DialogPreferences();
    private readonly List<EmotionData> _emotions = [];

    public IDialogPreferences Preferences => _preferences;

    public Picture? GetEmotion(DialogEntry.SpeechEmotion emotion) => _emotions.Find(data => data.Emotion == emotion)?.Reference;
}

public sealed class EmotionData
{
    private readonly DialogEntry.SpeechEmotion _emotion;
    private readonly Picture _reference = null!;

    public DialogEntry.SpeechEmotion Emotion => _emotion;

    public Picture Reference => _reference;
}
