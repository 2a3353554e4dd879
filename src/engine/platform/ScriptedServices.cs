using Engine.Flows;

namespace Engine.Platform;

/// <summary>
/// Stands in for the operating system where no player sits in front of it. It notes what the game asks for, and a test
/// answers in the player's place.
/// </summary>
public sealed class ScriptedServices : SystemServices
{
    private readonly List<string> _openedAddresses = [];
    private readonly Queue<OpenQuestion> _questions = [];
    private readonly List<string> _told = [];

    /// <summary>The pages that the game opened, in order.</summary>
    public IReadOnlyList<string> OpenedAddresses => _openedAddresses;

    /// <summary>What the game said at its end.</summary>
    public IReadOnlyList<string> Told => _told;

    /// <summary>The message that the player would see now.</summary>
    public OpenQuestion? Question => _questions.TryPeek(out var question) ? question : null;

    /// <summary>Whether the game keeps the screen on.</summary>
    public bool IsKeptAwake { get; private set; }

    /// <inheritdoc/>
    public override string Clipboard { get; set; } = "";

    /// <inheritdoc/>
    public override string Language => SystemLanguage;

    /// <inheritdoc/>
    public override bool IsNetworkReachable => HasNetwork;

    /// <inheritdoc/>
    public override DeviceFacts Device { get; } = new() { Id = "3f8a1c27d94e4b06a5e2907cb61d8f43" };

    /// <summary>Sets <see cref="Language"/>.</summary>
    public string SystemLanguage { get; set; } = "en";

    /// <summary>Sets <see cref="IsNetworkReachable"/>.</summary>
    public bool HasNetwork { get; set; } = true;

    /// <inheritdoc/>
    public override void KeepAwake(bool awake) => IsKeptAwake = awake;

    /// <inheritdoc/>
    public override Flow<int> Ask(string title, string message, params IReadOnlyList<string> buttons)
    {
        var answer = new FlowSource<int>();
        _questions.Enqueue(new OpenQuestion(title, message, buttons, answer));
        return answer.Flow;
    }

    /// <inheritdoc/>
    public override void Tell(string title, string message, string button) => _told.Add(message);

    /// <summary>Presses a button of the message that is open; -1 closes it without any.</summary>
    public void Answer(int button)
    {
        if (!_questions.TryDequeue(out var question))
        {
            throw new InvalidOperationException("No message is open.");
        }

        question.Answer.TrySetResult(button);
    }

    /// <inheritdoc/>
    protected override bool Open(Uri address)
    {
        _openedAddresses.Add(address.AbsoluteUri);
        return true;
    }
}

/// <summary>A message that waits for an answer.</summary>
public sealed record OpenQuestion(string Title, string Message, IReadOnlyList<string> Buttons, FlowSource<int> Answer);
