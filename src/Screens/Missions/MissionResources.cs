using Engine.Scenes;
using Game.Controllers.Currencies;
using Game.Models.Currency;
using Game.Providers;
using Libs.OpenUI;
using R3;

namespace Game.UiViews;

/// <summary>The list of what a mission still needs. Goods that the player lacks lead to where they come from.</summary>
internal sealed class MissionResources(UiMissionResourcesView view, ICurrencyController currencyController,
    IResourceTargetProvider resourceTargetProvider, Action<Transform> flyTo)
{
    private bool _isAllClaimed;

    public void Reset()
    {
        _isAllClaimed = false;
        view.CollectionItemMissionResource.Clear();
        view.Object.Active = false;
    }

    public void Show(IReadOnlyList<CurrencyAmount> amounts)
    {
        if (!_isAllClaimed)
            view.ShowWithAnimation(true);
        foreach (var amount in amounts)
            Write(Find(amount.Id) ?? Add(amount), amount.Amount);
        if (_isAllClaimed || view.CollectionItemMissionResource.GetItems().Any(item => !item.UiCurrencyView.Wallet.IsClaim))
            return;
        _isAllClaimed = true;
        view.ShowWithAnimation(false);
    }

    public void Hide()
    {
        view.CollectionItemMissionResource.Clear();
        view.ShowWithAnimation(false);
    }

    private UiItemMissionResourceView? Find(string currencyId) => view.CollectionItemMissionResource.GetItems()
        .FirstOrDefault(item => item.UiCurrencyView.CurrencyId == currencyId);

    private UiItemMissionResourceView Add(CurrencyAmount amount)
    {
        var item = view.CollectionItemMissionResource.AddItem();
        item.UiCurrencyView.Wallet.SetCurrencyId(amount.Id);
        item.UiCurrencyView.Wallet.IsClaim = false;
        item.UiCurrencyView.Icon.Picture = amount.Currency?.Icon;
        item.Button.Clicked.Subscribe(_ =>
        {
            if (resourceTargetProvider.GetResourceTransformForCurrency(amount.Id) is { } target)
                flyTo(target);
        }).EndWith(item.Object);
        return item;
    }

    /// <summary>What was brought once stays brought, even if it is missing again later.</summary>
    private void Write(UiItemMissionResourceView item, long needed)
    {
        var amount = item.UiCurrencyView;
        if (amount.Wallet.IsClaim)
            return;
        amount.TextAmount.Value = needed.ToFormatNumber();
        var isShort = currencyController.GetAmount(amount.CurrencyId) < needed;
        amount.TextAmount.Color = isShort ? view.ColorNotEnough : view.ColorEnough;
        var canBeFound = isShort && resourceTargetProvider.GetResourceTransformForCurrency(amount.CurrencyId) is not null;
        item.SearchMark.Object.Active = item.Button.Interactable = canBeFound;
        amount.Wallet.IsClaim = needed <= 0;
    }
}
