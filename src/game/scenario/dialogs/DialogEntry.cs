using Core.Common.Collections;
using Core.Localization;
using Engine.Assets;

namespace Dialogs;

/// <summary>One step of a dialog.</summary>
public interface IDialogEntry;

public abstract class DialogEntry
{
    private const int LastPlace = 3;

    /// <summary>How a line looks.</summary>
    public enum SpeechStyle
    {
        Usual = 0,
        Happiness = 1,
        Anger = 2,
        Sadness = 3,
        Surprise = 4,
    }

    /// <summary>The little sign beside the one who speaks.</summary>
    public enum SpeechEmotion
    {
        None = 0,
        GreatSurprise = 1,
        Question = 2,
        Statement = 3,
        Points = 4,
        Hearts = 5,
        Lamp = 6,
        Gift = 7,
        Clouds = 8,
        Lightning = 9,
        Notes = 10,
    }

    /// <summary>Says who is there from now on.</summary>
    public sealed class Speaker(IReadOnlyList<SpeakerState> states, bool reset = true) : DialogEntry, IDialogEntry
    {
        private readonly IReadOnlyList<SpeakerState> _states = states;
        private readonly bool _reset = reset;

        public Speaker()
            : this([])
        {
        }

        public IReadOnlyList<SpeakerState> States => _states;

        /// <summary>Whether those who aren't named leave.</summary>
        public bool Reset => _reset;

        public SpeakerState? GetState(int index) => _states.FirstOrDefault(state => state.Index == index);
    }

    /// <summary>Who stands in one of the places.</summary>
    public sealed class SpeakerState(int index, string name, string state = "base")
    {
        [RangeLimit(0, LastPlace)]
        private readonly int _index = index;
        private readonly string _name = name;
        private readonly string _state = state;

        public SpeakerState()
            : this(0, "")
        {
        }

        public int Index => _index;

        public string Name => _name;

        public string State => _state;

        public string Key => $"{_name}[{_state}]";

        public bool RuntimeKeyIsValid => !string.IsNullOrEmpty(_name) && !string.IsNullOrEmpty(_state);
    }

    /// <summary>One line of text.</summary>
    public sealed class Speech(
        int index,
        string key,
        string? state = null,
        SpeechStyle style = SpeechStyle.Usual,
        SpeechEmotion emotion = SpeechEmotion.None) : DialogEntry, IDialogEntry
    {
        [RangeLimit(0, LastPlace)]
        private readonly int _index = index;
        [Needed]
        [LocalizationKey]
        private readonly string _key = key;
        private readonly string? _state = state;
        private readonly SpeechStyle _style = style;
        private readonly SpeechEmotion _emotion = emotion;

        public Speech()
            : this(0, "")
        {
        }

        /// <summary>The place of the one who speaks.</summary>
        public int Index => _index;

        public string Key => _key;

        /// <summary>The speaker's mood for this line; without one it stays as it is.</summary>
        public string? State => _state;

        public SpeechStyle Style => _style;

        public SpeechEmotion Emotion => _emotion;
    }

    /// <summary>Something to be shown by the way. No window does that yet.</summary>
    public sealed class Flynote : DialogEntry, IDialogEntry
    {
        public string InstanceID { get; init; } = "";

        public string? Asset { get; init; }

        public bool Reject { get; init; }
    }
}
