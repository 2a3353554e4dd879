/*
 * Checks the views that show an item, a pack or a counter against the icon state and label text
 * they produce. Make builds a view with an icon, lets the test configure it and only then puts it
 * into the scene. The counter is a plain object and needs no scene.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;

public sealed class ItemViewTests : PlayFixture
{
    [Fact]
    public void An_item_is_shown_from_the_start_until_another_is_set()
    {
        // The default item is set before the view enters the scene, so it is already shown when
        // Make returns.
        var view = Make<ItemView>(item => item.DefaultItem = Coin);
        Assert.Equal((Coin, true), (view.Item, view.Icon!.IsEnabled));

        view.Item = null;
        Assert.False(view.Icon.IsEnabled);
        view.Item = Hat;
        Assert.True(view.Icon.IsEnabled);
    }

    [Fact]
    public void Every_kind_of_pack_says_how_much_it_is()
    {
        var view = Make<ItemPackView>(item => item.Amount = Ui.New("Amount").Add<Label>());

        // 90000 seconds are 86400 + 3600, thus one day and one hour. Owned items and no pack at
        // all have no amount to tell.
        Assert.Equal(["12", "3", "", "1 d 1 h", ""], new IPack?[]
        {
            new ConsumablePack(Coin, 12),
            new TransientPack(Coin, 3),
            new PermanentPack(Hat, PermanentStatus.Acquired),
            new UnlimitedPack(Energy, 90000),
            null,
        }.Select(pack =>
        {
            // One view takes all packs in turn, so an empty text also proves that the previous
            // amount was cleared.
            view.Pack = pack;
            return view.Amount!.Text;
        }));
        Assert.False(view.Icon!.IsEnabled);
    }

    [Fact]
    public void A_counter_tells_by_its_colour_whether_the_player_has_enough()
    {
        var label = Ui.New("Counter").Add<Label>();
        var counter = new RequiredCounterView
        {
            AmountText = label,
            NotEnoughColor = Color.Parse("FF0000"),
            EnoughColor = Color.Parse("00FF0080"),
            TotalColor = Color.Parse("FFFFFF"),
        };

        counter.Setup(3, 5);
        Assert.Equal("<color=#FF0000FF>3</color><color=#FFFFFFFF>/5</color>", label.Text);
        // Setting the current amount alone rewrites the label and keeps the total; 5 of 5 already
        // counts as enough.
        counter.Current = 5;
        Assert.Equal("<color=#00FF0080>5</color><color=#FFFFFFFF>/5</color>", label.Text);
    }

    private static T Make<T>(Action<T> set)
        where T : ItemView, new()
    {
        var view = new T { Icon = Ui.New("Icon").Add<Image>() };
        set(view);
        var element = Ui.New("Item");
        element.Element.Add(view);
        LoadedScenes.Current.Active.Add(element);
        return view;
    }
}
