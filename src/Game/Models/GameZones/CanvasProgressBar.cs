using Engine.Ui;
using Libs.OpenUI;

namespace Game.Models.GameZones;

/// <summary>How far the next soldier is.</summary>
public class CanvasProgressBar : UiView
{
    public Slider? Slider { get; init; }
}
