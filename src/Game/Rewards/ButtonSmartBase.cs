using Game.Tables;
using Game.Ui;
using R3;

namespace Game.Rewards;

/// <summary>
/// A button that may have to wait before it can act. Pressed too early it shows a countdown, and presses itself as soon
/// as it can.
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

    /// <summary>Hidden while the button waits, or if there is nothing to say.</summary>
    public SceneObject? RootIconAd { get; set; }

    public Text? TextCountdown { get; set; }

    public bool HasActiveUpdateCountdown => _countdown is { IsOver: false };

    protected virtual bool HasIcon => true;

    public abstract bool CanActivate();

    public void ResetState()
    {
        _countdown?.Kill();
        _countdown = null;
        Look(isWaiting: false);
    }

    /// <summary>Waiting makes sense.</summary>
    protected virtual bool CheckAdditionalCondition() => true;

    protected override void OnCreated() => Button.Clicked.Subscribe(_ =>
    {
        if (!HasActiveUpdateCountdown && !CanActivate() && CheckAdditionalCondition())
            StartTimer();
    }).EndWith(this);

    protected override void OnEnabled() => ResetState();

    protected override void OnDisabled() => ResetState();

    protected virtual void ShowIcon(bool value) => RootIconAd?.Active = value;

    private void StartTimer()
    {
        _leftTimeSeconds = _gameData.buttonSmartShowSeconds;
        Look(isWaiting: true);
        _countdown = Loop.Timers.EveryUnscaled(1, Count).EndWith(this);
    }

    private void Count()
    {
        _leftTimeSeconds--;
        if (CanActivate())
        {
            Button.Click();
            ResetState();
        }
        else
        {
            Look(isWaiting: true);
        }
    }

    private void Look(bool isWaiting)
    {
        if (RootLoaderAd is not null)
            RootLoaderAd.Active = isWaiting;
        ShowIcon(!isWaiting && HasIcon);
        if (TextCountdown is null)
            return;
        TextCountdown.Object.Active = isWaiting && _leftTimeSeconds > 0;
        TextCountdown.Value = $"{_leftTimeSeconds}";
    }
}
