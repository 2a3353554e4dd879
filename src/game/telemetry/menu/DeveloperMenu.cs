using Core.Admin.Cheat;
using Core.Common;
using Core.GameState;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Engine.Ui;
using Game.Look;

namespace Game.Cheats;

/// <summary>
/// F1 opens the pages that services offer to those who work on the game. Pages with the same header are shown as one;
/// a "!" in front puts a header first.
/// </summary>
public sealed class DeveloperMenu : ITick
{
    private static readonly ILookup<string, CheatItem> s_noPages = Array.Empty<CheatItem>().ToLookup(_ => "");

    private ILookup<string, CheatItem> _pages = s_noPages;
    private SceneObject? _screen;
    private string _page = "";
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

    private void Load()
    {
        var place = (_isPlaceReady ? ContainerContext.Instance.Container : null) ?? Container;
        _pages = place.GetAll<ICheatProvider>()
            .SelectMany(provider => provider.Cheats)
            .SelectMany(page => page.Cheats, (page, item) => (page.Header, item))
            .OrderBy(entry => entry.Header, StringComparer.Ordinal)
            .ToLookup(entry => entry.Header, entry => entry.item);
        Show(_pages.Contains(_page) ? _page : _pages.FirstOrDefault()?.Key ?? "");
    }

    private void Show(string page)
    {
        Hide();
        _page = page;
        var screen = Ui.New("DeveloperMenu").Canvas(SortingLayer.UIOverlay, order: 1002);
        var window = screen.Child("Window").Fill(60, 60, 60, 60).Image("ui/panel_window");
        var tabs = window.Child("Pages").Dock(Edge.Left, 520, margin: 70).Scroll().Vertical(Sizes.SmallGap);
        foreach (var header in _pages.Select(items => items.Key))
        {
            var tab = tabs.Child(header);
            tab = header == page ? tab.GoldButton(default, null, 500, 96) : tab.BlueButton(default, () => Show(header), 500, 96);
            tab.Caption(Readable(header));
        }

        var rows = new CheatRows(Go);
        var list = window.Child("Entries").Fill(left: 640, top: 70, right: 70, bottom: 70).Scroll();
        list.Vertical(Sizes.SmallGap, align: Align.UpperLeft);
        foreach (var item in _pages[page].OrderBy(item => item.Title, StringComparer.Ordinal))
        {
            rows.Add(list, item);
        }

        _screen = screen;
        LoadedScenes.Current.Persistent.Add(screen);
    }

    private void Hide()
    {
        _screen?.Destroy();
        _screen = null;
    }

    private void Go(CheatAction next)
    {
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
