using Game.App;

namespace Game.Ui;

/// <summary>A countdown in real time, which continues while the game is paused or minimized.</summary>
public class UiTimerView : UiView
{
    private Countdown? _countdown;
    private int _lastSeconds = -1;

    public Text TextTimer { get; set; } = null!;

    public Image ImageSliderProgress { get; set; } = null!;

    /// <param name="totalTime">Total duration in seconds.</param>
    public void StartTimer(DateTime completeDateTime, int totalTime, Action complete)
    {
        _countdown = new Countdown(completeDateTime, totalTime, complete);
        UpdateCountdown();
    }

    /// <param name="totalTime">Total duration in seconds.</param>
    public void UpdateProgress(float elapsedSeconds, int totalTime)
    {
        ImageSliderProgress.Fill = totalTime > 0 ? elapsedSeconds / totalTime : 1;
        var seconds = (int)MathF.Ceiling(totalTime - elapsedSeconds);
        if (seconds == _lastSeconds)
            return;

        _lastSeconds = seconds;
        TextTimer.Value = TimeProviderExtensions.GetTimerValue(seconds);
    }

    protected override void OnUpdate() => UpdateCountdown();

    /// <summary>Stops the countdown. It has to be started again when the view reappears.</summary>
    protected override void OnDisabled() => _countdown = null;

    private void UpdateCountdown()
    {
        if (_countdown is not { } countdown)
            return;

        var remainingSeconds = (countdown.End - Clock.UtcNow).TotalSeconds;
        if (remainingSeconds > 0)
        {
            UpdateProgress(countdown.TotalTime - (float)remainingSeconds, countdown.TotalTime);
            return;
        }

        // Cleared before the call, which may start the next countdown.
        _countdown = null;
        countdown.Complete();
    }

    private sealed record Countdown(DateTime End, int TotalTime, Action Complete);
}
