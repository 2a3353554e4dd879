namespace Engine.Assets;

/// <summary>
/// A hold on a loaded asset. Assets live as long as anybody has them, so releasing one never takes it from others.
/// </summary>
public sealed class AssetHandle
{
    internal AssetHandle(object? result) => Result = result;

    /// <summary>True until the hold is released.</summary>
    public bool IsValid { get; private set; } = true;

    /// <summary>The asset; none when there is no such asset, and after the release.</summary>
    public object? Result { get; private set; }

    /// <summary>Ends the hold. A second call does nothing.</summary>
    public void Release()
    {
        IsValid = false;
        Result = null;
    }
}
