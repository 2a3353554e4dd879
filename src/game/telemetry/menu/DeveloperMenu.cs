/*
 * Opens and closes a full-screen menu on F1. Load collects the entries of all ICheatProviders into
 * _pages, sorted and grouped by header, and Show draws one of these pages with its tabs, leaving
 * the rows to CheatRows. Switching tabs only calls Show again with the same _pages, while Load
 * asks the providers anew. After an entry has run, its CheatAction comes back to Go. A change of
 * game state closes the menu and forgets the pages, since they belong to the old place.
 */
using Core.Admin.Cheat;
using Core.Common;
using Core.Common.Components;
using Core.GameState;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Cheats;

/// <summary>
/// F1 opens the pages that services offer to those who work on the game. Pages with the same header are shown as one;
/// a "!" in front puts a header, or an entry, first.
/// </summary>
public sealed class DeveloperMenu : ITick, EventSystemContainer.IBackButtonListener
{
    /// <summary>
    /// Serves both as the canvas order and as the layer for the back button. The frame monitor uses
    /// 1003 on the same sorting layer and so stays above the menu.
    /// </summary>
    private const int Order = 1002;
    private const float Margin = 40;
    private const float Padding = 50;
    private const float TabWidth = 380;
    private const float TabHeight = 60;
    private const float TitleWidth = 320;

    /// <summary>
    /// A lookup answers an unknown key with an empty sequence, so Show can index it without a
    /// check.
    /// </summary>
    private static readonly ILookup<string, CheatItem> s_noPages = Array.Empty<CheatItem>().ToLookup(_ => "");

    private ILookup<string, CheatItem> _pages = s_noPages;
    private SceneObject? _screen;
    /// <summary>
    /// Outlives Hide, so that the menu reopens on the page last seen.
    /// </summary>
    private string _page = "";
    /// <summary>
    /// False between CHANGE and CHANGED; Load then falls back to the menu's own container instead
    /// of that of the current place.
    /// </summary>
    private bool _isPlaceReady = true;

    [Inject]
    private Container Container { get; set; } = null!;

    /// <summary>A name without the mark that only sorts it.</summary>
    public static string Readable(string name) => name.TrimStart('!');

    public void Tick()
    {
        if (!InputState.Current.WentDown(Key.F1))
        {
            return;
        }

        if (_screen.IsAlive())
        {
            Hide();
        }
        else
        {
            Load();
        }
    }

    int EventSystemContainer.IBackButtonListener.Layer => Order;

    void EventSystemContainer.IBackButtonListener.OnBackButton() => Hide();

    // The pages belong to the place that the player leaves, and those of the next one need its data.
    [EventHandler(GameStateEvent.CHANGE)]
    private void OnLeave()
    {
        Hide();
        _pages = s_noPages;
        _isPlaceReady = false;
    }

    [EventHandler(GameStateEvent.CHANGED)]
    private void OnArrive() => _isPlaceReady = true;

    // Before the saved game is there, some can't be built yet. The others must not wait for them.
    private static IReadOnlyList<CheatList> GetPages(ICheatProvider provider)
    {
        try
        {
            // The spread runs through the whole sequence inside the try. Returned as it is, a lazy
            // sequence would throw only later, in Load, and take the other providers' pages with
            // it.
            return [.. provider.Cheats];
        }
        catch (Exception error)
        {
            Log.Warning($"[DeveloperMenu] {provider.GetType().Name} has no page now: {error.Message}");
            return [];
        }
    }

    private void Load()
    {
        var place = (_isPlaceReady ? ContainerContext.Instance.Container : null) ?? Container;
        // Ordinal order puts "!" before letters, so "!General" precedes "MemoryTest". Within a
        // header, false sorts before true, which brings titles such as "!DEV" to the front; the
        // sort is stable, so the rest keep the order of their providers. Headers are compared with
        // their mark: "!General" and "General" would be two pages.
        _pages = place.GetAll<ICheatProvider>()
            .SelectMany(GetPages)
            .SelectMany(page => page.Cheats, (page, item) => (page.Header, item))
            .OrderBy(entry => entry.Header, StringComparer.Ordinal)
            .ThenBy(entry => !entry.item.Title.StartsWith('!'))
            .ToLookup(entry => entry.Header, entry => entry.item);
        // Falls back to the first page if the last one is gone, and to "" if there are none, which
        // gives an empty window.
        Show(_pages.Contains(_page) ? _page : _pages.FirstOrDefault()?.Key ?? "");
    }

    private void Show(string page)
    {
        // Removes the former screen and its back button listener before new ones are made, since
        // each call builds the whole menu afresh.
        Hide();
        _page = page;
        var screen = Ui.New("DeveloperMenu").Canvas(SortingLayer.UIOverlay, Order);
        var window = screen.Child("Window").Fill(Margin, Margin, Margin, Margin).Image("ui/panel_window");
        var tabs = window.Child("Pages").Dock(Edge.Left, TabWidth, margin: Padding).Scroll().Vertical(stretch: true);
        foreach (var header in _pages.Select(items => items.Key))
        {
            AddTab(tabs.Child(Readable(header)), header, isOpen: header == page);
        }

        var items = _pages[page].ToList();
        // One titled entry is enough to give the whole page a title column, so that all its
        // contents start at the same place.
        var rows = new CheatRows(Go, items.Exists(item => item.Title != "") ? TitleWidth : 0);
        var list = window.Child("Entries").Fill(left: TabWidth + (2 * Padding), top: Padding, right: Padding, bottom: Padding).Scroll();
        list.Vertical(Sizes.SmallGap, align: Align.UpperLeft);
        items.ForEach(item => rows.Add(list, item));
        window.Child("Close").Anchor(1, 1).At(-24, -24).RoundButton(Paint.Red, "ui/icon_close", Hide, diameter: 90);

        _screen = screen;
        EventSystemContainer.Instance?.RegisterBackButtonListener(this);
        LoadedScenes.Current.Persistent.Add(screen);
    }

    private void AddTab(Ui tab, string header, bool isOpen)
    {
        tab.Size(TabWidth, TabHeight).Button(() => Show(header));
        if (isOpen)
        {
            tab.Child("Mark").Fill().Inset().Untouchable();
        }

        var name = tab.Child("Text").Fill(left: 24, right: 12).CardTitle().AlignText(TextAlign.Left).Untouchable().Get<Label>();
        name.Text = Readable(header);
    }

    private void Hide()
    {
        // Also runs when nothing is open, as at the start of each Show, so it has to do without a
        // screen.
        EventSystemContainer.Instance?.UnregisterBackButtonListener(this);
        _screen?.Destroy();
        _screen = null;
    }

    private void Go(CheatAction next)
    {
        // CheatAction.None has no case: the menu stays open as it is.
        switch (next)
        {
            case CheatAction.Hide:
                Hide();
                break;
            case CheatAction.Reload:
                Load();
                break;
            case CheatAction.Quit:
                Application.Current.Quit();
                break;
        }
    }
}
