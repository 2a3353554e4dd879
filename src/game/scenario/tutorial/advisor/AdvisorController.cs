namespace Game.Expedition.Advisor;

/// <summary>Points at things for the player, at one thing for each owner. Until there are tutorials, nobody sees it.</summary>
public sealed class AdvisorController
{
    private readonly Dictionary<object, TutorialUiHandModel> _markers = [];

    public void ShowMarker(TutorialUiHandModel marker) => _markers[marker.Key] = marker;

    public void HideMarker(TutorialUiHandModel? marker)
    {
        if (marker is not null)
        {
            _markers.Remove(marker.Key);
        }
    }
}
