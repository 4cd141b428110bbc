using Game.Buildings;
using Game.Goods;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews;

/// <summary>Shows hints over the level. They make room for every other screen that opens.</summary>
public sealed class UiHintsViewPresenter(UiSettings uiSettings, Lazy<LevelGains> gains,
    ICurrencyController currencies, ICharactersController characters)
    : UiPresenter<UiHintsView>, IUiHintsViewPresenter, IBuildingHints, IPurchaseHints
{
    private const float FadeInSeconds = 0.5f;
    private const float RoomSeconds = 0.6f;

    private TimedCall? _close;
    private Tween? _hintTween;
    private Action? _afterPurchase;

    /// <summary>What has come over it.</summary>
    private readonly List<UiView> _covers = [];

    public string? Advice { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.SetLastSibling();
        DeactivateAll();
        Hide();
        _signalBus.Subscribe<SignalShowView>(signal => MakeRoom(signal.View)).AddTo(Disposables);
        _signalBus.Subscribe<SignalHideView>(signal => ComeBack(signal.View)).AddTo(Disposables);
        _signalBus.Subscribe<SignalLoadLeft>(() => Pass(Translate("ui_load_left"))).AddTo(Disposables);
        characters.OnStack.DistinctUntilChangedBy(_ => HasRoom()).Where(_ => !HasRoom())
            .Subscribe(good => Pass(Translate("ui_back_full", currencies.GetCaptionLocalize(good.Currency!)))).AddTo(Disposables);
    }

    public bool HasActive() =>
        _view.Exists() && _view.Root.Children.Any(static hint => hint.IsActiveInHierarchy);

    public UiView ShowSimpleHint(string key)
    {
        Advice = key;
        _covers.Clear();
        return Present(key);
    }

    /// <param name="delay">Seconds from its appearance to its end; 0 is the usual time.</param>
    /// <param name="complete">Not called if another hint comes between.</param>
    public void ShowSimpleHint(string key, float delay, Action? complete = null)
    {
        Advice = null;
        Present(key);
        var seconds = Math.Max(FadeInSeconds, delay > 0 ? delay : uiSettings.HintDurationShowSeconds);
        _close = After(seconds, () => HideSimpleHint(complete));
    }

    public void HideSimpleHint(Action? complete = null)
    {
        Advice = null;
        StopWaiting();
        var hint = _view.HintSimpleNotificationView;
        _hintTween = hint.FadeOut(hint.FadeGroup, () =>
        {
            End(hint);
            complete?.Invoke();
        });
    }

    /// <summary>It outlives the hint that it belongs to, and leaves all that can be read alone.</summary>
    public void ShowRewardFx()
    {
        var burst = _view.RewardFx.Build(_view.Object.Parent!).Object;
        burst.SetFirstSibling();
        burst.DestroyAfter(3);
    }

    public void ShowUpgradeBuilding(BuildingView building)
    {
        // Of what is out of sight nobody knows what is meant.
        if (IsSeen(building))
            Pass(building.GetDescriptionLocalize());
    }

    public void ShowNextLevel(BuildingView building) =>
        Pass(building.Level == 0 ? $"{building.GetCaptionLocalize()} – {building.GetDescriptionLocalize()}"
            : gains.Value.SumOfNext(building.Entity) is { Length: > 0 } gain ? Translate("ui_building_next", gain) : "");

    private void Pass(string caption)
    {
        if (caption.Length == 0)
            return;
        var hint = _view.HintUpgradeBuildingView;
        Show();
        hint.TextCaption.Value = caption;
        hint.Hide();
        hint.Show(true);
        hint.ZindleAnimator.Play(UiHintUpgradeBuildingView.Clip, () => End(hint));
    }

    public void ShowPurchaseShopItem(long amount, Picture? icon, Action? complete)
    {
        var hint = _view.HintPurchasedShopItemView;
        Show();
        // Over the shop, in which it was bought.
        _view.Object.SetLastSibling();
        (hint.Icon.Picture, hint.TextItem.Value) = (icon, $"+{amount.ToFormatNumber()}");
        hint.Hide();
        EndPurchase();
        _afterPurchase = complete;
        hint.Show(true);
        hint.ZindleAnimator.Play(UiHintUpgradeBuildingView.Clip, () =>
        {
            End(hint);
            EndPurchase();
        });
    }

    private bool HasRoom() => characters.PlayerMain?.CanStack() != false;

    private bool IsSeen(BuildingView building)
    {
        var camera = _view.Loop.Module<MainCamera>().View;
        var place = camera.WorldToScreen(building.Transform.Position);
        return place.Z > 0 && place.X > 0 && place.Y > 0 && place.X < camera.ScreenSize.X && place.Y < camera.ScreenSize.Y;
    }

    /// <summary>The shop sells nothing else until it hears of it, also if another window has ended the hint early.</summary>
    private void EndPurchase()
    {
        var complete = _afterPurchase;
        _afterPurchase = null;
        complete?.Invoke();
    }

    private UiHintSimpleNotificationView Present(string key)
    {
        var hint = _view.HintSimpleNotificationView;
        Show();
        hint.TextCaption.Value = Translate(key);
        hint.Show(true);
        StopWaiting();
        _hintTween = hint.FadeIn(hint.Body, hint.FadeGroup);
        return hint;
    }

    private void MakeRoom(UiView other)
    {
        // The HUD has its own place, and so has the call to sail.
        if (other == _view || other is UiBattleActivateView || other.Object.GetInChildren<HudArea>() is not null)
            return;
        if (Advice is not null)
            _covers.Add(other);
        if (HasActive())
            _view.Loop.Timers.NextFrame(HideAll).EndWith(_view);
    }

    private void ComeBack(UiView other)
    {
        if (other == _view || _covers.RemoveAll(cover => cover == other || !cover.IsShow()) == 0)
            return;
        // Popups often come one after the other.
        _close?.Kill();
        _close = After(RoomSeconds, () =>
        {
            if (Advice is { } advice && _covers.Count == 0)
                Present(advice);
        });
    }

    /// <summary>The others stay.</summary>
    private void End(UiView hint)
    {
        hint.Hide();
        if (!HasActive())
            HideAll();
    }

    private void HideAll()
    {
        StopWaiting();
        DeactivateAll();
        Hide();
        EndPurchase();
    }

    private void DeactivateAll()
    {
        foreach (var hint in _view.Root.Children)
            hint.Active = false;
    }

    private void StopWaiting()
    {
        _close?.Kill();
        _hintTween?.Kill();
    }
}
