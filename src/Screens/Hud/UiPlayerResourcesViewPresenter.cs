using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiPlayerResourcesViewPresenter"/>
public sealed class UiPlayerResourcesViewPresenter(ICurrencyController currencyController,
    ISceneController sceneController, GameData gameData)
    : UiPresenter<UiPlayerResourcesView>, IUiPlayerResourcesViewPresenter
{
    private readonly Dictionary<string, UiResourceItemView?> _resourceItemViews = [];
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
            foreach (var item in _view.CollectionImportantResourceItems.GetItems().Concat(Regular.GetItems()))
                TellUse(item);
        }).AddTo(Disposables);
        if (_view.SecondsInSight > 0)
            Every(0.25, HideEmpty);
    }

    public void ShowPanel() => _view.Show(true);

    public void HidePanel() => _view.Hide();

    public IReadOnlyDictionary<string, UiResourceItemView?> GetResourceItems() => _resourceItemViews;

    /// <summary>What he usually carries may lie in his purse too: bought, won or brought to him.</summary>
    private static bool IsSeen(CurrencyData currency) => currency is { HasXp: false, ShouldHideInUI: false };

    private void CurrencyInitComplete()
    {
        var currencies = currencyController.Currencies.Keys.Select(gameData.GetCurrencyData).OfType<CurrencyData>();
        foreach (var currency in currencies.Where(IsSeen).OrderBy(static currency => currency.SortOrder))
        {
            UiResourceItemView? item = null;
            if (currency.IsImportant)
                item = _view.CollectionImportantResourceItems.AddItem();
            else if (!_view.ShouldUseLastResourcesCount
                || (currencyController.GetAmount(currency) > 0 && Regular.Count() < _view.LastResourcesCount))
                item = Regular.AddItem();
            Assign(item, currency);
            if (item is { IsImportant: false })
                item.Object.Active = false;
            SetAmountAndCheckShowItem(item, currencyController.GetAmount(currency));
        }
    }

    private void OnResourcesChange(string id)
    {
        if (!_resourceItemViews.TryGetValue(id, out var item) || gameData.GetCurrencyData(id) is not { } currency)
            return;
        // One number counts at a time: the one before jumps to its end.
        _countTween?.Complete();
        _punchTween?.Complete();
        var now = currencyController.GetAmount(currency);
        var before = item?.Amount ?? now;
        if (item is null)
        {
            Assign(item = TakeItem(), currency);
            Sort();
        }

        SetAmountAndCheckShowItem(item, now);
        if (_view.SecondsInSight > 0 && !item.IsImportant && now != before)
        {
            item.ChangedAt = _view.Clock.UnscaledTime;
            item.ShowWithAnimation(true);
        }

        if (item.Object.IsActiveInHierarchy)
            Count(item, before, now);
    }

    /// <summary>An item for a currency that has none: the one that has gone longest without a change.</summary>
    private UiResourceItemView TakeItem()
    {
        if (Regular.Count() < _view.LastResourcesCount)
            return Regular.AddItem();
        var items = Regular.GetItems();
        _resourceItemViews[items[0].CurrencyId] = null;
        for (var i = 0; i < items.Count - 1; i++)
        {
            Assign(items[i], gameData.GetCurrencyData(items[i + 1].CurrencyId)!);
            (items[i].Amount, items[i].ChangedAt) = (items[i + 1].Amount, items[i + 1].ChangedAt);
        }

        return items[^1];
    }

    /// <summary>What has run out says so for a moment.</summary>
    private void HideEmpty()
    {
        foreach (var item in Regular.GetItems())
        {
            item.ShowWithAnimation(item.Amount > 0 || _view.Clock.UnscaledTime - item.ChangedAt < _view.SecondsInSight);
        }
    }

    /// <summary>Whoever looks for wood finds it before stone, whichever came last.</summary>
    private void Sort()
    {
        foreach (var item in Regular.GetItems().OrderBy(item => gameData.GetCurrencyData(item.CurrencyId)!.SortOrder))
            item.Object.SetLastSibling();
    }

    private void Assign(UiResourceItemView? item, CurrencyData currency)
    {
        _resourceItemViews[currency.Id] = item;
        if (item is null)
            return;
        item.IsImportant = currency.IsImportant;
        item.CurrencyId = currency.Id;
        item.ImageIcon.Picture = (currency.IsImportant ? currency.IconBg : null) ?? currency.Icon;
        item.TextAmount.Value = currencyController.GetAmount(currency).ToFormatNumber();
        TellUse(item);
    }

    private void TellUse(UiResourceItemView item)
    {
        var key = $"currency_use_{item.CurrencyId}";
        if (item.TextUse is { } use)
            use.Value = Translate(HasText(key) ? key : $"currency_caption_{item.CurrencyId}");
    }

    private void SetAmountAndCheckShowItem(UiResourceItemView? item, long value)
    {
        if (item is null)
            return;
        item.Amount = value;
        if (item.IsImportant)
        {
            item.ShowMoney(value);
            return;
        }

        if (!item.HasSetValueNotZero && value != 0)
        {
            item.Object.Active = item.HasSetValueNotZero = true;
            _onHasSetValueNotZero.OnNext(item.CurrencyId);
        }

        Regular.CollectionRoot.Active = Regular.GetItems().Any(static regular => regular.Amount != 0);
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
