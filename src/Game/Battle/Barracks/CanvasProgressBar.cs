using Game.Ui;

namespace Game.Battle;

/// <summary>How far the next soldier is.</summary>
public class CanvasProgressBar : UiView
{
    public Slider? Slider { get; init; }
}
