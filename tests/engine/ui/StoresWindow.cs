/*
 * Builds a complete window in its constructor, as a tree of elements under Root, for a test to add
 * to a scene and operate. The same eight items fill the scrolling list on the left, through
 * AddRow, and the grid on the right. Close, Collect and List are kept as properties so that a test
 * can find where to tap and what to scroll, and Closed tells whether a tap arrived.
 */
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;

/// <summary>A window as the game has many: a dimmed backdrop, panels, a list that scrolls, a grid and buttons.</summary>
public sealed class StoresWindow
{
    private static readonly Color s_ink = Color.Parse("#4A2F27");
    private static readonly Color s_soft = Color.Parse("#8A6047");
    private static readonly Color s_white = Color.Parse("#FFFDF4");
    private static readonly string[] s_rows =
        ["driftwood_5", "shells_4", "garden_6", "lanterns_5", "shells_6", "driftwood_7", "garden_3", "lanterns_8"];

    public StoresWindow()
    {
        Root = Ui.New("Stores").Canvas();
        Root.Child("Backdrop").Fill().Image("ui/backdrop");
        Root.Child("Veil").Fill().Image(Color.Parse("#1A1230A8"));

        var body = Root.Child("Body").Size(1500, 1180).Image("ui/panel_window");
        body.Child("Title").Dock(Edge.Top, 164, margin: 100).At(0, 70).Image("ui/ribbon_title")
            .Child("Text").Fill(bottom: 18).Text("Stores", 61, s_white, new Rim(Color.Parse("#7A2338")));
        Close = body.Child("Close").Anchor(1, 1).At(-30, -30).Size(112, 117).Button("ui/round_red", () => Closed++);
        Close.Child("Icon").Size(63, 63).At(0, 5).Icon("ui/icon_close");

        List = body.Child("List").Fill(left: 84, top: 150, right: 740, bottom: 250);
        // Eight rows of 170 with seven gaps of 16 are 1472 high, in a list of 1180 - 150 - 250 =
        // 780, so there is always something to scroll.
        var rows = List.Scroll().Vertical(spacing: 16, stretch: true);
        foreach (var item in s_rows)
        {
            AddRow(rows, item);
        }

        var shelf = body.Child("Shelf").Fill(left: 800, top: 150, right: 84, bottom: 250).Image("ui/panel_card");
        // Three columns of 170 with two gaps of 14 take 538 of the shelf's width of 1500 - 800 -
        // 84 = 616.
        var cells = shelf.Child("Cells").Fill(30, 30, 30, 34).Grid(170, 170, spacing: 14, columns: 3, align: Align.Center);
        foreach (var item in s_rows)
        {
            cells.Child(item).Image("ui/panel_inset").Child("Item").Fill(14, 10, 14, 18).Icon($"items/{item}");
        }

        var buttons = body.Child("Buttons").Dock(Edge.Bottom, 130, margin: 90).Horizontal(spacing: 40);
        AddButton(buttons, "blue", "Later", "#17527E").Size(400, 130);
        Collect = AddButton(buttons, "green", "Collect all", "#2C6A24").Size(520, 130);
    }

    public Ui Root { get; }

    public Ui Close { get; }

    public Ui Collect { get; }

    public Ui List { get; }

    public int Closed { get; private set; }

    private static void AddRow(Ui rows, string item)
    {
        // The width can stay 0 because the column that holds the rows stretches them.
        var row = rows.Child(item).Size(0, 170).Image("ui/panel_card")
            .Horizontal(spacing: 20, padding: new Insets(24, 0, 28, 4));
        row.Child("Item").Size(116, 116).Icon($"items/{item}");
        var texts = row.Child("Texts").Flexible(width: 1).Vertical(spacing: 0, stretch: true);
        texts.Child("Name").Size(0, 48).Text("Something fine", 36, s_ink).AlignText(TextAlign.Start);
        texts.Child("Amount").Size(0, 40).Text("12 in store", 32, s_soft).AlignText(TextAlign.Start);
        AddButton(row, "gold", "Take", "#8A5512").Size(170, 100);
    }

    /// <summary>
    /// The text also names the element. The size set here is a default: callers replace it by
    /// calling Size on the result.
    /// </summary>
    private static Ui AddButton(Ui parent, string color, string text, string rim)
    {
        var button = parent.Child(text).Size(300, 120).Button($"ui/button_{color}");
        button.Child("Text").Fill(20, 0, 20, 14).Text(text, 48, s_white, new Rim(Color.Parse(rim)));
        return button;
    }
}
