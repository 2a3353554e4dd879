/*
 * Opens the developer menu in a container where the test class itself offers the pages. Entries
 * call Do, which notes the call in _done and hands back the result the menu reacts to, such as
 * hiding itself or showing a text. The tests press F1, tap and type, and then compare the notes
 * and what is on screen.
 */
using Core.Admin.Cheat;
using Driver;
using Engine.Injection;
using Engine.Input;
using Game.Cheats;

/// <summary>One key opens the pages that services offer, and every kind of entry works.</summary>
public sealed class DeveloperMenuTests : ICheatProvider
{
    private readonly List<string> _done = [];

    /// <summary>
    /// Two of the lists share the header "!Game" and must be merged into one page, which comes up
    /// first although Shop is offered before it.
    /// </summary>
    IEnumerable<CheatList> ICheatProvider.Cheats =>
    [
        new("Shop", new CheatItem.Text("closed")),
        new("!Game", new CheatItem.Button("Save", () => Do("save", CheatAction.None))),
        new("!Game",
            new CheatItem.Checkbox("Fog", true, value => Do($"fog {value}", value)) { Title = "!Map" },
            new CheatItem.IncrementInt(5, value => Do($"level {value}", Math.Max(value, 3)), 1, 10) { Title = "Level" },
            new CheatItem.Dropdown("new", ["new", "complete"], state => Do(state, state)) { Title = "Reef" },
            new CheatItem.Input("P_001PE", text => Do($"go {text}", (CheatAction.None, "there"))) { Title = "Place" },
            new CheatItem.GroupH(new CheatItem.Button("x1", () => Do("x1", CheatAction.None)), new CheatItem.Button("x2", () => Do("x2", CheatAction.Hide))) { Title = "Speed" }),
    ];

    [Fact]
    public void Every_kind_of_entry_can_be_used()
    {
        using var game = new HeadlessHost(Begin);
        game.Press(Key.F1);
        game.Frames(1);

        foreach (var entry in new[] { "Save", "Fog: on", "-10", "+1", "Reef/Choice", "complete", "x1" })
        {
            game.Tap(entry);
        }

        game.Tap("Field/Text");
        game.Type("!");
        game.Press(Key.Enter);
        // Level begins at 5: -10 reports -5, for which the entry returns Math.Max(-5, 3) = 3, so
        // +1 reports 4. The typed "!" is added to the text already in the field.
        Assert.Equal(["save", "fog False", "level -5", "level 4", "complete", "x1", "go P_001PE!"], _done);
        Assert.True(game.Shows("Fog: off") && game.Shows("there"));

        // This button returns CheatAction.Hide, which closes the menu; x1 returned None and left
        // it open.
        game.Tap("x2");
        Assert.Null(game.TryFind("DeveloperMenu"));
    }

    [Fact]
    public void Pages_with_the_same_header_are_one_and_each_has_its_tab()
    {
        using var game = new HeadlessHost(Begin);
        game.Press(Key.F1);
        Assert.False(game.Shows("closed"));

        game.Tap("Shop");
        Assert.True(game.Shows("closed"));

        game.Press(Key.F1);
        Assert.Null(game.TryFind("DeveloperMenu"));
    }

    [Fact]
    public void A_page_that_can_not_be_built_yet_keeps_no_other_back()
    {
        using var game = new HeadlessHost(() =>
        {
            var container = new Container();
            // Added ahead of the working provider, so its exception comes while the pages are
            // being gathered.
            container.AddInstance(new EarlyPage(), As.Interfaces);
            container.AddInstance(this, As.Interfaces);
            container.Add<DeveloperMenu>();
            container.Start();
        });
        game.Press(Key.F1);
        game.Frames(1);
        Assert.True(game.Shows("Shop"));
    }

    private void Begin()
    {
        var container = new Container();
        container.AddInstance(this, As.Interfaces);
        container.Add<DeveloperMenu>();
        container.Start();
    }

    private T Do<T>(string what, T result)
    {
        _done.Add(what);
        return result;
    }

    private sealed class EarlyPage : ICheatProvider
    {
        /// <summary>
        /// Throws as soon as the property is read, before there is a list to go through.
        /// </summary>
        public IEnumerable<CheatList> Cheats => throw new InvalidOperationException("There is no saved game yet.");
    }
}
