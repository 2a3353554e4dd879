using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Game.Buildings;
using Game.Expedition.Advisor;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class PointToUiMoveScenarioStepData : ScenarioStepData<PointToUiMoveScenarioStep>, IAnchorStepData
{
    [Needed]
    private readonly List<string> _anchors = [];
    private readonly List<string> _analyticsKeys = [];

    public TutorialHandMode Mode { get; init; }

    public float Rotation { get; init; }

    /// <summary>The hand's way.</summary>
    public IEnumerable<string> Anchors => _anchors;

    /// <summary>What is reported when the item of the anchor at the same place has been given.</summary>
    public IReadOnlyList<string> AnalyticsKeys => _analyticsKeys;

    public override bool EndsByItself => false;
}

/// <summary>Asks the hands on show to look anew where their points are.</summary>
public sealed class PointToUiMoveEvent(string type) : Event(type)
{
    public const string CLICK = "PointToUiMoveEvent.CLICK";
}

/// <summary>A hand that goes from one element of the canvas to the next.</summary>
public sealed class PointToUiMoveScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : PointingScenarioStep<PointToUiMoveScenarioStepData>(data, parameters)
{
    private TutorialUIMoveHandModel? _handModel;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    protected override void OnExecute()
    {
        var points = FindPoints();
        if (points.Count == 0)
        {
            throw new InvalidDataException("[PointToUiMove] : Can't find anchors");
        }

        _handModel = new TutorialUIMoveHandModel(this, hard: true, Data.Rotation, points).SetHandMode(Data.Mode);
        Show(_handModel);
    }

    [EventHandler(PointToUiMoveEvent.CLICK)]
    private void UpdatePoints() => _handModel?.UpdatePoints(FindPoints());

    [EventHandler(UpgradeBuildingItemUsedEvent.ITEM_READY)]
    private void OnItemReady(ItemReference item)
    {
        var index = Data.Anchors.ToList().FindIndex(anchor => anchor.StartsWith(item.Guid, StringComparison.Ordinal));
        TutorialTracker.Track(Data.AnalyticsKeys.ElementAtOrDefault(index));
        UpdatePoints();
    }

    private PlacesOf FindPoints() =>
        new([.. Data.Anchors.Select(AnchorManager.GetAnchor).OfType<IAnchorTransform>().Select(anchor => anchor.GetTransform())]);
}
