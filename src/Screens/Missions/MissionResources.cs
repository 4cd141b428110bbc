using Game.Goods;
using Game.Guide;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>The list of what a mission still needs. Goods that the player lacks lead to where they come from.</summary>
/// <param name="showSource">Shows where a good comes from.</param>
/// <param name="isFirst">What was brought before the level opened isn't celebrated.</param>
internal sealed class MissionResources(UiMissionResourcesView view, ICurrencyController currencyController,
    IResourceTargetProvider resourceTargetProvider, Action<string> showSource, Func<bool> isFirst)
{
    /// <summary>The list stays until the last mark has been seen.</summary>
    private const double ClaimSeconds = 0.9;

    private bool _isAllClaimed;
    private TimedCall? _hide;

    public void Reset()
    {
        _hide?.Kill();
        _isAllClaimed = false;
        view.CollectionItemMissionResource.Clear();
        view.Object.Active = false;
    }

    public void Show(IReadOnlyList<CurrencyAmount> amounts)
    {
        if (!_isAllClaimed)
            view.ShowWithAnimation(true);
        foreach (var amount in amounts)
        {
            var known = Find(amount.Id);
            var item = known ?? Add(amount);
            Write(item, amount.Amount);
            if (known is null)
                ShowShortage(item);
        }

        if (_isAllClaimed || view.CollectionItemMissionResource.GetItems().Any(item => !item.UiCurrencyView.Wallet.IsClaim))
            return;
        _isAllClaimed = true;
        _hide = view.Loop.Timers.AfterUnscaled(ClaimSeconds, () => view.ShowWithAnimation(false)).EndWith(view);
    }

    public void Hide()
    {
        _hide?.Kill();
        _isAllClaimed = false;
        view.CollectionItemMissionResource.Clear();
        view.ShowWithAnimation(false);
    }

    /// <summary>The mission is done: what is still open costs nothing any more.</summary>
    public void End()
    {
        if (!_isAllClaimed)
            Hide();
    }

    /// <summary>
    /// What he holds is always told as it is. But whether he lacks something is settled when all that he pays has arrived:
    /// until then it is neither his nor paid.
    /// </summary>
    public void NoteChange(string currencyId)
    {
        if (Find(currencyId) is not { } item)
            return;
        if (!IsShort(item))
            ShowShortage(item);
        else if (item.TextHeld is { Value.Length: > 0 } held)
            held.Value = WriteHeld(currencyId);
    }

    /// <summary>The player's purse is at rest.</summary>
    public void NoteAll()
    {
        foreach (var item in view.CollectionItemMissionResource.GetItems())
            ShowShortage(item);
    }

    private UiItemMissionResourceView? Find(string currencyId) => view.CollectionItemMissionResource.GetItems()
        .FirstOrDefault(item => item.UiCurrencyView.CurrencyId == currencyId);

    private UiItemMissionResourceView Add(CurrencyAmount amount)
    {
        var item = view.CollectionItemMissionResource.AddItem();
        item.UiCurrencyView.Wallet.SetCurrencyId(amount.Id);
        item.UiCurrencyView.Wallet.IsClaim = item.ClaimMark.Object.Active = false;
        item.UiCurrencyView.Icon.Picture = amount.Currency?.Icon;
        item.TextHeld?.Object.Active = amount.Currency is { IsImportant: false };
        item.Button.Clicked.Subscribe(_ => showSource(amount.Id)).EndWith(item.Object);
        return item;
    }

    /// <summary>What was brought once stays brought, even if it is missing again later.</summary>
    private void Write(UiItemMissionResourceView item, long needed)
    {
        var amount = item.UiCurrencyView;
        if (amount.Wallet.IsClaim)
            return;
        amount.TextAmount.Value = needed.ToFormatNumber();
        amount.Wallet.SetMaxProgress(needed);
        NoteChange(amount.CurrencyId);
        if (needed > 0)
            return;
        amount.Wallet.IsClaim = item.ClaimMark.Object.Active = true;
        item.ClaimMark.Play(isFirst() ? "doned" : "done");
    }

    private void ShowShortage(UiItemMissionResourceView item)
    {
        var (amount, isShort) = (item.UiCurrencyView, IsShort(item));
        amount.TextAmount.Color = isShort ? view.ColorNotEnough : view.ColorEnough;
        item.TextHeld?.Value = isShort ? WriteHeld(amount.CurrencyId) : "";
        var canBeFound = isShort && resourceTargetProvider.GetResourceTransformForCurrency(amount.CurrencyId) is not null;
        item.SearchMark.Object.Active = item.Button.Interactable = canBeFound;
    }

    private string WriteHeld(string currencyId) => $"{currencyController.GetAmount(currencyId).ToFormatNumber()}/";

    private bool IsShort(UiItemMissionResourceView item) =>
        currencyController.GetAmount(item.UiCurrencyView.CurrencyId) < item.UiCurrencyView.Wallet.MaxProgress;
}
