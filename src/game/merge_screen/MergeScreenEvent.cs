/*
 * Carries the merge screen to its listeners: the mediator sends CREATED when the screen registers,
 * and the screen sends the others as it shows, fills its quest cards and hides.
 */
using Game.UI;

namespace Game.Kovra;

/// <summary>Where the merge screen is in its life.</summary>
public sealed class MergeScreenEvent(string type, MergeScreen view) : Event(type)
{
    public const string CREATED = "MergeScreenEvent.CREATED";
    public const string SHOWN = "MergeScreenEvent.SHOWN";
    public const string QUESTS_READY = "MergeScreenEvent.QUESTS_READY";
    public const string HIDE = "MergeScreenEvent.HIDE";

    public MergeScreen View { get; } = view;
}
