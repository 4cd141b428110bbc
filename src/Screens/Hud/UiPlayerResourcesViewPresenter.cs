using Engine.Scenes;
using Engine.Tweens;
using Engine.Ui;
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiPlayerResourcesViewPresenter"/>
public sealed class UiPlayerResourcesViewPresenter(ICurrencyController currencyController,
    ISceneController sceneController, GameData gameData, Lazy<IFeatureUnlockController> features,
    Lazy<IUiCharacterUpgradeViewPresenter> character, Lazy<IMissionsController> missions, Lazy<PriceHelp> prices,
    Lazy<ICharactersController> characters, TaskGoods taskGoods)
    : UiPresenter<UiPlayerResourcesView>, IUiPlayerResourcesViewPresenter
{
    /// <summary>From his landing until the counters are seen.</summary>
    private const double SecondsToLookAbout = 4;

    private readonly Dictionary<string, UiResourceItemView> _resourceItemViews = [];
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
        // Who comes home from an island looks what he has won there.
        if (!sceneController.IsFirstGameInit)
            _signalBus.Subscribe<SignalLevelPrepareComplete>(ShowMoney).AddTo(Disposables);
        _localization.OnChangeLanguage.Subscribe(_ =>
        {
            foreach (var item in _view.CollectionImportantResourceItems.GetItems().Concat(Regular.GetItems()))
                TellUse(item);
        }).AddTo(Disposables);
        On(_view.ButtonOthers, () =>
        {
            if (features.Value.IsFeatureActive(EFeatureUnlockType.Inventory))
                character.Value.Open(EFeatureUnlockType.Inventory);
        });
        Every(0.25, () =>
        {
            // What goes onto his back, and from there to a workshop, never was in his purse.
            if (_countTween is not { IsOver: false }
                && Regular.GetItems().FirstOrDefault(item => Owned(item.CurrencyId) != item.Amount) is { } carried)
                OnResourcesChange(carried.CurrencyId);
            ShowGoods();
        });
    }

    public void ShowPanel() => _view.Show(true);

    public void HidePanel() => _view.Hide();

    public IReadOnlyDictionary<string, UiResourceItemView> GetResourceItems() => _resourceItemViews;

    /// <summary>What he usually carries may lie in his purse too: bought, won or brought to him.</summary>
    private static bool IsSeen(CurrencyData currency) => currency is { HasXp: false, ShouldHideInUI: false };

    private void CurrencyInitComplete()
    {
        var currencies = currencyController.Currencies.Keys.Select(gameData.GetCurrencyData).OfType<CurrencyData>();
        foreach (var currency in currencies.Where(IsSeen).OrderBy(static currency => currency.SortOrder))
        {
            var item = (currency.IsImportant ? _view.CollectionImportantResourceItems : Regular).AddItem();
            Assign(item, currency);
            item.Object.Active = IsAlwaysSeen(item);
            SetAmount(item, Owned(currency.Id));
        }

        _view.ButtonOthers.Object.SetFirstSibling();
        ShowGoods();
    }

    private void ShowMoney()
    {
        foreach (var item in _resourceItemViews.Values.Where(static item => item is { IsMoney: true, Amount: > 0 }))
            item.ChangedAt = _view.Clock.UnscaledTime + SecondsToLookAbout;
    }

    /// <summary>Not only what is in his purse: nobody shall think that he has lost the rest.</summary>
    private long Owned(string id) => currencyController.GetAmount(id) + characters.Value.GetLoadAmount(id);

    private void OnResourcesChange(string id)
    {
        if (!_resourceItemViews.TryGetValue(id, out var item))
            return;
        // One number counts at a time: the one before jumps to its end.
        _countTween?.Complete();
        _punchTween?.Complete();
        var (before, now) = (item.Amount, Owned(id));
        if (now != before)
            item.ChangedAt = _view.Clock.UnscaledTime;
        SetAmount(item, now);
        ShowGoods();
        if (item.Object.IsActiveInHierarchy)
            Count(item, before, now);
        else
            item.TextAmount.Value = now.ToFormatNumber();
    }

    /// <summary>
    /// He wants to know what he has. First comes what his task or a price asks for, then what has just changed, and what he had
    /// in hand last. What has run out says so while there is room.
    /// </summary>
    private void ShowGoods()
    {
        var now = _view.Clock.UnscaledTime;
        var goods = _resourceItemViews.Values.Where(item => !IsAlwaysSeen(item) && (item.Amount > 0 || IsNews(item)))
            .OrderByDescending(static item => item.Amount > 0).ThenByDescending(item => IsAsked(item.CurrencyId))
            .ThenByDescending(IsNews).ThenBy(static item => item.IsMoney).ThenByDescending(static item => item.ChangedAt)
            .ToArray();
        var room = _view.ShouldUseLastResourcesCount ? _view.Places : goods.Length;
        var seen = goods.Take(goods.Count(static item => item.Amount > 0) > room ? room - 1 : room).ToArray();
        foreach (var item in _resourceItemViews.Values.Where(static item => !IsAlwaysSeen(item)))
            item.ShowWithAnimation(seen.Contains(item));
        ShowOthers([.. goods.Skip(seen.Length).Where(static item => item.Amount > 0)]);
        Regular.CollectionRoot.Active = seen.Any(static item => !item.IsImportant) || goods.Length > seen.Length;

        bool IsNews(UiResourceItemView item) => now - item.ChangedAt < _view.SecondsInSight;
    }

    private void ShowOthers(UiResourceItemView[] others)
    {
        _view.ButtonOthers.Object.Active = others.Length > 0;
        for (var i = 0; i < _view.IconsOthers.Count; i++)
        {
            _view.IconsOthers[i].Object.Active = i < others.Length;
            _view.IconsOthers[i].Picture = others.ElementAtOrDefault(i)?.ImageIcon.Picture;
        }

        _view.TextOthers.Value = others.Length > _view.IconsOthers.Count ? $"+{others.Length - _view.IconsOthers.Count}" : "";
        _view.CollectionOthers.Resize(others.Length);
        foreach (var (cell, item) in _view.CollectionOthers.GetItems().Zip(others))
            cell.Set(item.ImageIcon.Picture, item.Amount.ToFormatNumber());
    }

    /// <summary>By the price at which he stands, or by his task.</summary>
    private bool IsAsked(string currency) => prices.Value.IsAsked(currency) || taskGoods.Kept(currency) > 0
        || (missions.Value.CurrentMission is CurrencyMission task && task.GetRewardForUiOffer()?.Id == currency);

    private static bool IsAlwaysSeen(UiResourceItemView item) => item.CurrencyId == GameData.REGULAR_COINS;

    private void Assign(UiResourceItemView item, CurrencyData currency)
    {
        _resourceItemViews[currency.Id] = item;
        item.IsImportant = currency.IsImportant;
        item.CurrencyId = currency.Id;
        item.IsMoney = HasText(NewThings.UseOf(currency.Id)) && !currency.ShouldPlayerStack;
        item.ImageIcon.Picture = (currency.IsImportant ? currency.IconBg : null) ?? currency.Icon;
        item.TextAmount.Value = Owned(currency.Id).ToFormatNumber();
        TellUse(item);
    }

    private void TellUse(UiResourceItemView item)
    {
        var key = NewThings.UseOf(item.CurrencyId);
        if (item.TextUse is { } use)
            use.Value = Translate(HasText(key) ? key : $"currency_caption_{item.CurrencyId}");
    }

    private void SetAmount(UiResourceItemView item, long value)
    {
        item.Amount = value;
        if (!item.IsImportant && !item.HasSetValueNotZero && value != 0)
        {
            item.HasSetValueNotZero = true;
            _onHasSetValueNotZero.OnNext(item.CurrencyId);
        }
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
