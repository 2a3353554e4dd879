using System.Numerics;
using Core.Common;
using Core.Common.Extensions;
using Core.Localization;
using Engine.Text;
using Game.Look;

namespace Dialogs;

/// <summary>Types a line. The first tap completes it, the next one goes on.</summary>
public sealed partial class DialogWindow : ILocalizable
{
    private const float PauseBeforeTyping = 0.1f;

    // How far the text makes room for the bubble's tail.
    private const float RoomForTail = 22 * Sizes.Unit;

    private Label _text = null!;
    private RectTransform _bubble = null!;
    private CancellationTokenSource? _typing;

    /// <summary>Developers may change the language in the middle of a line.</summary>
    public void Localize()
    {
        if (IsActiveAndEnabled && Entries.ElementAtOrDefault(_index) is DialogEntry.Speech speech)
        {
            TurnBubbleTo(speech.Index);
            StopText();
            _text.Text = GetLine(speech);
        }
    }

    protected override void OnDestroyed() => LocalizationManager?.RemoveLocalizable(this);

    [Inject]
    private void FollowLanguage() => LocalizationManager.AddLocalizable(this);

    private string GetLine(DialogEntry.Speech speech) => Constants.DebugLocales ? speech.Key : LocalizationManager.Localize(speech.Key);

    private async Flow Say(DialogEntry.Speech speech)
    {
        await RunBlocked(() => LetSpeak(speech));
        _next.Clicked = StopText;
        await Type(speech);
    }

    private Flow LetSpeak(DialogEntry.Speech speech)
    {
        _animator.SetInteger(STYLE, (int)speech.Style);
        _lastSpeakerState = speech.State;
        TurnBubbleTo(speech.Index);
        var speaker = Flow.Completed;
        for (var i = 0; i < _speakers.Count; i++)
        {
            _speakers[i].SetSpeech(i == speech.Index);
            _speakers[i].SetEmotion(i == speech.Index ? speech.Emotion : DialogEntry.SpeechEmotion.None);
            if (i == speech.Index)
            {
                speaker = string.IsNullOrEmpty(speech.State) ? speaker : _speakers[i].Show(_speakers[i].ID, speech.State);
            }
        }

        return speaker;
    }

    // The bubble's tail is drawn for a speaker on the right; places with even numbers are on the left, and in Arabic the
    // other way round.
    private void TurnBubbleTo(int speaker)
    {
        var isOnTheLeft = speaker % 2 == 0 != Fonts.ReadsRightToLeft;
        _bubble.LocalScale = new Vector3(isOnTheLeft ? -1 : 1, 1, 1);
        var text = _text.SceneObject.Rect;
        text.AnchoredPosition = text.AnchoredPosition with { X = isOnTheLeft ? RoomForTail : -RoomForTail };
    }

    private void StopText() => _typing?.Cancel();

    private async Flow Type(DialogEntry.Speech speech)
    {
        var text = GetLine(speech);
        _typing?.Cancel();
        using var typing = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        _typing = typing;
        _text.Text = "";
        try
        {
            await Flow.Delay(PauseBeforeTyping, typing.Token);

            // The whole line is laid out from the beginning: letters appear in their places.
            for (var count = 1; count <= text.Length; count++)
            {
                _text.Text = text.ToOpacity(count);
                await Flow.NextFrame(typing.Token);
            }
        }
        catch (OperationCanceledException)
        {
            // The player reads faster, or the window went.
        }

        if (ReferenceEquals(_typing, typing))
        {
            _typing = null;
            _text.Text = GetLine(speech);
            WaitForTap();
        }
    }
}
