using Engine.Assets;

namespace Core.Localization;

/// <summary>Finds keys in configs for which no language has a text.</summary>
public sealed class EveryKeyHasAText : IContentRule
{
    public void Check(ContentCheck content)
    {
        var keys = content.Find<LocalizationData>().SelectMany(file => TextFile.Load(file.Value).Keys).ToHashSet();
        foreach (var (_, field, value, place) in content.FindMarked<LocalizationKeyAttribute>())
        {
            if (value is string { Length: > 0 } key && !keys.Contains(key.Split(':')[0]))
            {
                content.Fail(place, $"{field.Name} '{key}' has no text");
            }
        }
    }
}
