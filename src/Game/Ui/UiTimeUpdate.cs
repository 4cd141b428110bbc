using Game.App;

namespace Game.Ui;

/// <summary>Shows a remaining time, which its owner has to update.</summary>
public class UiTimeUpdate : UiView
{
    /// <summary>
    /// Starts at -1, so that a first update with 0 seconds still writes the text.
    /// </summary>
    private int _lastSeconds = -1;

    public Text TextTimer { get; set; } = null!;

    public Image ImageSlider { get; set; } = null!;

    public void UpdateTimer(double leftTimeSeconds, int totalTimeSeconds)
    {
        // The image fills up as time runs out: 15 of 60 seconds left give 0.75. A total of 0
        // counts as finished.
        ImageSlider.Fill = totalTimeSeconds > 0 ? 1 - (float)(leftTimeSeconds / totalTimeSeconds) : 1;
        if ((int)leftTimeSeconds == _lastSeconds)
            return;

        _lastSeconds = (int)leftTimeSeconds;
        TextTimer.Value = TimeProviderExtensions.GetTimerValue(_lastSeconds);
    }
}
