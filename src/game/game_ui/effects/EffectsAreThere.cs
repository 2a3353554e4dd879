using Engine.Assets;

namespace Game.Effects;

/// <summary>Finds configs that ask for an effect which nobody has described: nothing would be seen.</summary>
public sealed class EffectsAreThere : IContentRule
{
    public void Check(ContentCheck content)
    {
        var known = content.Find<IEffectData>().Select(found => found.Value.Key).Append(EffectKey.None).ToHashSet();
        foreach (var (key, place) in content.Find<EffectKey>().Where(found => !known.Contains(found.Value)))
        {
            content.Fail(place, $"there is no effect '{key}' in the EffectSettings");
        }
    }
}
