/*
 * Shows, hides and animates one speaker's portrait, name and emotion in a dialog. Show and Hide
 * switch the whole place on and off around a fade of the portrait, while SetSpeech drives the
 * animator and returns to the looks kept by SetDefaults. ID and State remember what was shown
 * last, so that Show changes picture and name only for a new pair.
 */
using Core.UI.Components;
using Engine.Motion;
using Engine.Ui;
using Game.Characters;
using Game.Shared.Common.Extensions;

namespace Dialogs;

/// <summary>One place of a dialog in which somebody can stand.</summary>
public sealed class SpeakerView : Component
{
    public const string IS_ACTIVE = "active";
    public const string IS_VISIBLE = "visible";

    private const float AppearSeconds = 0.25f;
    private const float DisappearSeconds = 0.1f;

    private DialogEntry.SpeechEmotion _emotion;
    private string _defaultID = "";
    private string _defaultState = "";

    public required Image Avatar { get; init; }

    public required LocalizationModule AvatarName { get; init; }

    public required Animator Animator { get; init; }

    /// <summary>The sign of the speaker's emotion, on its paper.</summary>
    public required IconView Emotion { get; init; }

    public string ID { get; private set; } = "";

    public string State { get; private set; } = "";

    public string Key => $"{ID}[{State}]";

    [Inject]
    private CharacterManager CharacterManager { get; set; } = null!;

    [Inject]
    private DialogConfig Config { get; set; } = null!;

    public void Toggle(bool isOn) => SceneObject.SetActive(isOn);

    public void SetVisible(bool isVisible)
    {
        if (SceneObject.IsActive)
        {
            Animator.SetBool(IS_VISIBLE, isVisible);
        }
    }

    /// <summary>Steps forward to speak, or back into the mood in which the speaker came.</summary>
    public void SetSpeech(bool speaks)
    {
        if (speaks)
        {
            Avatar.SceneObject.SetActive(true);
        }
        else if (SceneObject.IsActive && _defaultID.Length > 0 && _defaultState.Length > 0)
        {
            // Nobody waits for this flow. Both defaults must have been set; with either one empty
            // the current looks stay.
            Show(_defaultID, _defaultState).SafeForget();
        }

        if (SceneObject.IsActive)
        {
            Animator.SetBool(IS_ACTIVE, speaks);
        }
    }

    public void SetDefaults(string id, string state) => (_defaultID, _defaultState) = (id, state);

    /// <summary>A place that was empty until now has nobody from before.</summary>
    public void Clear()
    {
        Toggle(false);
        (ID, State) = ("", "");
        // Otherwise the end of the next speech in this place could bring the previous speaker
        // back.
        SetDefaults("", "");
    }

    public async Flow Show(string id, string state)
    {
        if (id != ID || state != State)
        {
            (ID, State) = (id, state);
            Avatar.Picture = CharacterManager.Get(id, state);
            AvatarName.UpdateKey(CharacterConfig.TextsOfNames + id);
            Toggle(true);
        }
        else if (!SceneObject.IsActive)
        {
            // Hide keeps ID and State, so the same speaker comes back without a new picture or
            // name.
            Toggle(true);
        }

        if (Avatar.Color.A < 1)
        {
            // A fade that was cut short goes on from where it is: at an alpha of 0.6 it takes 0.25
            // * 0.4 = 0.1 seconds.
            await Avatar.DoFadeRoutine(1, AppearSeconds * (1 - Avatar.Color.A));
        }
    }

    public async Flow Hide()
    {
        if (SceneObject.IsActive)
        {
            await Avatar.DoFadeRoutine(0, DisappearSeconds);
            Toggle(false);
        }
    }

    public void SetEmotion(DialogEntry.SpeechEmotion emotion)
    {
        if (emotion != _emotion)
        {
            var sign = Config.GetEmotion(emotion);
            // An emotion without a sign is kept as None, so asking for it again looks it up again.
            _emotion = sign is null ? DialogEntry.SpeechEmotion.None : emotion;
            Emotion.Icon = sign;
            Emotion.Transform.Parent!.SceneObject.SetActive(sign is not null);
        }
    }

    protected override void OnEnable()
    {
        // SetVisible does nothing while the place is off, so the place starts as visible whenever
        // it comes on.
        Animator.SetBool(IS_VISIBLE, true);
        Animator.Evaluate();
    }

    protected override void OnDisable() => SetEmotion(DialogEntry.SpeechEmotion.None);
}
