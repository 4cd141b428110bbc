using Game.App;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiPlayerResourcesViewPresenter"/>
public sealed class UiPlayerResourcesViewPresenter(ICurrencyController currencyController,
    ISceneController sceneController, GameData gameData, Lazy<IFeatureUnlockController> features,
    Lazy<IUiCharacterUpgradeViewPresenter> character, Lazy<ICharactersController> characters)
    : UiPresenter<UiPlayerResourcesView>, IUiPlayerResourcesViewPresenter
{
    private readonly Dictionary<string, UiResourceItemView?> _resourceItemViews = [];

    /// <summary>The regular items. The one whose currency hasn't changed for the longest time is first.</summary>
    private readonly List<UiResourceItemView> _recentItems = [];
    private readonly Subject<string> _onHasSetValueNotZero = new();
    private Tween? _countTween;
    private Tween? _punchTween;

    public Observable<string> OnHasSetValueNotZero => _onHasSetValueNotZero;

    public RectTransform CollectPointRect => _view.CollectPoint;

    private UiCollection<UiResourceItemView> Regular => _view.CollectionResourceItems;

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
            if (features.Value.IsFeatureActive(EFeatureUnlockType.Inventory))
                character.Value.Open(EFeatureUnlockType.Inventory);
        });
        // Goods on the hero's back are included, and there is no event when they change.
        Every(0.25, ShowOthers);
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
            CurrencyInit(currency);
        // After loading, the places are filled with the currencies of which the player has most.
        var largest = _resourceItemViews.Where(static place => place.Value is null)
            .Select(place => (Id: place.Key, Amount: currencyController.GetAmount(place.Key)))
            .Where(static owned => owned.Amount > 0).OrderByDescending(static owned => owned.Amount).Take(_view.Places);
        foreach (var (id, amount) in largest.Reverse().ToArray())
            SetAmountAndCheckShowItem(AssignItem(gameData.GetCurrencyData(id)!), amount);
        _view.ButtonOthers.Object.SetFirstSibling();
        ShowOthers();
    }

    private void CurrencyInit(CurrencyData currency)
    {
        _resourceItemViews[currency.Id] = null;
        if (!currency.IsImportant && _view.ShouldUseLastResourcesCount)
            return;
        var item = (currency.IsImportant ? _view.CollectionImportantResourceItems : Regular).AddItem();
        ItemSetCurrencyData(item, currency);
        item.Object.Active = currency.IsImportant;
        SetAmountAndCheckShowItem(item, currencyController.GetAmount(currency.Id));
    }

    private void OnResourcesChange(string id)
    {
        if (!_resourceItemViews.TryGetValue(id, out var item))
            return;
        item ??= AssignItem(gameData.GetCurrencyData(id)!);
        // Only one number is animated at a time: the previous one jumps to its final value.
        _countTween?.Complete();
        _punchTween?.Complete();
        var (before, now) = (item.Amount, currencyController.GetAmount(id));
        SetAmountAndCheckShowItem(item, now);
        ShowOthers();
        if (item.Object.IsActiveInHierarchy)
            Count(item, before, now);
        else
            item.TextAmount.Value = now.ToFormatNumber();
    }

    /// <summary>
    /// Assigns a place to a currency that has changed. If all are taken, it replaces the one that hasn't changed for the
    /// longest time.
    /// </summary>
    private UiResourceItemView AssignItem(CurrencyData currency)
    {
        var item = _recentItems.Count < _view.Places ? Regular.AddItem() : _recentItems[0];
        if (_resourceItemViews.ContainsKey(item.CurrencyId))
            _resourceItemViews[item.CurrencyId] = null;
        ItemSetCurrencyData(item, currency);
        // The first goods of the game are next to the coins, so that new ones don't move them.
        foreach (var one in Regular.GetItems().OrderByDescending(static one => one.SortOrder))
            one.Object.SetLastSibling();
        return item;
    }

    /// <summary>Updates the currencies without their own place, including the goods on the hero's back.</summary>
    private void ShowOthers()
    {
        var others = gameData.CurrencyData.Values
            .Where(currency => currency is { HasXp: false, ShouldHideInUI: false } && _resourceItemViews.GetValueOrDefault(currency.Id) is null)
            .Select(currency => (Currency: currency,
                Amount: currencyController.GetAmount(currency.Id) + characters.Value.GetLoadAmount(currency.Id)))
            .Where(static other => other.Amount > 0).OrderBy(static other => other.Currency.SortOrder).ToArray();
        _view.ButtonOthers.Object.Active = others.Length > 0;
        _view.CollectionOthers.Resize(others.Length);
        foreach (var (cell, other) in _view.CollectionOthers.GetItems().Zip(others))
            cell.Set(other.Currency.Icon, $"{other.Amount.ToFormatNumber()} {currencyController.GetCaptionLocalize(other.Currency)}");
        _view.TextOthers?.Value = $"+{others.Length}";
        Regular.CollectionRoot.Active = others.Length > 0 || Regular.GetItems().Any(static item => item.Amount != 0);
    }

    private void ItemSetCurrencyData(UiResourceItemView item, CurrencyData currency)
    {
        _resourceItemViews[currency.Id] = item;
        (item.CurrencyId, item.IsImportant, item.SortOrder) = (currency.Id, currency.IsImportant, currency.SortOrder);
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

    /// <summary>
    /// Sets the amount, and makes the item the last one to be replaced. It becomes visible the first time that the amount
    /// isn't 0, and stays so.
    /// </summary>
    private void SetAmountAndCheckShowItem(UiResourceItemView item, long value)
    {
        item.Amount = value;
        if (item.IsImportant)
            return;
        _recentItems.Remove(item);
        _recentItems.Add(item);
        if (item.HasSetValueNotZero || value == 0)
            return;
        item.Object.Active = item.HasSetValueNotZero = true;
        _onHasSetValueNotZero.OnNext(item.CurrencyId);
    }

    private void Count(UiResourceItemView item, long from, long to)
    {
        _punchTween = item.ImageIcon.Transform.PunchScale(0.1f, 0.2f);
        _countTween = Change.Value(from, to, 0.3f, value =>
        {
            item.Amount = value;
            item.TextAmount.Value = value.ToFormatNumber();
        }).EndWith(item);
    }
}
