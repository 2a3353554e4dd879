/*
 * Fills a tile from its Bundle and passes taps on to it. The template has set the fields before
 * Initialize runs, and those for parts it lacks are null, so each is used only if present.
 * Initialize leaves the tile invisible in Waiting until Show triggers its entrance. Prices are
 * written then and again when the store reports that it is ready.
 */
using Core.Items;
using Core.Purchasing.Runtime;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Motion;
using Engine.Text;
using Game.Merge.UI;

namespace Bank.View;

/// <summary>A tile of the shop. It is there but can't be seen until it is asked to appear.</summary>
public sealed partial class BundleView : ListViewComponent<Bundle>
{
    /// <summary>For how many things a tile has room.</summary>
    public const int MAX_PACKS = 2 * PacksInRow;

    /// <summary>
    /// Four trays of 59 units with three gaps of 9 are 263 wide, which fits a large tile of 295.
    /// </summary>
    private const int PacksInRow = 4;
    /// <summary>
    /// Stands in for a price that isn't known yet.
    /// </summary>
    private const string Unknown = "...";

    private Animator _animator = null!;
    private StateViewContainer _container = null!;
    private LocalizationModule? _title;
    private IconView? _icon;
    private ItemPackView? _newCount;
    private ListView[] _packs = [];
    private SellButton? _itemPrice;
    private SceneObject? _moneyButton;
    private Label? _moneyPrice;
    private StateViewContainer? _sale;
    private Label? _discount;
    private LocalizationModule? _moar;
    private IconView[] _hidden = [];

    [Inject]
    private PurchaseManager PurchaseManager { get; set; } = null!;

    [Inject]
    private ProductConfigRepository ProductConfig { get; set; } = null!;

    public override async Flow Initialize()
    {
        SceneObject.Name = Model.Title;
        _animator.Play(Waiting);
        _container.State = Model.Special ? Special : Normal;
        _title?.UpdateKey(Model.Title);
        _icon?.Icon = Model.Icon;
        // The shop's currency comes first, then whatever pack is first; null if the bundle gives
        // nothing.
        _newCount?.Setup(Model.Packs.FirstOrDefault(IsCurrency) ?? Model.Packs.FirstOrDefault());
        _sale?.State = FindBadges();
        _discount?.Text = $"+{Model.Discount}%";
        _moar?.UpdateParameters([Model.Discount]);
        ShowHidden();
        UpdatePrices();
        if (_packs is [var upper, var lower])
        {
            // Where one row isn't enough, both are about as long.
            var above = Model.Packs.Count > PacksInRow ? (Model.Packs.Count + 1) / 2 : 0;
            // Up to 4 packs go to the lower row alone. With 5, above is 6 / 2 = 3, so the rows
            // hold 3 and 2; with 8 they hold 4 and 4.
            upper.SceneObject.SetActive(above > 0);
            await upper.Spawn<IPack, BundleItem>([.. Model.Packs.Take(above)]);
            await lower.Spawn<IPack, BundleItem>([.. Model.Packs.Skip(above)]);
        }
    }

    /// <summary>Lets the tile appear.</summary>
    public void Show() => _animator.SetTrigger(Enable);

    private string FindBadges()
    {
        // Who gives no more can't say how much.
        var badges = Model.Sale & (Model.Discount > 0 ? ~BankSale.None : ~(BankSale.Sale | BankSale.Moar));
        // Moar hides all other badges. Otherwise the flag names are joined to a state name of
        // AddBadges: Best and Sale give "BestSale", or just "Best" when the discount is 0.
        return badges.HasFlag(BankSale.Moar) ? "Moar" : badges.ToString().Replace(", ", "");
    }

    private bool IsCurrency(IPack pack) => pack is ConsumablePack && pack.Reference.Equals(ProductConfig.Currency);

    private void ShowHidden()
    {
        if (Model is BundleMoar more)
        {
            for (var i = 0; i < _hidden.Length; i++)
            {
                // A place without a hidden bundle gets null, so an old icon doesn't stay.
                _hidden[i].Icon = more.Hidden.ElementAtOrDefault(i)?.Icon;
            }
        }
    }

    /// <summary>
    /// Runs from Initialize and again on the event, as a tile may be filled before the store knows
    /// its prices.
    /// </summary>
    [EventHandler(PurchaseEvent.INITIALIZED)]
    private void UpdatePrices()
    {
        _itemPrice?.Setup((Model as BundleConsumable)?.Price);
        _moneyButton?.SetActive(Model is BundleProduct);
        if (Model is BundleProduct { Product: var product })
        {
            _moneyPrice?.Text = (PurchaseManager.IsReachable ? PurchaseManager.GetPrice(product) : null) ?? Unknown;
        }
    }

    /// <summary>
    /// Looks up the action at the time of the tap, so it may be set after the tile was built.
    /// Without one the tap does nothing.
    /// </summary>
    private void OnClick() => Model.OnClick?.Invoke();
}
