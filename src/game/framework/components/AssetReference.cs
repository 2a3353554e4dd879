using System.Runtime.Serialization;

namespace Core.Common.Components;

/// <summary>
/// Names an asset of one class. References are equal when they name the same asset, so they serve as keys.
/// </summary>
public class AssetReference<TObject> : Engine.Assets.AssetReference, ISerializable
    where TObject : class
{
    private const string Entry = "_guid";

    public AssetReference(string guid)
        : base(guid)
    {
    }

    protected AssetReference(SerializationInfo info, StreamingContext context)
        : base(info.GetString(Entry) ?? "")
    {
    }

    public override Type AssetType => typeof(TObject);

    public static bool operator ==(AssetReference<TObject>? left, AssetReference<TObject>? right) => left?.Guid == right?.Guid;

    public static bool operator !=(AssetReference<TObject>? left, AssetReference<TObject>? right) => !(left == right);

    public void GetObjectData(SerializationInfo info, StreamingContext context) => info.AddValue(Entry, Guid);

    public override bool Equals(object? obj) => obj is AssetReference<TObject> other && other.Guid == Guid;

    public override int GetHashCode() => Guid.GetHashCode();

    public override string ToString() => Guid;
}
