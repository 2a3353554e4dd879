/*
 * Builds the stores' screen in code and returns its canvas. Build makes the counter, the basket
 * button and the panel on the right, lets AddRow fill the list from s_wares, and hands the label
 * and the animator to the Stores component. From then on the button's Toggle flips isClosed, which
 * slides the panel, while the Ware on each picture handles the dragging.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Demo;

public sealed partial class Stores
{
    private static readonly (string Picture, string Name, string Chinese, string Arabic)[] s_wares =
    [
        ("lanterns_5", "Lantern", "灯笼", "فانوس"),
        ("garden_5", "Orange tree", "橘子树", "شجرة برتقال"),
        ("driftwood_7", "Treasure chest", "宝箱", "صندوق كنز"),
        ("shells_7", "Pearl", "珍珠", "لؤلؤة"),
        ("garden_7", "Fruit basket", "水果篮", "سلة فواكه"),
        ("lanterns_2", "Candle", "蜡烛", "شمعة"),
        ("garden_3", "Flower", "花", "زهرة"),
        ("driftwood_3", "Firewood", "木柴", "حطب"),
    ];

    public static SceneObject Build()
    {
        var canvas = Ui.New("Stores").Canvas();
        var stores = canvas.Add<Stores>();
        stores._count = canvas.Child("Count").Anchor(0, 1).Pivot(0, 1).At(60, -40).Pill("items/lanterns_8").Get<Label>();
        canvas.Child("Basket").Anchor(0, 0).Pivot(0, 0).At(40, 40)
            .RoundButton(Paint.Green, "items/storage", stores.Toggle, diameter: 180);

        var panel = canvas.Child("Panel").Dock(Edge.Right, 734, margin: 40).Image("ui/panel_window");
        panel.Child("Ribbon").Dock(Edge.Top, 164, margin: 50).At(0, 30).Image("ui/ribbon_title")
            .Child("Text").Fill(bottom: 34).Text("Harbour stores", Sizes.Heading, Inks.White, new Rim(Inks.TitleRim));
        var list = panel.Child("List").Fill(left: 68, top: 160, right: 68, bottom: 220)
            .Scroll().Vertical(spacing: 14, stretch: true);
        foreach (var ware in s_wares)
        {
            AddRow(list, ware);
        }

        panel.Child("Hint").Dock(Edge.Bottom, 150, margin: 68)
            .Paragraph("Drag things onto the island, and the island itself to look around.", 30, Inks.SoftInk)
            .AlignText(TextAlign.Center);

        // Read only after docking, so that the panel comes back to just where Dock put it. The 800
        // exceeds its width and margin together, 734 + 40 = 774.
        var (here, away) = (panel.Element.Rect.AnchoredPosition, new Vector2(800, 0));
        stores._animator = panel.Add<Animator>();
        // The name must match the one that Toggle sets. _isClosed starts as false, which is the
        // condition of this state.
        stores._animator.State("Open", 0.35f, s => s.Move(panel, away, here, Ease.OutBack)).On("isClosed", false);
        stores._animator.State("Closed", 0.2f, s => s.Move(panel, here, away, Ease.InQuad)).On("isClosed", true);
        return canvas;
    }

    private static void AddRow(Ui list, (string Picture, string Name, string Chinese, string Arabic) ware)
    {
        var row = list.Child(ware.Name).Size(0, 184).Card()
            .Horizontal(spacing: 24, padding: new Insets(24, 0, 36, 6));
        // The picture is more than decoration: Ware passes its name to Harbour.TryPut when it is
        // dropped, so it decides what is put on the island.
        row.Child("Tray").Size(150, 150).Inset()
            .Child("Ware").Size(128, 128).Icon("items/" + ware.Picture).Add<Ware>();

        var texts = row.Child("Texts").Size(0, 120).Flexible(width: 1);
        texts.Child("Name").Dock(Edge.Top, 60).Text(ware.Name, Sizes.CardTitle, Inks.Ink).AlignText(TextAlign.Left);
        // Shares its strip with the Arabic name, which keeps to the right. Of the 120 units of
        // height, 60 go to the title and 50 to this strip, which leaves 10 between them.
        texts.Child("Chinese").Dock(Edge.Bottom, 50).Text(ware.Chinese, Sizes.Body, Inks.SoftInk).AlignText(TextAlign.Left);
        texts.Child("Arabic").Dock(Edge.Bottom, 50).Text(ware.Arabic, Sizes.Body, Inks.SoftInk).AlignText(TextAlign.Right);
    }
}
