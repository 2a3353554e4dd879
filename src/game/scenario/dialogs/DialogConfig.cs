/*
 * Holds the preferences that DialogManager falls back on when a dialog has none or names no view,
 * and finds the icon of an emotion in a list.
 */
using Core.UI.Components;
using Engine.Assets;

namespace Dialogs;

/// <summary>What dialogs do that don't say it themselves, and the signs of emotions.</summary>
public sealed class DialogConfig : ConfigAsset
{
    private readonly IDialogPreferences _preferences = new DialogPreferences();
    private readonly List<EmotionData> _emotions = [];

    public IDialogPreferences Preferences => _preferences;

    /// <summary>
    /// Searches from the front: of two equal emotions the first counts, and an unlisted one gives
    /// null.
    /// </summary>
    public Icon? GetEmotion(DialogEntry.SpeechEmotion emotion) => _emotions.Find(data => data.Emotion == emotion)?.Reference;
}

public sealed class EmotionData
{
    private readonly DialogEntry.SpeechEmotion _emotion;
    [Needed]
    private readonly Icon _reference = null!;

    public DialogEntry.SpeechEmotion Emotion => _emotion;

    public Icon Reference => _reference;
}
