using Engine.Assets;

public sealed class ContentCheckTests : ContentFixture
{
    [Fact]
    public void Every_fault_of_every_asset_is_named()
    {
        Write("Good.json", """{ "$type": "Cake", "title": "fine" }""");
        Write("Bad.json", """{ "$type": "Cake", "next": "Nowhere", "taste": "Salty", "title": "burnt" }""");
        Write("Unknown.json", """{ "$type": "Cabbage" }""");

        var faults = ContentCheck.Run(() => new AssetStore(Folder, GetType().Assembly));

        Assert.Collection(
            faults.Order(),
            fault => Assert.Equal("Assets/Test/Ruin: It fell down.", fault),
            fault => Assert.StartsWith("Bad.json(1) next: there is no asset 'Nowhere'", fault),
            fault => Assert.StartsWith("Bad.json(1) taste: 'Salty' is none of", fault),
            fault => Assert.Equal("Bad.json(1) title: is burnt", fault),
            fault => Assert.StartsWith("Unknown.json: there is no ConfigAsset called 'Cabbage'", fault));
    }

    public sealed class NothingIsBurnt : IContentRule
    {
        public void Check(ContentCheck content)
        {
            foreach (var (_, place) in content.Find<string>().Where(text => text.Value == "burnt"))
            {
                content.Fail(place, "is burnt");
            }
        }
    }
}
