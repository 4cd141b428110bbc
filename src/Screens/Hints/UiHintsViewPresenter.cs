using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>Shows hints over the level. They are hidden while another screen is open.</summary>
public sealed class UiHintsViewPresenter(UiSettings uiSettings, Lazy<LevelImprovements> levelImprovements,
    ICurrencyController currencyController, ICharactersController charactersController)
    : UiPresenter<UiHintsView>, IUiHintsViewPresenter, IBuildingHints, IPurchaseHints
{
    private const float FadeInSeconds = 0.5f;
    private const float ReturnDelay = 0.6f;

    private TimedCall? _closeTimer;
    private Tween? _hintTween;
    private Action? _afterPurchase;

    /// <summary>Screens that are open over the current hint.</summary>
    private readonly List<UiView> _screensInFront = [];

    public string? HintKey { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.SetLastSibling();
        DeactivateAll();
        Hide();

        _signalBus.Subscribe<SignalShowView>(signal => OnScreenOpened(signal.View)).AddTo(Disposables);
        _signalBus.Subscribe<SignalHideView>(signal => OnScreenClosed(signal.View)).AddTo(Disposables);
        _signalBus.Subscribe<SignalLoadLeft>(() => ShowNote("ui_load_left")).AddTo(Disposables);
        _localization.OnChangeLanguage.Subscribe(_ =>
        {
            if (HintKey is { } key)
                _view.HintSimpleNotificationView.TextCaption.Value = Translate(key);
        }).AddTo(Disposables);

        _signalBus.Subscribe<SignalLevelPrepareComplete>(ListenToLoads).AddTo(Disposables);
    }

    public bool HasActive() =>
        _view.Exists() && _view.Root.Children.Any(static hint => hint.IsActiveInHierarchy);

    public UiView ShowSimpleHint(string key)
    {
        HintKey = key;
        _screensInFront.Clear();
        return ShowHint(key);
    }

    /// <param name="delay">Seconds until the hint starts to fade out. 0 means the default.</param>
    /// <param name="complete">Not called if another hint replaces this one.</param>
    public void ShowSimpleHint(string key, float delay, Action? complete = null)
    {
        HintKey = null;
        ShowHint(key);
        var seconds = Math.Max(FadeInSeconds, delay > 0 ? delay : uiSettings.HintDurationShowSeconds);
        _closeTimer = After(seconds, () => HideSimpleHint(complete));
    }

    public void HideSimpleHint(Action? complete = null)
    {
        HintKey = null;
        StopAnimation();
        var hint = _view.HintSimpleNotificationView;
        _hintTween = hint.FadeOut(hint.FadeGroup, () =>
        {
            CloseHint(hint);
            complete?.Invoke();
        });
    }

    /// <summary>Plays the effect behind all texts. It continues after the hint has disappeared.</summary>
    public void ShowRewardFx()
    {
        var burst = _view.RewardFx.Build(_view.Object.Parent!).Object;
        burst.SetFirstSibling();
        burst.DestroyAfter(3);
    }

    public void ShowUpgradeBuilding(BuildingView building)
    {
        // If the building isn't visible, the player can't know what the text refers to.
        if (IsOnScreen(building))
            ShowBriefly(building.GetDescriptionLocalize());
    }

    public void ShowNextLevel(BuildingView building)
    {
        if (building.Level == 0)
            ShowBriefly($"{building.GetCaptionLocalize()} – {building.GetDescriptionLocalize()}");
        else if (levelImprovements.Value.DescribeNextLevel(building.Entity) is { Length: > 0 } gain)
            ShowBriefly(Translate("ui_building_next", gain));
    }

    /// <summary>Shows a text for a moment.</summary>
    public void ShowNote(string key) => ShowBriefly(Translate(key));

    public void ShowPurchaseShopItem(long amount, Picture? icon, Action? complete)
    {
        var hint = _view.HintPurchasedShopItemView;
        Show();

        // In front of the shop window.
        _view.Object.SetLastSibling();
        hint.Icon.Picture = icon;
        hint.TextItem.Value = $"+{amount.ToFormatNumber()}";
        hint.Hide();

        EndPurchase();
        _afterPurchase = complete;
        hint.Show(true);
        hint.ZindleAnimator.Play(UiHintUpgradeBuildingView.Clip, () =>
        {
            CloseHint(hint);
            EndPurchase();
        });
    }

    private void ShowBriefly(string caption)
    {
        if (caption.Length == 0)
            return;

        var hint = _view.HintUpgradeBuildingView;
        Show();
        hint.TextCaption.Value = caption;
        hint.Hide();
        hint.Show(true);
        hint.ZindleAnimator.Play(UiHintUpgradeBuildingView.Clip, () => CloseHint(hint));
    }

    /// <summary>
    /// Shows a text whenever the hero can't carry more. This begins after the start of the level, when the hero gets back
    /// what he carried.
    /// </summary>
    private void ListenToLoads() => charactersController.OnStack
        .DistinctUntilChangedBy(_ => CanCarry()).Where(_ => !CanCarry())
        .Subscribe(goods => ShowBriefly(Translate("ui_back_full", currencyController.GetCaptionLocalize(goods.Currency!))))
        .AddTo(Disposables);

    private bool CanCarry() => charactersController.PlayerMain?.CanStack() != false;

    private bool IsOnScreen(BuildingView building)
    {
        var camera = _view.Loop.Module<MainCamera>().View;
        var position = camera.WorldToScreen(building.Transform.Position);
        return position.Z > 0 && position.X > 0 && position.Y > 0
            && position.X < camera.ScreenSize.X && position.Y < camera.ScreenSize.Y;
    }

    /// <summary>
    /// Calls the callback of the purchase, also if another window has ended the hint early. The shop is locked until then.
    /// </summary>
    private void EndPurchase()
    {
        var complete = _afterPurchase;
        _afterPurchase = null;
        complete?.Invoke();
    }

    private UiHintSimpleNotificationView ShowHint(string key)
    {
        var hint = _view.HintSimpleNotificationView;
        Show();
        hint.TextCaption.Value = Translate(key);
        hint.Show(true);
        StopAnimation();
        _hintTween = hint.FadeIn(hint.Body, hint.FadeGroup);
        return hint;
    }

    private void OnScreenOpened(UiView other)
    {
        // The HUD, health bars and the button that starts a battle don't overlap the hints.
        if (other == _view || other is UiBattleActivateView or UiCharactersIndicatorView
            || other.Object.GetInChildren<HudArea>() is not null)
        {
            return;
        }

        if (HintKey is not null)
            _screensInFront.Add(other);
        if (HasActive())
            _view.Loop.Timers.NextFrame(HideAll).EndWith(_view);
    }

    private void OnScreenClosed(UiView other)
    {
        if (other == _view)
            return;

        var removedCount = _screensInFront.RemoveAll(screen => screen == other || !screen.IsShow());
        if (removedCount == 0)
            return;

        // Waits a moment, since popups often follow one another.
        _closeTimer?.Kill();
        _closeTimer = After(ReturnDelay, () =>
        {
            if (HintKey is { } key && _screensInFront.Count == 0)
                ShowHint(key);
        });
    }

    /// <summary>Hides a hint without affecting the others.</summary>
    private void CloseHint(UiView hint)
    {
        hint.Hide();
        if (!HasActive())
            HideAll();
    }

    private void HideAll()
    {
        StopAnimation();
        DeactivateAll();
        Hide();
        EndPurchase();
    }

    private void DeactivateAll()
    {
        foreach (var hint in _view.Root.Children)
            hint.Active = false;
    }

    private void StopAnimation()
    {
        _closeTimer?.Kill();
        _hintTween?.Kill();
    }
}
