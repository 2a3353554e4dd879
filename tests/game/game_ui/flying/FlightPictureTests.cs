/*
 * Stages a motion and passes it to TakeStrip, which steps the time, adds a snapshot to a Strip for
 * each picture and saves the result as PNG. The only assertion is that no errors were reported, so
 * a motion that merely looks wrong still passes.
 */
using Core.Items;
using Engine.Ui;
using Game.Effects;
using Game.FlyItems;
using Game.Lerp;
using SkiaSharp;

/// <summary>Motions as strips of pictures, 60 ms apart, for people to judge.</summary>
public sealed class FlightPictureTests : FlightFixture
{
    [Fact]
    public void Five_coins_fly_from_a_window_to_their_counter()
    {
        var backdrop = new Ui(Pool.SceneObject).Child("Backdrop").Fill().Image("ui/backdrop");
        // The counter already exists, so the backdrop has to move to the front of the children or
        // it would be drawn over it.
        backdrop.Element.Transform.SetFirst();
        var chest = new Ui(Pool.SceneObject).Child("Chest").At(-300, -250).Size(240, 240).Icon("items/lootbox");
        Container.Get<SwarmsConfig>().FlyItems.TryGetItem(Coin, out var item);
        var request = new AnimationData
        {
            Container = Pool.Transform,
            Projectile = item.UIProjectile,
            SwarmConfig = item.AnchorSwarm!,
            Source = new LerpAnimatorPointTarget(chest.Element.Transform.Position),
            Target = new LerpAnimatorTransformTarget(Counter.Element.Transform),
            ItemReference = Coin,
            OverrideIcon = true,
        };
        var context = new TransactionContext();
        for (var i = 0; i < 5; i++)
        {
            // Each coin flies with its own clone and an order from 0 to 4. The flights are entered
            // in the context before Give sends out the transaction that carries it.
            context.AddAnimationSource(Coin, Flights.Play(request.Clone(i), order: i));
        }

        Give(5, context);
        // 18 pictures cover 1.08 s, in three rows of six.
        TakeStrip("flight.png", pictures: 18, columns: 6, new SKRectI(400, 0, 1600, 760));
    }

    [Fact]
    public void A_merge_bursts_into_sparkles()
    {
        new Ui(Pool.SceneObject).Child("Backdrop").Fill().Image("ui/backdrop");
        for (var i = 0; i < 9; i++)
        {
            // Lays out a 3 by 3 grid with gaps of 4: i = 5 is column 2, row 1, at (150, 0), and i
            // = 4 is the centre, where the item goes.
            var cell = new Ui(Pool.SceneObject).Child("Cell").At((i % 3 * 150) - 150, (i / 3 * 150) - 150).Size(146, 146);
            cell.Image(i % 2 == 0 ? "ui/cell_a" : "ui/cell_b");
            if (i == 4)
            {
                cell.Child("Item").Size(130, 130).Icon("items/shells_3");
            }
        }

        foreach (var key in (EffectKey[])[EffectKey.Merge, EffectKey.Explosion01, EffectKey.MergeHighlightBlocked, EffectKey.ItemsTrailIdle])
        {
            Effects.Play(key, Pool.Transform.Position);
            TakeStrip($"{key}.png", pictures: 10, columns: 5, new SKRectI(650, 300, 950, 600));
            // The strip covers 0.6 s; the further second gives the effect time to die down before
            // the next one plays at the same place.
            Seconds(1);
        }
    }

    private void TakeStrip(string name, int pictures, int columns, SKRectI part)
    {
        var strip = new Strip(columns, part);
        for (var i = 0; i < pictures; i++)
        {
            // Four frames of 0.015 s make 60 ms. Time moves before the picture is taken, so the
            // first one shows the motion already under way.
            Frames(4, 0.015);
            strip.Add();
        }

        strip.Save(name);
        // Checked after saving, so the pictures are there to look at even when errors fail the
        // test.
        Assert.Empty(Errors);
    }
}
