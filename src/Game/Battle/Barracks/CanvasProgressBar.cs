using Game.Ui;

namespace Game.Battle;

/// <summary>Training progress of the next soldier.</summary>
public class CanvasProgressBar : UiView
{
    public Slider? Slider { get; init; }
}
