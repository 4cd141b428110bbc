using Game.App;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiPlayerResourcesViewPresenter"/>
public sealed class UiPlayerResourcesViewPresenter(
    ICurrencyController currencyController,
    ISceneController sceneController,
    GameData gameData,
    Lazy<IFeatureUnlockController> featureUnlockController,
    Lazy<IUiCharacterUpgradeViewPresenter> characterUpgradeWindow,
    Lazy<ICharactersController> charactersController)
    : UiPresenter<UiPlayerResourcesView>, IUiPlayerResourcesViewPresenter
{
    /// <summary>The listed currencies by id, each with the view that shows it, or null if it has no place.</summary>
    private readonly Dictionary<string, UiResourceItemView?> _resourceItemViews = [];

    /// <summary>
    /// Ids of the regular currencies that the player has ever had. The one that has changed last is at the end.
    /// </summary>
    private readonly List<string> _recentIds = [];

    private readonly Subject<string> _onHasSetValueNotZero = new();
    private Tween? _countTween;
    private Tween? _punchTween;

    public Observable<string> OnHasSetValueNotZero => _onHasSetValueNotZero;

    public RectTransform CollectPointRect => _view.CollectPoint;

    private UiCollection<UiResourceItemView> RegularItems => _view.CollectionResourceItems;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = !sceneController.IsTravelLevel;
        if (sceneController.IsTravelLevel)
            return;

        _view.Object.SetFirstSibling();
        currencyController.OnCurrencyInitComplete.Take(1).Subscribe(_ => CurrencyInitComplete()).AddTo(Disposables);
        currencyController.OnCurrencyChange.Subscribe(OnResourcesChange).AddTo(Disposables);
        _localization.OnChangeLanguage.Subscribe(_ =>
        {
            foreach (var item in _resourceItemViews.Values.OfType<UiResourceItemView>())
                UpdateDescription(item);
        }).AddTo(Disposables);
        On(_view.ButtonOthers, () =>
        {
            if (featureUnlockController.Value.IsFeatureActive(EFeatureUnlockType.Inventory))
                characterUpgradeWindow.Value.Open(EFeatureUnlockType.Inventory);
        });

        // There is no event when the goods on the hero's back change.
        Every(0.25, Refresh);
    }

    public void ShowPanel() => _view.Show(true);

    public void HidePanel() => _view.Hide();

    public IReadOnlyDictionary<string, UiResourceItemView?> GetResourceItems() => _resourceItemViews;

    private static bool IsListed(CurrencyData currency) =>
        currency is { HasXp: false, ShouldPlayerStack: false, ShouldHideInUI: false };

    private void CurrencyInitComplete()
    {
        var currencies = currencyController.Currencies.Keys.Select(gameData.GetCurrencyData).OfType<CurrencyData>();
        foreach (var currency in currencies.Where(IsListed).OrderBy(static currency => currency.SortOrder))
        {
            _resourceItemViews[currency.Id] = null;
            if (currency.IsImportant)
                ItemSetCurrencyData(_view.CollectionImportantResourceItems.AddItem(), currency);
        }

        // After loading, the places are filled with the currencies of which the player has most.
        var idsWithoutPlace = _resourceItemViews.Where(static entry => entry.Value is null).Select(static entry => entry.Key);
        foreach (var id in idsWithoutPlace.OrderBy(currencyController.GetAmount).ToArray())
            NoteChange(id);
        Refresh();
    }

    private void OnResourcesChange(string id)
    {
        if (!_resourceItemViews.TryGetValue(id, out var item))
            return;

        // Only one number is animated at a time: the previous one jumps to its final value.
        _countTween?.Complete();
        _punchTween?.Complete();

        // A new currency counts up from 0. One that only had no place appears with its current amount.
        var amount = currencyController.GetAmount(id);
        var amountWithoutPlace = _recentIds.Contains(id) ? amount : 0;
        var previousAmount = item?.Amount ?? amountWithoutPlace;
        if (item is not { IsImportant: true })
            NoteChange(id);
        item?.Amount = amount;
        Refresh();

        if (_resourceItemViews[id] is { Object.IsActiveInHierarchy: true } visibleItem)
            CountUp(visibleItem, previousAmount, amount);
        else
            item?.TextAmount.Value = amount.ToFormatNumber();
    }

    /// <summary>
    /// Makes the currency the last one to lose its place. Currencies that the player has never had don't get one.
    /// </summary>
    private void NoteChange(string id)
    {
        var isKnown = _recentIds.Remove(id);
        if (!isKnown && currencyController.GetAmount(id) == 0)
            return;

        _recentIds.Add(id);
        if (!isKnown)
            _onHasSetValueNotZero.OnNext(id);
    }

    /// <summary>Gives the places to the currencies that changed last. Their number depends on the width of the window.</summary>
    private void AssignPlaces()
    {
        var shownIds = _recentIds.TakeLast(_view.PlaceCount).ToArray();
        foreach (var item in RegularItems.GetItems().Where(item => !shownIds.Contains(item.CurrencyId)).ToArray())
        {
            _resourceItemViews[item.CurrencyId] = null;
            RegularItems.ReturnItem(item);
        }

        var newIds = Array.FindAll(shownIds, id => _resourceItemViews[id] is null);
        foreach (var id in newIds)
            ItemSetCurrencyData(RegularItems.AddItem(), gameData.GetCurrencyData(id)!);
        if (newIds.Length == 0)
            return;

        // The first goods of the game are next to the coins, so that new ones don't move them.
        foreach (var item in RegularItems.GetItems().OrderByDescending(static item => item.SortOrder))
            item.Object.SetLastSibling();
        _view.ButtonOthers.Object.SetFirstSibling();
    }

    /// <summary>Updates the places, and the currencies without one, including the goods on the hero's back.</summary>
    private void Refresh()
    {
        AssignPlaces();

        var others = gameData.CurrencyData.Values
            .Where(IsWithoutPlace)
            .Select(currency => (Currency: currency, Amount: GetOwnedAmount(currency.Id)))
            .Where(static other => other.Amount > 0)
            .OrderBy(static other => other.Currency.SortOrder)
            .ToArray();
        _view.ButtonOthers.Object.Active = others.Length > 0;
        _view.CollectionOthers.Resize(others.Length);
        foreach (var (cell, other) in _view.CollectionOthers.GetItems().Zip(others))
        {
            var caption = currencyController.GetCaptionLocalize(other.Currency);
            cell.Set(other.Currency.Icon, $"{other.Amount.ToFormatNumber()} {caption}");
        }

        _view.TextOthers?.Value = $"+{others.Length}";

        // The displayed amount may still be 0 while it counts up.
        RegularItems.CollectionRoot.Active = others.Length > 0
            || RegularItems.GetItems().Any(item => currencyController.GetAmount(item.CurrencyId) != 0);

        bool IsWithoutPlace(CurrencyData currency) => currency is { HasXp: false, ShouldHideInUI: false }
            && _resourceItemViews.GetValueOrDefault(currency.Id) is null;

        long GetOwnedAmount(string id) => currencyController.GetAmount(id) + charactersController.Value.GetLoadAmount(id);
    }

    private void ItemSetCurrencyData(UiResourceItemView item, CurrencyData currency)
    {
        _resourceItemViews[currency.Id] = item;
        item.CurrencyId = currency.Id;
        item.IsImportant = currency.IsImportant;
        item.SortOrder = currency.SortOrder;
        item.ImageIcon.Picture = (currency.IsImportant ? currency.IconBg : null) ?? currency.Icon;

        item.Amount = currencyController.GetAmount(currency.Id);
        item.TextAmount.Value = item.Amount.ToFormatNumber();
        UpdateDescription(item);
    }

    private void UpdateDescription(UiResourceItemView item)
    {
        if (item.TextUse is { } use && gameData.GetCurrencyData(item.CurrencyId) is { } currency)
            use.Value = currencyController.GetUseLocalize(currency);
    }

    private void CountUp(UiResourceItemView item, long startAmount, long endAmount)
    {
        _punchTween = item.ImageIcon.Transform.PunchScale(0.1f, 0.2f);
        _countTween = Change.Value(startAmount, endAmount, 0.3f, amount =>
        {
            item.Amount = amount;
            item.TextAmount.Value = amount.ToFormatNumber();
        }).EndWith(item.Object);
    }
}
