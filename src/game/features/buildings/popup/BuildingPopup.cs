/*
 * Fills the building window from three sources: the blueprint of the entity, the building's record
 * in the profile and the process that stands for its rest. ShowInitiation sets the heading, then
 * the grade, price, rewards and timer if there are grades. While the window is open, Update renews
 * the price, and the end of the rest closes it. The buttons open the speedup popup and a tooltip
 * with the rewards of the next level. The _hidden flag ties this together, as it gates both Update
 * and the listener.
 */
using Core.Common;
using Core.Items;
using Core.Localization;
using Core.PlayerProfile;
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.Tooltips;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction;
using Game.Expedition.UI;
using Game.Meta.Buildings;
using Game.Processes.Speedup;
using Game.Processes.Speedup.UI;
using Game.UI;

namespace Game.Meta.UI.BuildingPopup;

public sealed class BuildingPopupModel(IEntity entity) : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/Meta/UI/Buildings/BuildingPopup/BuildingPopup";

    public IEntity Entity { get; } = entity;
}

/// <summary>Shows how far a building has grown, what it gives, and when it gives again.</summary>
public sealed partial class BuildingPopup : Window<BuildingPopupModel>, IEventListener, IUpdate
{
    private Timer _timer = null!;
    private ListView _rewards = null!;
    private LocalizationModule _title = null!;
    private LocalizationModule _rewardTitle = null!;
    private ProgressControl _progress = null!;
    private SceneObject _refreshButton = null!;
    private Label _refreshPrice = null!;
    private Ui _sourceIconContainer;
    private Image _buildingIcon = null!;
    private SceneObject? _sourceIcon;
    private TooltipModel? _activeTooltip;
    /// <summary>
    /// True until ShowInitiation, because Update reads the blueprint through Model, which has to be
    /// there first.
    /// </summary>
    private bool _hidden = true;

    public bool IsListenerActive => !_hidden;

    public bool IsListenerKilled => IsDestroyed;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private TooltipController TooltipController { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private BuildingProcessManager BuildingProcessManager { get; set; } = null!;

    [Inject]
    private BuildingRewardManager BuildingRewardManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private ILocalizationManager LocalizationManager { get; set; } = null!;

    private Expedition.Blueprints.EntityConfig Blueprint => Model.Entity.EntityConfig;

    private string BuildingType => Blueprint.GetComponent<IsBuilding>().Type;

    private int Level => ProfileManager.Get<BuildingsProfile>().GetBuilding(BuildingType).Level;

    /// <summary>
    /// A blueprint without a price costs 1, the same as the component's own default.
    /// </summary>
    private int BaseCost => Blueprint.TryGetComponent<BuildingCooldownResetPrice>(out var price) ? price.Cost : 1;

    void IUpdate.Update()
    {
        if (!_hidden)
        {
            UpdatePrice();
        }
    }

    protected override async Flow ShowInitiation()
    {
        _hidden = false;
        await base.ShowInitiation();
        await ShowDescription();
        // The check for an empty list is needed as well, since ShowGrade reads the last grade by
        // index.
        if (Blueprint.TryGetComponent<BuildingGrades>(out var grades) && grades.Items.Count > 0)
        {
            ShowGrade(grades.Items);
            UpdatePrice();
            await _rewards.Spawn<IPack, ItemControl>(BuildingRewardManager.GetCurrentLevelRewards(Model.Entity));
            ShowTimer();
        }
    }

    protected override async Flow HideInitiation()
    {
        // Set before anything else, so that Update and the event handlers stop while the window is
        // still closing.
        _hidden = true;
        // The tooltip is shown by its own controller, so it is destroyed here along with the
        // window.
        _activeTooltip?.Destroy();
        _activeTooltip = null;
        await base.HideInitiation();
    }

    private async Flow ShowDescription()
    {
        var header = "building.popup.rewards";
        if (Blueprint.TryGetComponent<BuildingUpgradePopupDescription>(out var description))
        {
            // The window may be shown more than once; without this, the icon of an earlier showing
            // would stay in the container beside the new one.
            _sourceIcon?.Destroy();
            _sourceIcon = description.SourceIconView is { } view
                ? await AssetStore.Current.Instantiate(view.Guid, _sourceIconContainer.Element.Transform)
                : null;
            // An empty key counts as none, and the usual heading stays.
            header = description.RewardHeaderKey is { Length: > 0 } own ? own : header;
        }

        _rewardTitle.UpdateKey(header);
    }

    /// <summary>
    /// Needs at least one grade. With grades of 10, 20 and 30 points, level 1 and 5 points give
    /// "5/20" and the picture of the first grade. At level 3 the last grade is used and the bar is
    /// full with "30/30".
    /// </summary>
    private void ShowGrade(IReadOnlyList<GradeInfo> grades)
    {
        var record = ProfileManager.Get<BuildingsProfile>().GetBuilding(BuildingType);
        var isAtEnd = IsAtEnd(grades.Count);
        var required = (isAtEnd ? grades[^1] : grades[record.Level]).RequiredPoints;
        _progress.UpdateProgress(isAtEnd ? required : record.Points, required);
        // The picture is that of the grade last completed; at level 0 there is none yet, so
        // Math.Max falls back to the first.
        _buildingIcon.Picture = grades[Math.Max(0, record.Level - 1)].Icon;
        if (Blueprint.TryGetComponent<LocalizationKey>(out var name))
        {
            _title.UpdateParameters([LocalizationManager.Localize(name.Key), isAtEnd ? grades.Count : record.Level]);
        }
    }

    /// <summary>
    /// LastGrade ends the growth whatever the record says. Testing this before grades[record.Level]
    /// also keeps that index within the list.
    /// </summary>
    private bool IsAtEnd(int grades) => Level >= grades || Blueprint.HasComponent<LastGrade>();

    private void ShowTimer()
    {
        var isResting = BuildingProcessManager.TryGetProcessItem(BuildingType, out var process);
        _timer.SceneObject.SetActive(isResting);
        if (isResting)
        {
            // The flag from TryGetProcessItem guards this line, so process isn't null here.
            _timer.Countdown(process!.Remaining, Time.WidgetFormat);
        }
    }

    /// <summary>
    /// Runs on each Update, because the cost is reckoned from the time that remains. A building
    /// without Cooldown has no refresh button.
    /// </summary>
    private void UpdatePrice()
    {
        var canRest = Blueprint.HasComponent<Cooldown>();
        _refreshButton.SetActive(canRest);
        if (canRest && BuildingProcessManager.TryGetProcessItem(BuildingType, out var process))
        {
            _refreshPrice.Text = $"{SpeedupCalculator.CalculateCost(BaseCost, process.Remaining)}";
        }
    }

    private void OnRefreshClick() => Refresh().SafeForget();

    private async Flow Refresh()
    {
        // The process is looked up anew at the click, as the rest may have ended since the price
        // was drawn.
        if (UITutorialLocker.Check() || !BuildingProcessManager.TryGetProcessItem(BuildingType, out var process))
        {
            return;
        }

        var popup = new AccelerationPopupModel(process, BaseCost, Blueprint.GetComponent<Cooldown>().Duration);
        WindowManager.Show(popup);
        // Waits for the player's choice in the popup. The bank result closes this window too;
        // after a speedup, the removal of the process does so through OnProcessRemoved.
        if (await popup.Result.Flow == AccelerationResult.Bank)
        {
            await Hide();
        }
    }

    private void OnInfoClick()
    {
        // A tooltip that hasn't finished hiding blocks a second one, and without grades there is
        // no next level to show.
        if (_activeTooltip is { HideCompletion.IsCompleted: false } || !Blueprint.TryGetComponent<BuildingGrades>(out var grades))
        {
            return;
        }

        var header = Blueprint.TryGetComponent<BuildingUpgradePopupDescription>(out var description) && description.TooltipHeaderKey.Length > 0
            ? description.TooltipHeaderKey
            : "building.popup.next";
        _activeTooltip = TooltipModel.CreatePackTooltip(
            ((IAnchorTransform)AnchorManager.GetAnchor("info_button")!).GetTransform(),
            new LocalizationText(header, IsAtEnd(grades.Items.Count) ? Level : Level + 1),
            BuildingRewardManager.GetNextLevelRewards(Model.Entity),
            TooltipPosition.Above);
        TooltipController.Show(_activeTooltip);
    }

    [EventHandler(BuildingProcessEvent.REMOVE)]
    private void OnProcessRemoved(Building building)
    {
        // Removals are reported for all buildings, so the instance ids are compared.
        if (building.InstanceId == Model?.Entity.InstanceId)
        {
            Hide().SafeForget();
        }
    }
}
