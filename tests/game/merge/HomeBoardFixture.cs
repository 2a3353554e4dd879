using Core.Common;
using Core.GameState;
using Core.Items;
using Engine.Assets;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Meta;
using Game.Tutorial;
using Game.UI.Transition;

/// <summary>The board at home, which has a factory, bonus items (d1) and scissors.</summary>
public abstract class HomeBoardFixture : BoardFixture
{
    protected HomeBoardFixture()
    {
        _ = Get<IGameStateManager>().Enter<MetaState, DefaultTransition>();
        Host.Seconds(3);
        ContainerContext.Instance.Inject(Heard);
        _ = Screen.Show();
        Host.Seconds(1);
    }

    protected static ItemReference Coin => Get<Game.Items.ItemConfig>().Coin;

    /// <summary>Puts an item that belongs to no chain onto the board.</summary>
    protected MergeItemRecord Put(string name, int x, int y, params IMergeRecordComponent[] components)
    {
        var guid = AssetStore.Current.Catalogue.Find($"Common/Items/{name}")!.Guid;
        var item = Config.Equip(new MergeItemRecord(new ItemReference(guid), new AxialPosition(x, y)));
        Array.ForEach(components, component => item.AddComponent(component));
        Record.AddItem(item);
        Screen.Refresh();
        Host.Frames(1);
        Heard.Events.Clear();
        return item;
    }

    /// <summary>Gives the player coins, or takes them.</summary>
    protected void SetCoins(int amount) => Get<ItemManager>().Apply(
        new Transaction(new ConsumablePack(Coin, amount - Amount(Coin)), TransactionSource.ADMIN));

    /// <summary>Ends the time in which speeding up a factory is free.</summary>
    protected static void FinishFactoryTutorial() =>
        Get<Core.PlayerProfile.IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.MergeFactoryTutorial);
}
