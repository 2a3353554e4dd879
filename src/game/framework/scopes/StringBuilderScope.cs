using System.Text;

namespace Core.Common.Scopes;

/// <summary>Lends an empty text builder until the scope is disposed, which empties it again.</summary>
public readonly struct StringBuilderScope : IDisposable
{
    private readonly StringBuilder _stringBuilder;

    private StringBuilderScope(StringBuilder stringBuilder) => _stringBuilder = stringBuilder;

    public static StringBuilderScope Create(out StringBuilder stringBuilder) =>
        new(stringBuilder = PoolUtility<StringBuilder>.Pull());

    public void Dispose()
    {
        _stringBuilder.Clear();
        PoolUtility<StringBuilder>.Push(_stringBuilder);
    }
}
