using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Tags;

namespace Game.Expedition.Maps;

/// <summary>What one thing of a map is in the course of a game: what designers have put there, and what becomes of it.</summary>
/// <param name="Forms">One after the other.</param>
/// <param name="IsEndless">Whether it becomes again what it was.</param>
internal sealed record MapLife(IReadOnlyList<MapForm> Forms, bool IsEndless)
{
    public static List<MapLife> Of(ExpeditionAssetsConfig assets) =>
        [.. (MapData.Of(assets)?.Entities ?? []).Select(Follow)];

    /// <summary>The present of a thing and what is still to become of it.</summary>
    public static MapLife Of(IEntity thing) => Follow(new MapForm(thing.EntityConfig, thing.Tags));

    /// <summary>All kinds of things that ever stand on a map.</summary>
    public static HashSet<EntityConfig> KindsOf(ExpeditionAssetsConfig assets) =>
        [.. Of(assets).SelectMany(thing => thing.Forms).Select(form => form.Kind)];

    /// <inheritdoc cref="MapForm.Matches"/>
    public bool Matches(ITagSelector? selector) => Forms.Any(form => form.Matches(selector));

    private static MapLife Follow(EntityRecord record) =>
        AssetStore.Current.LoadNow<EntityView>(record.Asset) is { EntityConfig: { } kind } view
            ? Follow(new MapForm(kind, [.. kind.Tags, .. record.Tags ?? view.Tags]))
            : new MapLife([], IsEndless: false);

    private static MapLife Follow(MapForm first)
    {
        var forms = new List<MapForm> { first };
        while (forms[^1].Kind.GetAny<Upgradable>()?.NextEntity is { IsKeyValid: true } next
            && AssetStore.Current.LoadNow<EntityView>(next) is { EntityConfig: { } kind } view)
        {
            if (forms.Exists(form => form.Kind == kind))
            {
                return new MapLife(forms, IsEndless: true);
            }

            forms.Add(new MapForm(kind, [.. kind.Tags, .. view.Tags]));
        }

        return new MapLife(forms, IsEndless: false);
    }
}

/// <summary>What a thing of a map is for a while.</summary>
internal sealed record MapForm(EntityConfig Kind, IReadOnlyList<string> Tags)
{
    /// <summary>Whether the selector, if there is one, picks it.</summary>
    public bool Matches(ITagSelector? selector) => selector?.Match(Tags) != false;
}
