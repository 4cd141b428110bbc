using Game.Ui;

namespace Game.Workshops;

/// <summary>Shows the progress of a building, and whether its pile is full.</summary>
public sealed class UiBuildingCapacityView : UiView
{
    public Image IconCurrency { get; set; } = null!;

    public Image ImageProgress { get; set; } = null!;

    public SceneObject IsFullRoot { get; set; } = null!;

    public SceneObject IsOnRoot { get; set; } = null!;
}
