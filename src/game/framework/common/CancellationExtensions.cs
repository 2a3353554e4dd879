namespace Core.Common.Extensions;

public static class CancellationExtensions
{
    /// <summary>A token that fires when either of the two does.</summary>
    public static CancellationToken Join(this CancellationToken token, CancellationToken other) =>
        CancellationTokenSource.CreateLinkedTokenSource(token, other).Token;
}
