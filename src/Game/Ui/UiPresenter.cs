using Game.Effects;
using R3;

namespace Game.Ui;

/// <summary>Base class of presenters, which control what a screen shows and does.</summary>
public abstract class UiPresenter : IInitialize, IDisposable
{
    private readonly Subject<UiPresenter> _onShow = new();
    private readonly Subject<UiPresenter> _onHide = new();

    public virtual Observable<UiPresenter> OnShow => _onShow;

    public virtual Observable<UiPresenter> OnHide => _onHide;

    public virtual void Initialize()
    {
    }

    public virtual void Dispose()
    {
    }

    public virtual void Show() => _onShow.OnNext(this);

    public virtual void Hide() => _onHide.OnNext(this);

    public abstract bool IsShow();
}

/// <summary>
/// Base class of presenters with a view. Overrides of <see cref="Initialize"/> call the base method first, while all
/// elements of the view are still active, and then subscribe to them.
/// </summary>
public abstract class UiPresenter<TView> : UiPresenter, IUiPresenter where TView : UiView
{
    [Inject]
    protected readonly TView _view = null!;

    [Inject]
    protected readonly ILocalizationProvider _localization = null!;

    [Inject]
    protected readonly ILocalizationSetter _localizationSetter = null!;

    [Inject]
    protected readonly SignalBus _signalBus = null!;

    /// <summary>Subscriptions of the presenter.</summary>
    protected CompositeDisposable Disposables { get; } = [];

    public TView View => _view;

    public UiView GetUiView => _view;

    public ILocalizationProvider Localization => _localization;

    public override void Initialize()
    {
        LocalizableInit();
        _view.AddSignalClick(_signalBus);
    }

    public override void Dispose() => Disposables.Dispose();

    public override void Show()
    {
        _view.Show(true);
        base.Show();
        _signalBus.Fire(new SignalShowView(_view));
        PlayFeedbacksShow(_view.FeedbackShow);
    }

    public override void Hide()
    {
        _view.Hide();
        base.Hide();
        _signalBus.Fire(new SignalHideView(_view));
        PlayFeedbacksShow(_view.FeedbackHide);
    }

    public override bool IsShow() => _view.IsShow();

    public virtual void ShowWithAnimation(Action? complete = null)
    {
        Show();
        complete?.Invoke();
    }

    public virtual void HideWithAnimation(Action? complete = null)
    {
        Hide();
        complete?.Invoke();
    }

    public void Lock(bool isLocked)
    {
        foreach (var button in _view.Object.GetAllInChildren<Button>())
            button.Enabled = !isLocked;
    }

    protected void LocalizableInit()
    {
        foreach (var part in _view.Object.GetAllInChildren<UiView>(withInactive: true))
            _localizationSetter.InitLocalizable(part);
    }

    protected void PlayFeedbacksShow(Template<FeedbackPlayer>? feedback) =>
        _signalBus.Fire(new SignalPlayFeedback(feedback));

    protected void On(Button button, Action call) => button.Clicked.Subscribe(_ => call()).AddTo(Disposables);

    /// <summary>
    /// Calls a method after a delay in real time, as screens also work while the game is paused. Ends with the view.
    /// </summary>
    protected TimedCall After(double seconds, Action call) =>
        _view.Loop.Timers.AfterUnscaled(seconds, call).EndWith(_view);

    /// <summary>Calls a method repeatedly, at an interval in real time. Ends with the view.</summary>
    protected TimedCall Every(double seconds, Action call) =>
        _view.Loop.Timers.EveryUnscaled(seconds, call).EndWith(_view);

    protected string Translate(string key, params object[] args) => _localization.Get(key, args);

    protected bool HasText(string key) => _localization.HasKey(key);
}
