using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Rewards;

/// <summary>
/// A button whose action may not be available yet. If it is clicked too early, it shows a countdown and clicks itself as
/// soon as the action is available.
/// </summary>
public abstract class ButtonSmartBase : UiView
{
    [Inject]
    private readonly GameData _gameData = null!;

    private TimedCall? _countdown;
    private int _leftTimeSeconds;

    public Button Button { get; set; } = null!;

    /// <summary>Shown while the button waits.</summary>
    public SceneObject? RootLoaderAd { get; set; }

    /// <summary>Hidden while the button waits, and if <see cref="HasIcon"/> is false.</summary>
    public SceneObject? RootIconAd { get; set; }

    public Text? TextCountdown { get; set; }

    public bool HasActiveUpdateCountdown => _countdown is { HasEnded: false };

    protected virtual bool HasIcon => true;

    public abstract bool CanActivate();

    public void ResetState()
    {
        _countdown?.Kill();
        _countdown = null;
        UpdateView(isWaiting: false);
    }

    /// <summary>Whether the button may wait for its action.</summary>
    protected virtual bool CheckAdditionalCondition() => true;

    protected override void OnCreated() => Button.Clicked.Subscribe(_ =>
    {
        if (!HasActiveUpdateCountdown && !CanActivate() && CheckAdditionalCondition())
            StartTimer();
    }).EndWith(this);

    protected override void OnEnabled() => ResetState();

    protected override void OnDisabled() => ResetState();

    protected virtual void ShowIcon(bool isVisible) => RootIconAd?.Active = isVisible;

    private void StartTimer()
    {
        _leftTimeSeconds = _gameData.buttonSmartShowSeconds;
        UpdateView(isWaiting: true);
        _countdown = Loop.Timers.EveryUnscaled(1, OnSecondPassed).EndWith(this);
    }

    private void OnSecondPassed()
    {
        _leftTimeSeconds--;
        if (CanActivate())
        {
            Button.Click();
            ResetState();
        }
        else
        {
            UpdateView(isWaiting: true);
        }
    }

    private void UpdateView(bool isWaiting)
    {
        RootLoaderAd?.Active = isWaiting;
        ShowIcon(!isWaiting && HasIcon);
        if (TextCountdown is null)
            return;

        TextCountdown.Object.Active = isWaiting && _leftTimeSeconds > 0;
        TextCountdown.Value = $"{_leftTimeSeconds}";
    }
}
