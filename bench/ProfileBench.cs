using BenchmarkDotNet.Attributes;
using Core.Items;
using Core.JsonCore;
using Core.PlayerProfile;
using Engine.Injection;

/// <summary>What a profile of 3 MB costs: copying it holds up a frame, reading it is part of the start.</summary>
public class ProfileBench
{
    private const int Records = 40_000;

    private Profile _profile = null!;
    private string _text = null!;
    private ProfileReader _reader = null!;

    [GlobalSetup]
    public void Setup()
    {
        _profile = new Profile("bench");
        var items = _profile.Get<ItemProfile>();
        for (var i = 0; i < Records; i++)
        {
            items.Create(typeof(ConsumablePack), new ItemReference($"{i:x32}"))!.Apply(new ConsumablePack(new($"{i:x32}"), i));
        }

        _text = Json.Serialize(_profile);

        var container = new Container();
        container.Add<ProfileJsonMigration>();
        container.Add<ProfileDataMigration>();
        _reader = container.Create<ProfileReader>();
    }

    [Benchmark]
    public Profile Copy() => SavedCopy.Of(_profile);

    [Benchmark]
    public Profile Read() => _reader.Read(_text, out _);
}
