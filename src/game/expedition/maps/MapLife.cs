using Core.JsonCore;
using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Tags;

namespace Game.Expedition.Maps;

/// <summary>What one thing of a map is in the course of a game: first what designers have put there, then what becomes of it.</summary>
/// <param name="Forms">One after the other.</param>
/// <param name="IsEndless">Whether it becomes again what it was.</param>
internal sealed record MapLife(IReadOnlyList<(EntityView View, IReadOnlyList<string> Tags)> Forms, bool IsEndless)
{
    public static List<MapLife> Of(ExpeditionAssetsConfig assets) =>
        [.. (Json.Deserialize<MapData>(assets.Content?.Text ?? "")?.Entities ?? []).Select(Follow)];

    /// <summary>The rules of all that ever stands on a map.</summary>
    public static HashSet<EntityConfig> KindsOf(ExpeditionAssetsConfig assets) =>
        [.. Of(assets).SelectMany(thing => thing.Forms).Select(form => form.View.EntityConfig)];

    /// <summary>How many of its forms have these tags.</summary>
    public int Count(ITagSelector? selector) => Forms.Count(form => selector?.Match(form.Tags) ?? true);

    private static MapLife Follow(EntityRecord record)
    {
        var forms = new List<(EntityView View, IReadOnlyList<string> Tags)>();
        var view = AssetStore.Current.LoadNow<EntityView>(record.Asset);
        while (view?.EntityConfig is { } rules && !forms.Exists(form => form.View == view))
        {
            forms.Add((view, [.. rules.Tags, .. (forms.Count == 0 ? record.Tags : null) ?? view.Tags]));
            view = rules.TryGetComponent<Upgradable>(out var next) && next.NextEntity is { IsKeyValid: true } key
                ? AssetStore.Current.LoadNow<EntityView>(key)
                : null;
        }

        return new MapLife(forms, IsEndless: view?.EntityConfig is not null);
    }
}
