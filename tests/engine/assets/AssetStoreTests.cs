/*
 * Checks how assets are found, shared, freed and instantiated through the store that the fixture
 * provides. Most tests write content files first and then ask the store or its catalogue, and some
 * also compare the errors collected on the way. The instance tests use the two templates at the
 * end instead, whose Lamp records where it stood each time it was enabled.
 */
using System.Numerics;
using Engine.Assets;

public sealed class AssetStoreTests : ContentFixture
{
    [Fact]
    public void An_asset_is_found_by_its_address_its_short_address_and_its_guid()
    {
        Write("Texts/Hello.txt", "Hello");
        var guid = Assets.Catalogue.Find("Assets/GameAssets/Texts/Hello")!.Guid;

        Assert.Equal("Hello", Assets.LoadNow<TextAsset>("Texts/Hello")!.Text);
        // Same, not Equal: a second load by another kind of key must return the object already
        // loaded, not an equal copy.
        Assert.Same(Assets.LoadNow<TextAsset>("Texts/Hello"), Assets.LoadNow<TextAsset>(guid));
        Assert.Same(Assets.LoadNow<TextAsset>("Texts/Hello"), Assets.LoadNow<TextAsset>(new AssetReference(guid)));
    }

    /// <summary>
    /// The file names no GUID of its own, so the expected text pins the one that the catalogue
    /// gives this address. Any change to how it is made fails here.
    /// </summary>
    [Fact]
    public void The_guid_of_an_address_never_changes()
    {
        Write("Texts/Hello.txt", "");

        // Saved games hold such texts.
        Assert.Equal("7899946136f96299f6d5cd1ef88580cd", Assets.Catalogue.Find("Texts/Hello")!.Guid);
    }

    [Fact]
    public void Two_assets_can_not_share_an_address_or_a_guid()
    {
        // Items of a list get the file's name as a folder, so both of these claim
        // Assets/GameAssets/Cakes/A.
        Write("Cakes.json", """[{ "$type": "Cake", "$name": "A" }, { "$type": "Cake", "$name": "A" }]""");
        Write("Pie.json", """{ "$type": "Cake", "$guid": "0f8fad5bd9cb469fa16570867728950e" }""");
        // The same GUID as in Pie.json, only with hyphens: the two spellings must count as one.
        Write("Tart.json", """{ "$type": "Cake", "$guid": "0f8fad5b-d9cb-469f-a165-70867728950e" }""");

        // The first to claim an address or GUID stays and the later one is left out with an error,
        // so one A and Pie remain.
        Assert.Equal(["A", "Pie"], Assets.Catalogue.Entries.Where(entry => entry.Type == typeof(Cake)).Select(entry => entry.Name));
        Assert.Equal(
            [
                "Assets/GameAssets/Cakes/A has the address or the GUID of Assets/GameAssets/Cakes/A.",
                "Assets/GameAssets/Tart has the address or the GUID of Assets/GameAssets/Pie.",
            ],
            Errors);
    }

    [Theory]
    [InlineData("../secret")]
    [InlineData("/etc/hostname")]
    [InlineData("")]
    public void Only_what_the_catalogue_lists_can_be_loaded(string key)
    {
        Write("Note.txt", "");

        Assert.Null(Assets.LoadNow<TextAsset>(key));
        // A refused key is reported exactly once, besides giving null.
        Assert.Single(Errors);
    }

    [Theory]
    [InlineData("._Cake.json")]
    [InlineData("Texts/._Hello.txt")]
    public void What_a_system_writes_for_itself_is_no_content(string file)
    {
        // These characters are no valid JSON, so reading the first file as content could not pass
        // unnoticed.
        Write(file, "\0\u0005");

        Assert.DoesNotContain(Assets.Catalogue.Entries, entry => entry.Name[0] == '.');
        Assert.Empty(Errors);
    }

    [Fact]
    public void Unloading_never_makes_a_second_object_of_an_asset_that_somebody_holds()
    {
        Write("Cake.json", "{ \"$type\": \"Cake\" }");
        var held = Assets.LoadNow<Cake>("Cake");

        Assets.UnloadUnused();
        Assets.UnloadUnused();
        GC.Collect();

        // This use also keeps the cake reachable through the collection above; without it, the
        // collector could take the object earlier.
        Assert.Same(held, Assets.LoadNow<Cake>("Cake"));
    }

    [Fact]
    public void An_asset_that_nobody_holds_is_freed()
    {
        Write("Cake.json", "{ \"$type\": \"Cake\" }");
        var released = LoadAndRelease();

        // The order matters: the store has to let go of the cake before the collector can free it.
        Assets.UnloadUnused();
        GC.Collect();

        Assert.False(released.TryGetTarget(out _));

        // Without inlining, the handle and its result live only in this method's own frame, so no
        // leftover local of the test keeps the cake alive.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        WeakReference<object> LoadAndRelease()
        {
            var handle = Assets.Hold<Cake>("Cake");
            var weak = new WeakReference<object>(handle.Result!);
            handle.Release();
            return weak;
        }
    }

    [Fact]
    public void An_instance_wakes_only_when_it_is_in_its_place()
    {
        var parent = LoadedScenes.Current.Active.Create("Shelf");

        var instance = Assets.Instantiate("Assets/Test/Lamp", parent.Transform, new Vector3(3, 4, 0)).Result!;

        // The list holds a single entry, so the lamp was enabled once, with its position already
        // set. Waking before that would have recorded another place.
        Assert.Equal([new Vector3(3, 4, 0)], instance.Get<Lamp>()!.PlacesAtWaking);
        Assert.Same(parent.Transform, instance.Transform.Parent);
    }

    [Fact]
    public void An_instance_stays_inactive_when_its_template_says_so()
    {
        var instance = Assets.Instantiate("Assets/Test/DarkLamp").Result!;

        Assert.False(instance.IsActive);
        Assert.Same(LoadedScenes.Current.Active, instance.Scene);
        // Empty although the template adds the Lamp before it switches the object off: OnEnable
        // has not run on this instance at all.
        Assert.Empty(instance.Get<Lamp>()!.PlacesAtWaking);
    }

    [Fact]
    public void A_cancelled_load_gives_nothing_and_builds_nothing()
    {
        // Cancelled from the start, so both calls must end as Canceled rather than fail or
        // succeed. This test writes no Cake.json, which must not change the outcome.
        var cancelled = new CancellationToken(canceled: true);

        Assert.Equal(FlowStatus.Canceled, Assets.Load<Cake>("Cake", cancelled).Status);
        Assert.Equal(FlowStatus.Canceled, Assets.Instantiate("Assets/Test/Lamp", token: cancelled).Status);
        Assert.Empty(LoadedScenes.Current.Active.Roots);
    }
}

[Template("Assets/Test/Lamp")]
public sealed class Lamp : Component
{
    public List<Vector3> PlacesAtWaking { get; } = [];

    /// <summary>
    /// Records the local position, which is what Instantiate is given, and adds an entry at every
    /// enabling, so repeated waking shows up too.
    /// </summary>
    protected override void OnEnable() => PlacesAtWaking.Add(Transform.LocalPosition);

    private static SceneObject Build()
    {
        var lamp = new SceneObject("Lamp");
        lamp.Add<Lamp>();
        return lamp;
    }
}

[Template("Assets/Test/DarkLamp")]
public static class DarkLamp
{
    public static SceneObject Build()
    {
        var lamp = new SceneObject("Dark lamp");
        lamp.Add<Lamp>();
        lamp.SetActive(false);
        return lamp;
    }
}
