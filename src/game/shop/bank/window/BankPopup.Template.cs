/*
 * Builds the popup's object tree and works out how wide it may become. Build adds the view first
 * and then fills its private fields, so the rest of the class finds its injector, tab states,
 * scroll view and counters ready. The tab types double as state names: SetUp switches tabs by
 * assigning Model.Type to the container made here.
 */
using System.Numerics;
using Bank.View;
using Core.UI.ModuleInjection;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;
using Game.UI;

namespace Bank;

[Template(BankPopupModel.Address)]
public partial class BankPopup
{
    private const float Width = 977 * Sizes.Unit;
    private const float Height = 679 * Sizes.Unit;
    private const float UnfoldTime = 0.25f;

    // Between the window's frame and its page, and from there to the first tile.
    private const float Frame = 40 * Sizes.Unit;
    private const float Margin = 27 * Sizes.Unit;

    private const float TabWidth = 225 * Sizes.Unit;
    private const float TabHeight = 63 * Sizes.Unit;

    private static readonly Vector2 s_foldedSize = new(Width, Height);

    /// <summary>As wide as all tiles together, if the screen has room for that.</summary>
    private Vector2 FittingSize
    {
        // Reads the content's width, so the layout must be rebuilt first, as Fill does. The cap
        // leaves one Frame free on each side: a screen 1200 units wide allows 1200 - 2 * 40 =
        // 1120.
        get
        {
            var tiles = _scrollRect.Content!.Size.X + (2 * (Frame - Panels.BeyondPage));
            return new(Math.Min(tiles, SceneObject.Rect.Size.X - (2 * Frame)), Height);
        }
    }

    private static SceneObject Build()
    {
        var window = Ui.New("Bank");
        var view = window.Add<BankPopup>();
        view._moduleInjector = window.Add<UIModuleInjector>();
        var page = window.Window("bank.title", Width, Height);

        // Room for the counters above it.
        ((RectTransform)window.Element.Transform.Find("Body")!).AnchoredPosition = new(0, -48 * Sizes.Unit);

        var tabs = page.Child("Tabs").Dock(Edge.Top, TabHeight).Horizontal(Sizes.Gap, new(Margin, 0, Margin, 0), Align.MiddleLeft)
            .States(BankPopupModel.COIN, BankPopupModel.ENERGY);
        view._buttonContainer = tabs.Get<StateViewContainer>();
        AddTab(tabs, BankPopupModel.COIN, "items/coin", view.OpenDefaultBank);
        AddTab(tabs, BankPopupModel.ENERGY, "items/energy", view.OpenEnergyBank);
        tabs.Child("Note").Size(0, TabHeight).Flexible(width: 1).Note("bank.note").AlignText(TextAlign.Right);

        // Badges reach beyond their tiles, and what scrolls is cut off around them.
        const float Side = Margin + Panels.BeyondPage;
        // The area reaches past the page by BeyondPage on both sides and Side pads as much back
        // in, so the first tile still starts one Margin from the page's edge.
        var tiles = page.Child("Tiles").Fill(left: -Panels.BeyondPage, top: TabHeight - Sizes.SmallGap / 2, right: -Panels.BeyondPage);
        var content = tiles.Scroll(Axis.Horizontal).Horizontal(BundleView.Gap, new(Side, BundleView.Overhang + 4, Side, 0), Align.UpperCenter);
        // The folded Width less what FittingSize adds again, so a few tiles can't make the
        // unfolded window narrower than the folded one; only a small screen can.
        content.Element.Add(new LayoutElement { Width = new(Min: Width - (2 * (Frame - Panels.BeyondPage))) });
        content.ModuleRoot(BankContentModule.Root);
        view._scrollRect = tiles.Get<ScrollView>();

        var items = WidgetParts.Items;
        // GetWidgetVisibility looks up Model.Type here and veils counters that aren't listed, so a
        // new tab needs its own entry.
        view._hudStates = new()
        {
            [BankPopupModel.COIN] = [items.Coin, items.Energy, items.MetaEnergy],
            [BankPopupModel.ENERGY] = [items.Energy, items.Coin],
        };
        return window;
    }

    private static void AddTab(Ui tabs, string type, string icon, Action open)
    {
        const float IconSize = 40 * Sizes.Unit;
        var tab = tabs.Child(type).Size(TabWidth, TabHeight);
        Write(tab.Child("Open").GoldButton($"bank.tab.{type}", null, TabWidth, TabHeight)).ShownIn(type);
        // Hidden only while its own tab is open, the reverse of the gold button, which has no
        // action because its tab is already showing.
        Write(tab.Child("Closed").BlueButton($"bank.tab.{type}", open, TabWidth, TabHeight))
            .When(type, static closed => closed.Element.SetActive(false)).Otherwise(static closed => closed.Element.SetActive(true));
        // Lies over the buttons, so taps have to pass through it.
        tab.Child("Icon").Anchor(0, 0.54f).At(IconSize, 0).Size(IconSize, IconSize).Icon(icon).Untouchable();

        // Beside the icon.
        static Ui Write(Ui button)
        {
            ((RectTransform)button.Element.Transform.Find("Text")!).OffsetMin += new Vector2(IconSize, 0);
            return button;
        }
    }
}
