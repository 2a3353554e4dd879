/*
 * Sample configs that the JSON tests fill: Cake has a field for many kinds of value, from numbers
 * and enums to curves, interfaces and references to other cakes. The fields are private and
 * readonly and no constructor sets them, so a value other than the initial one comes from the
 * loader.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Motion;

public enum Taste
{
    None,
    Sweet,
    Sour,
}

public interface ITopping;

public sealed class Cream : ITopping
{
    private readonly int _spoons = 1;

    public int Spoons => _spoons;
}

public sealed class Layered : ITopping
{
    private readonly List<ITopping> _layers = [];

    public IReadOnlyList<ITopping> Layers => _layers;
}

public readonly record struct Span(int From, int To);

public sealed class CakeReference(string guid) : AssetReference(guid)
{
    /// <summary>
    /// The target must be of this type: a reference to a text asset is refused as "not a Cake".
    /// </summary>
    public override Type AssetType => typeof(Cake);
}

public abstract class Food : ConfigAsset
{
    private readonly string _title = "nameless";

    public string Title => _title;
}

public sealed class Cake : Food
{
    /// <summary>
    /// Tests expect this 12 wherever "pieces" is missing or faulty.
    /// </summary>
    private readonly int _pieces = 12;
    private readonly float? _price = null;
    private readonly Taste _taste = default;
    private readonly Color _color = Color.White;
    private readonly Vector2 _size = default;
    private readonly Span _days = default;
    private readonly TimeSpan _baking = default;
    /// <summary>
    /// Not empty, so that a test can tell replacing from appending.
    /// </summary>
    private readonly string[] _tags = ["new"];
    private readonly HashSet<int> _numbers = [];
    private readonly Curve? _rise = null;
    private readonly Dictionary<Taste, int> _votes = [];
    private readonly ITopping? _topping = null;
    /// <summary>
    /// Holds a reference that is loaded through the store, while _twin holds the other cake itself.
    /// </summary>
    private readonly CakeReference? _next = null;
    private readonly Cake? _twin = null;

    public int Pieces => _pieces;

    public float? Price => _price;

    public Taste Taste => _taste;

    public Color Color => _color;

    public Vector2 Size => _size;

    public Span Days => _days;

    public TimeSpan Baking => _baking;

    public IReadOnlyList<string> Tags => _tags;

    public IReadOnlySet<int> Numbers => _numbers;

    public Curve? Rise => _rise;

    public IReadOnlyDictionary<Taste, int> Votes => _votes;

    public ITopping? Topping => _topping;

    public CakeReference? Next => _next;

    public Cake? Twin => _twin;

    public string? Remark { get; private set; }
}
