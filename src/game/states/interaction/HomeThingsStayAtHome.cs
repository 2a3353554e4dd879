using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Maps;
using Game.Meta;
using Game.OrderBoard.ECS.Components;
using Game.Quests;

namespace Game.Common;

/// <summary>Finds things on islands that only the systems of the home know: a zone would stay locked there for good.</summary>
public sealed class HomeThingsStayAtHome : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var place in QuestPlace.FindAll(content).Where(place => place.Location is not HomeLocationConfig))
        {
            foreach (var kind in MapLife.KindsOf(place.Assets).Where(IsOnlyForHome))
            {
                content.Fail(place.Assets.ToString(), $"{kind.AssetName} does nothing on {place.Id}: it only works at home");
            }
        }
    }

    private static bool IsOnlyForHome(EntityConfig kind) => kind.HasComponent<LockedZone.LockedZone>() || kind.HasComponent<IsOrderBoard>();
}
