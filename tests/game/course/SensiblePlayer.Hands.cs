using Core.UI.Components;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Components;
using Game.Tutorial;

/// <summary>Does what hands show. What to do in a workshop, only quests say.</summary>
internal sealed partial class SensiblePlayer
{
    private static AdvisorController Advisor => Get<AdvisorController>();

    private bool IsShownSomething =>
        Advisor.IsActive<TutorialUIMoveHandModel>() || Advisor.IsActive<TutorialUiHandModel>() || game.TryFind("CharacterBubble") is not null;

    private bool Obey()
    {
        if (Advisor.GetLifecycle<TutorialUIMoveHandModel>() is { HandMode: TutorialHandMode.FirstClick } taps)
        {
            Think("tap what the hand taps first");
            game.Tap(ToScreen(taps.Points[0]));
        }
        else if (Advisor.GetLifecycle<TutorialUIMoveHandModel>() is { } drag)
        {
            Think("drag as the hand does");
            game.Drag(ToScreen(drag.Points[0]), ToScreen(drag.Points[1]));
        }
        else if (game.TryFind("CharacterBubble/Arrow") is { } arrow)
        {
            Think("tap what somebody speaks of");
            game.Tap(game.PointOf(arrow));
        }
        else if (game.TryFind("CharacterBubble/Bubble") is { } bubble)
        {
            Think("read what somebody says");
            game.Tap(game.PointOf(bubble));
        }
        else if (Advisor.GetLifecycle<TutorialUiHandModel>() is { } tap
            && AnchorManager.TryGetAnchor(tap.Anchor, out IAnchorTransform? anchor))
        {
            Think("tap what the hand shows, " + tap.Anchor);
            game.Tap(ToScreen(anchor.GetCenter()));
        }
        else if (Get<TutorialLockManager>().IsLocked(TutorialLockFlags.Merge) && game.TryFind("Board/Tap hint") is { } finger)
        {
            Think("tap what the finger taps on the board");
            game.Tap(game.PointOf(finger));
        }
        else if (Advisor.GetLifecycle<TutorialHandEntityModel>() is { Key: IEntity thing }
            && !Get<Game.Merge.IMergeContext>().IsBoardOpen
            && !thing.EntityConfig.HasComponent<CraftStation>())
        {
            Use([thing]);
        }
        else if (Advisor.GetLifecycle<MapArrowModel>() is { Hard: true, Key: IEntity house } && !Get<Game.Merge.IMergeContext>().IsBoardOpen)
        {
            Think("tap what the arrow shows, " + house.EntityConfig.AssetName);
            TapThing(house);
        }
        else
        {
            return false;
        }

        return true;
    }
}
