using Game.Ui;

namespace Game.UiViews;

/// <summary>A timer that can be sped up.</summary>
public sealed class UiTimerSpeedUpItem : UiTimeUpdate
{
    public Button ButtonSpeedup { get; set; } = null!;
}
