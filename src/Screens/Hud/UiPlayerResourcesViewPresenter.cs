using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiPlayerResourcesViewPresenter"/>
public sealed class UiPlayerResourcesViewPresenter(ICurrencyController currencyController,
    ISceneController sceneController, GameData gameData, Lazy<IFeatureUnlockController> features,
    Lazy<IUiCharacterUpgradeViewPresenter> character, Lazy<ICharactersController> characters)
    : UiPresenter<UiPlayerResourcesView>, IUiPlayerResourcesViewPresenter
{
    private readonly Dictionary<string, UiResourceItemView?> _resourceItemViews = [];

    /// <summary>Those that share the few places, the one that came first in front.</summary>
    private readonly Queue<UiResourceItemView> _last = [];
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
                TellUse(item);
        }).AddTo(Disposables);
        On(_view.ButtonOthers, () =>
        {
            if (features.Value.IsFeatureActive(EFeatureUnlockType.Inventory))
                character.Value.Open(EFeatureUnlockType.Inventory);
        });
        // What he carries on his back is among the others, and never was in his purse.
        Every(0.25, ShowOthers);
    }

    public void ShowPanel() => _view.Show(true);

    public void HidePanel() => _view.Hide();

    public IReadOnlyDictionary<string, UiResourceItemView?> GetResourceItems() => _resourceItemViews;

    private static bool IsSeen(CurrencyData currency) =>
        currency is { HasXp: false, ShouldPlayerStack: false, ShouldHideInUI: false };

    private void CurrencyInitComplete()
    {
        var currencies = currencyController.Currencies.Keys.Select(gameData.GetCurrencyData).OfType<CurrencyData>();
        foreach (var currency in currencies.Where(IsSeen).OrderBy(static currency => currency.SortOrder))
            CurrencyInit(currency);
        // Who comes home from an island would look for his wood.
        var most = _resourceItemViews.Where(static place => place.Value is null)
            .Select(place => (Id: place.Key, Amount: currencyController.GetAmount(place.Key)))
            .Where(static owned => owned.Amount > 0).OrderByDescending(static owned => owned.Amount).Take(_view.Places);
        foreach (var (id, amount) in most.Reverse().ToArray())
            SetAmountAndCheckShowItem(TakePlace(gameData.GetCurrencyData(id)!), amount);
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
        item ??= TakePlace(gameData.GetCurrencyData(id)!);
        // One number counts at a time: the one before jumps to its end.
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

    /// <summary>Whatever has changed has a place. If there is none left, the one gives way that has had its own longest.</summary>
    private UiResourceItemView TakePlace(CurrencyData currency)
    {
        var item = _last.Count < _view.Places ? Regular.AddItem() : _last.Dequeue();
        if (_resourceItemViews.ContainsKey(item.CurrencyId))
            _resourceItemViews[item.CurrencyId] = null;
        _last.Enqueue(item);
        ItemSetCurrencyData(item, currency);
        // Their order is always the same, so that he finds his wood.
        foreach (var one in _last.OrderBy(static one => one.SortOrder))
            one.Object.SetLastSibling();
        return item;
    }

    /// <summary>All that has no place of its own, also what he carries: nobody shall think that he has lost it.</summary>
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
        TellUse(item);
    }

    private void TellUse(UiResourceItemView item)
    {
        var key = $"currency_use_{item.CurrencyId}";
        if (item.TextUse is { } use)
            use.Value = Translate(HasText(key) ? key : $"currency_caption_{item.CurrencyId}");
    }

    /// <summary>What he has had once stays in sight.</summary>
    private void SetAmountAndCheckShowItem(UiResourceItemView item, long value)
    {
        item.Amount = value;
        if (item.IsImportant || item.HasSetValueNotZero || value == 0)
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
