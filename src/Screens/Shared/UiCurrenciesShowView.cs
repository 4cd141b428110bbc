using Game.Goods;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>What the player can pay with in a window.</summary>
public sealed class UiCurrenciesShowView : UiView
{
    /// <summary>Units of the canvas, so that the number in the purse can be read meanwhile.</summary>
    private const float BelowPurse = 60;

    private readonly Dictionary<string, UiResourceItemView> _items = [];

    [Inject]
    private readonly ICurrencyController _currencyController = null!;

    /// <summary>Missing where screens are only shown.</summary>
    [Inject]
    private readonly UiFxViewPresenter? _fx = null;

    /// <summary>Their ids, from left to right.</summary>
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
                Write(item);
        }).EndWith(Object);
        _currencyController.OnCurrencySpend.Subscribe(ShowSpent).EndWith(Object);
    }

    /// <summary>Nothing is written while the strip is hidden.</summary>
    public void UpdateShowCurrencies()
    {
        foreach (var item in CollectionResourceItem.GetItems())
            Write(item);
    }

    protected override void OnEnabled()
    {
        if (_items.Count == 0)
            InitShowCurrencies();
        UpdateShowCurrencies();
    }

    /// <summary>It falls out of the purse. Of windows over each other the foremost shows it.</summary>
    private void ShowSpent(CurrencyAmount spent)
    {
        if (Object.IsActiveInHierarchy && _items.TryGetValue(spent.Id, out var item)
            && Loop.Stage.FindAll<UiCurrenciesShowView>()[^1] == this)
        {
            _fx?.ShowSpendingAnimation(spent.Amount, spent.Currency?.Icon,
                item.ImageIcon.Rect.TransformPoint(new Vector3(0, -BelowPurse, 0)));
        }
    }

    private void Write(UiResourceItemView item)
    {
        var amount = _currencyController.GetAmount(item.CurrencyId);
        item.TextAmount.Value = amount.ToFormatNumber();
        item.ShowMoney(amount);
    }
}
