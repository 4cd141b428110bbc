using Game.Goods;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>The currencies that the player can spend in a window.</summary>
public sealed class UiCurrenciesShowView : UiView
{
    /// <summary>
    /// Distance below the icon at which a spent amount appears, in canvas units. The number above stays readable.
    /// </summary>
    private const float SpentOffsetY = 60;

    private readonly Dictionary<string, UiResourceItemView> _items = [];

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    /// <summary>Null where screens are displayed without a game.</summary>
    [Inject]
    private readonly UiFxViewPresenter? _fx = null;

    /// <summary>Ids of the currencies, from left to right.</summary>
    public IReadOnlyList<string> CurrenciesShown { get; init; } = [];

    public UiCollection<UiResourceItemView> CollectionResourceItem { get; set; } = null!;

    public void InitShowCurrencies()
    {
        CollectionResourceItem.Clear();
        _items.Clear();
        foreach (var currency in CurrenciesShown.Select(id => _currencyController.CurrencyData[id]))
        {
            var item = CollectionResourceItem.AddItem();
            item.ImageIcon.Picture = currency.Icon;
            item.CurrencyId = currency.Id;
            _items.Add(currency.Id, item);
        }

        _currencyController.OnCurrencyChange.Subscribe(id =>
        {
            if (IsShow() && _items.TryGetValue(id, out var item))
                UpdateAmount(item);
        }).EndWith(Object);
        _currencyController.OnCurrencySpend.Subscribe(ShowSpent).EndWith(Object);
    }

    /// <summary>Updates all amounts, since they aren't updated while the view is hidden.</summary>
    public void UpdateShowCurrencies()
    {
        foreach (var item in CollectionResourceItem.GetItems())
            UpdateAmount(item);
    }

    protected override void OnEnabled()
    {
        if (_items.Count == 0)
            InitShowCurrencies();
        UpdateShowCurrencies();
    }

    /// <summary>Animates a spent amount below its icon. If several windows are open, only the one in front does so.</summary>
    private void ShowSpent(CurrencyAmount spent)
    {
        if (Object.IsActiveInHierarchy && _items.TryGetValue(spent.Id, out var item)
            && Loop.Stage.FindAll<UiCurrenciesShowView>()[^1] == this)
        {
            _fx?.ShowSpendingAnimation(spent.Amount, spent.Currency?.Icon,
                item.ImageIcon.Rect.TransformPoint(new Vector3(0, -SpentOffsetY, 0)));
        }
    }

    private void UpdateAmount(UiResourceItemView item)
    {
        var amount = _currencyController.GetAmount(item.CurrencyId);
        item.TextAmount.Value = amount.ToFormatNumber();
        item.ShowMoney(amount);
    }
}
