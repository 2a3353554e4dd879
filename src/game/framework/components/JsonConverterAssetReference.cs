/*
 * Writes only the GUID string and rebuilds the reference from it through the constructor of the
 * concrete reference type.
 */
using System.Reflection;
using Newtonsoft.Json;

namespace Core.Common.Components;

/// <summary>Saves a reference as the GUID of its asset.</summary>
public class JsonConverterAssetReference<TReference, TObject> : Core.JsonCore.Converters.JsonConverter<TReference>
    where TReference : AssetReference<TObject>
    where TObject : class
{
    /// <summary>
    /// Looked up once per closed generic type; TReference needs a public constructor taking one
    /// string, or initializing this type throws.
    /// </summary>
    private static readonly ConstructorInvoker s_constructor = ConstructorInvoker.Create(typeof(TReference).GetConstructor([typeof(string)])!);

    protected override void Serialize(TReference value, JsonWriter writer, JsonSerializer serializer) => writer.WriteValue(value.Guid);

    protected override TReference Deserialize(string text) => (TReference)s_constructor.Invoke(text);
}
