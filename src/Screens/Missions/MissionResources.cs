using Game.Guide;
using Game.Tables;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>The list of currencies that a mission still needs. A click on a missing one shows where to get it.</summary>
/// <param name="getOwned">Returns the amount of a currency that the player has, including what the hero carries.</param>
/// <param name="showSource">Shows where to get a currency.</param>
/// <param name="isFirstMission">
/// Returns whether no mission was shown yet in this level. Currencies that were delivered before are then marked without an
/// animation.
/// </param>
internal sealed class MissionResources(
    UiMissionResourcesView view,
    Func<string, long> getOwned,
    IResourceTargetProvider resourceTargetProvider,
    Action<CurrencyAmount> showSource,
    Func<bool> isFirstMission)
{
    /// <summary>Seconds for which the completed list stays visible, so that the last animation can finish.</summary>
    private const double CompletedSeconds = 0.9;

    private bool _isAllClaimed;
    private TimedCall? _hideTimer;

    public void Reset()
    {
        _hideTimer?.Kill();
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
            var existingItem = FindItem(amount.Id);
            var item = existingItem ?? AddItem(amount);
            SetRequired(item, amount.Amount);
            if (existingItem is null)
                UpdateMissing(item);
        }

        if (_isAllClaimed || view.CollectionItemMissionResource.GetItems().Any(item => !item.UiCurrencyView.Wallet.IsClaim))
            return;

        _isAllClaimed = true;
        _hideTimer = view.Loop.Timers.AfterUnscaled(CompletedSeconds, () => view.ShowWithAnimation(false)).EndWith(view);
    }

    public void Hide()
    {
        _hideTimer?.Kill();
        _isAllClaimed = false;
        view.CollectionItemMissionResource.Clear();
        view.ShowWithAnimation(false);
    }

    /// <summary>Called when the mission is complete. Hides the list, unless it is already about to disappear.</summary>
    public void End()
    {
        if (!_isAllClaimed)
            Hide();
    }

    /// <summary>
    /// Updates the entry of a currency that has changed. An entry doesn't become insufficient here but in
    /// <see cref="UpdateAll"/>, when the payment is complete: until then, the amount has left the player and hasn't arrived
    /// yet.
    /// </summary>
    public void UpdateCurrency(string currencyId)
    {
        if (FindItem(currencyId) is not { } item)
            return;

        if (!IsMissing(item))
            UpdateMissing(item);
        else if (item.TextHeld is { Value.Length: > 0 } textHeld)
            textHeld.Value = FormatHeld(currencyId);
    }

    /// <summary>Called when no currency has changed for a second, so that no payment is in progress.</summary>
    public void UpdateAll()
    {
        foreach (var item in view.CollectionItemMissionResource.GetItems())
            UpdateMissing(item);
    }

    private UiItemMissionResourceView? FindItem(string currencyId) => view.CollectionItemMissionResource.GetItems()
        .FirstOrDefault(item => item.UiCurrencyView.CurrencyId == currencyId);

    private UiItemMissionResourceView AddItem(CurrencyAmount amount)
    {
        var item = view.CollectionItemMissionResource.AddItem();
        var wallet = item.UiCurrencyView.Wallet;
        wallet.SetCurrencyId(amount.Id);
        item.ClaimMark.Object.Active = false;
        wallet.IsClaim = false;

        item.UiCurrencyView.Icon.Picture = amount.Currency?.Icon;
        item.TextHeld?.Object.Active = amount.Currency is { IsImportant: false };
        item.Button.Clicked.Subscribe(_ => showSource(new(amount.Currency, item.UiCurrencyView.Wallet.MaxProgress)))
            .EndWith(item.Object);
        return item;
    }

    /// <summary>
    /// Updates the required amount. A currency that was delivered stays marked, even if it is needed again later.
    /// </summary>
    private void SetRequired(UiItemMissionResourceView item, long requiredAmount)
    {
        var currencyView = item.UiCurrencyView;
        if (currencyView.Wallet.IsClaim)
            return;

        currencyView.TextAmount.Value = requiredAmount.ToFormatNumber();
        currencyView.Wallet.SetMaxProgress(requiredAmount);
        UpdateCurrency(currencyView.CurrencyId);
        if (requiredAmount > 0)
            return;

        item.ClaimMark.Object.Active = true;
        currencyView.Wallet.IsClaim = true;

        // The clip "doned" shows the mark immediately.
        item.ClaimMark.Play(isFirstMission() ? "doned" : "done");
    }

    private void UpdateMissing(UiItemMissionResourceView item)
    {
        var currencyView = item.UiCurrencyView;
        var isMissing = IsMissing(item);
        currencyView.TextAmount.Color = isMissing ? view.ColorNotEnough : view.ColorEnough;
        item.TextHeld?.Value = isMissing ? FormatHeld(currencyView.CurrencyId) : "";

        var canShowSource = isMissing
            && resourceTargetProvider.GetResourceTransformForCurrency(currencyView.CurrencyId) is not null;
        item.Button.Interactable = canShowSource;
        item.SearchMark.Object.Active = canShowSource;
    }

    private string FormatHeld(string currencyId) => $"{getOwned(currencyId).ToFormatNumber()}/";

    private bool IsMissing(UiItemMissionResourceView item) =>
        getOwned(item.UiCurrencyView.CurrencyId) < item.UiCurrencyView.Wallet.MaxProgress;
}
