/*
 * Messages about installs, sessions and events that pass from the attribution SDK to the manager's
 * queue. The common base type lets one queue hold them all, and its Info builds the log text from
 * Fields, which a record overrides to show its values. A record that doesn't override Fields has
 * an empty Info. Nothing here changes the profile; that is left to the code that takes the message
 * from the queue.
 */
using System.Globalization;

namespace Adjust;

/// <summary>Something that the attribution service tells.</summary>
public abstract record AdjustCallback
{
    /// <summary>What it says, for the log: a line for each field.</summary>
    public string Info => string.Concat(Fields.Select(static entry =>
        string.Create(CultureInfo.InvariantCulture, $"{entry.Label}: '{entry.Value}'\n")));

    protected virtual IEnumerable<(string Label, object? Value)> Fields => [];
}

/// <summary>The advertisement that brought the player.</summary>
public sealed record AdjustAttribution : AdjustCallback
{
    public string? AdjustID { get; init; }

    public string? Network { get; init; }

    public string? AdGroup { get; init; }

    public string? Campaign { get; init; }

    public string? Creative { get; init; }

    public string? ClickLabel { get; init; }

    public string? TrackerName { get; init; }

    public string? TrackerToken { get; init; }

    public string? CostType { get; init; }

    public double? CostAmount { get; init; }

    public string? CostCurrency { get; init; }

    /// <summary>
    /// A missing value still gets its line, with nothing between the quotes. Info formats with the
    /// invariant culture, so a CostAmount of 0.5 keeps its point on every device.
    /// </summary>
    protected override IEnumerable<(string Label, object? Value)> Fields =>
    [
        ("AdjustID", AdjustID), ("Network", Network), ("AD Group", AdGroup), ("Campaign", Campaign), ("Creative", Creative),
        ("Click Label", ClickLabel), ("Tracker Name", TrackerName), ("Tracker Token", TrackerToken), ("Cost Type", CostType),
        ("Cost Amount", CostAmount), ("Cost Currency", CostCurrency),
    ];
}

/// <summary>The service has heard of a session, or not.</summary>
public sealed record AdjustSession(bool IsSuccess, string? AdjustID, string? Message, string? Timestamp, bool WillRetry = false) : AdjustCallback
{
    /// <summary>
    /// The retry flag matters only after a failure, so a success gives three lines and a failure
    /// four. The cast to object makes the tuple fit the element type of Fields.
    /// </summary>
    protected override IEnumerable<(string Label, object? Value)> Fields =>
        [("AdjustID", AdjustID), ("Message", Message), ("Timestamp", Timestamp), .. IsSuccess ? [] : new[] { ("Will Retry", (object?)WillRetry) }];
}

/// <summary>The service has heard of an event, or not.</summary>
public sealed record AdjustEvent(
    bool IsSuccess,
    string? AdjustID,
    string? Message,
    string? Timestamp,
    string? EventToken,
    string? CallbackID,
    bool WillRetry = false) : AdjustCallback
{
    protected override IEnumerable<(string Label, object? Value)> Fields =>
    [
        ("AdjustID", AdjustID), ("Message", Message), ("Timestamp", Timestamp), ("Event Token", EventToken), ("Callback ID", CallbackID),
        .. IsSuccess ? [] : new[] { ("Will Retry", (object?)WillRetry) },
    ];
}
