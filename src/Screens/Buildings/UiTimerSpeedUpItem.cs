using Game.Ui;

namespace Game.UiViews;

/// <summary>Something takes its time, and can be hurried.</summary>
public sealed class UiTimerSpeedUpItem : UiTimeUpdate
{
    public Button ButtonSpeedup { get; set; } = null!;
}
