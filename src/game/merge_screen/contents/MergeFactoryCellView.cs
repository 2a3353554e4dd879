/*
 * Shows the state of a factory, which is worked out afresh from the model and the recipe.
 * UpdateContent finds the recipe and then calls ShowState, which sets the look, icon and count.
 * While the state is Crafting, Update moves the bar in each frame and notices the end of the work.
 * A tap bounces first and shows the state afterwards.
 */
using Core.Audio;
using Core.Common;
using Core.Common.Animations;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Motion;
using Engine.Text;
using Game.Audio;
using Game.Merge.Configs;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>A factory: how full it is, how far its work is, and whether the product can be taken.</summary>
public sealed partial class MergeFactoryCellView : MergeCellContentView<MergeFactoryContentModel>, IUpdate
{
    private const string FullIcon = "Full";
    private const string ColdIcon = "Cold";

    private MergeFactoryRecipe? _recipe;
    /// <summary>
    /// Set by ShowState alone; true also means that there is a recipe, which ShowTime relies on.
    /// </summary>
    private bool _crafting;
    [Awaits(CellParts.BounceEnded)]
    private AnimatorAsyncProxy _animatorProxy = null!;
    private ItemView _icon = null!;
    private ProgressDisplay _fillProgress = null!;
    private ProgressDisplay _craftProgress = null!;
    private Label _count = null!;
    private StateViewContainer _states = null!;

    /// <summary>What it does; the names are those of its looks.</summary>
    public enum StateType
    {
        Empty = 0,
        Idle = 1,
        Crafting = 2,
        Finished = 3,

        /// <summary>There is no recipe for it.</summary>
        Undefined = 4,
    }

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    public override void UpdateContent()
    {
        _icon.Item = Model?.Reference;
        var config = Model is null ? null : Context.Config.MergeBoard.GetFactory(Model.Reference);
        // Falls back on the first recipe when the factory's own is not found. It stays null
        // without a config or without recipes.
        _recipe = config?.GetRecipe(Model!.Factory.Recipe) ?? config?.Recipes.FirstOrDefault();
        ShowState();
    }

    public override void Tap() => Answer().SafeForget();

    void IUpdate.Update()
    {
        if (!_crafting || Model is null)
        {
            return;
        }

        ShowTime(Model.Factory.EndTime);
        // ShowState clears _crafting here, so the sound is played once for each end of work.
        if (!Model.Factory.IsCrafting)
        {
            ShowState();
            AudioManager?.PlaySound(SoundConfig.FactoryWorkEnd);
        }
    }

    protected override void OnModelChange() => UpdateContent();

    private async Flow Answer()
    {
        // The state may change during the bounce, so it is read again only after the wait.
        await _animatorProxy.SetTrigger(CellParts.BounceTrigger, CellParts.BounceEnded, CancellationToken);
        ShowState();
    }

    private void ShowState()
    {
        var state = FindState();
        _crafting = state == StateType.Crafting;
        _states.State = state.ToString();
        _icon.StateId = state switch
        {
            StateType.Finished => FullIcon,
            StateType.Crafting => null,
            _ => ColdIcon,
        };
        _count.Text = state == StateType.Finished ? "1" : "";
        if (state == StateType.Idle)
        {
            // Idle is returned only with a model and a recipe, so both are there. With 3
            // ingredients in, and a recipe that asks for 2 and 2, this gives 3 / 4 = 0.75; the
            // cast keeps the fraction.
            _fillProgress.Progress = (float)Model!.Factory.Ingredients.Count / _recipe!.Ingredients.Sum(pack => pack.Amount);
        }
    }

    /// <summary>
    /// The order counts: a finished product is shown even without a recipe, but the states below
    /// need one, since their bars divide by its amounts or its duration.
    /// </summary>
    private StateType FindState() => Model?.Factory switch
    {
        null => StateType.Undefined,
        { IsFinished: true } => StateType.Finished,
        _ when _recipe is null => StateType.Undefined,
        { IsCrafting: true } => StateType.Crafting,
        { IsEmpty: true } => StateType.Empty,
        _ => StateType.Idle,
    };

    private void ShowTime(long endTime)
    {
        // The end time is in seconds and the clock in milliseconds. Once the end has passed, 0 is
        // left and the bar stays full.
        var left = Math.Max(0, (endTime * TimeMachine.SECOND_IN_MS) - TimeMachine.NowUnixMilliseconds());
        // With 15 of 60 seconds left the bar stands at 1 - 0.25 = 0.75. At least 1 in the divisor
        // keeps a duration of zero from dividing by zero.
        _craftProgress.Progress = 1 - ((float)left / Math.Max(1, _recipe!.Duration * TimeMachine.SECOND_IN_MS));
    }
}
