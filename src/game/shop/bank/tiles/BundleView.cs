using Core.Items;
using Core.Purchasing.Runtime;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;

namespace Bank.View;

/// <summary>A tile of the shop. It is there but can't be seen until it is asked to appear.</summary>
public sealed partial class BundleView : ListViewComponent<Bundle>
{
    private const string Unknown = "...";

    private Animator _animator = null!;
    private StateViewContainer _container = null!;
    private LocalizationModule? _title;
    private Image? _icon;
    private Label? _newCount;
    private ListView? _packs;
    private Label? _price;
    private StateViewContainer? _sale;
    private Label? _discount;
    private Image[] _hidden = [];

    [Inject]
    private PurchaseManager PurchaseManager { get; set; } = null!;

    public override async Flow Initialize()
    {
        SceneObject.Name = Model.Title;
        _animator.Play(Waiting);
        _container.State = Model.Special ? Special : Normal;
        _title?.UpdateKey(Model.Title);
        _icon?.Picture = Model.Icon;
        _newCount?.Text = $"{(Model.Packs.FirstOrDefault() as ConsumablePack)?.Amount}";
        _sale?.State = FindBadges();
        _discount?.Text = $"+{Model.Discount}%";
        ShowHidden();
        UpdatePrices();
        if (_packs is not null)
        {
            await _packs.Spawn<ConsumablePack, BundleItem>([.. Model.Packs.OfType<ConsumablePack>()]);
        }
    }

    /// <summary>Lets the tile appear.</summary>
    public void Show() => _animator.SetTrigger(Enable);

    private string FindBadges()
    {
        var badges = Model.Sale & (Model.Discount > 0 ? ~BankSale.None : ~BankSale.Sale);
        return badges.ToString().Replace(", ", "");
    }

    private void ShowHidden()
    {
        if (Model is BundleMoar more)
        {
            for (var i = 0; i < _hidden.Length; i++)
            {
                _hidden[i].Picture = more.Hidden.ElementAtOrDefault(i)?.Icon;
            }
        }
    }

    [EventHandler(PurchaseEvent.INITIALIZED)]
    private void UpdatePrices() => _price?.Text = Model switch
    {
        BundleProduct product => (PurchaseManager.IsReachable ? PurchaseManager.GetPrice(product.Product) : null) ?? Unknown,
        BundleConsumable consumable => $"{consumable.Price.Amount}",
        _ => "",
    };

    private void OnClick() => Model.OnClick?.Invoke();
}
