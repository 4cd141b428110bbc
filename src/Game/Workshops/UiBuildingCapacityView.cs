using Game.Ui;

namespace Game.Workshops;

/// <summary>How full a building's pile is.</summary>
public sealed class UiBuildingCapacityView : UiView
{
    public Image IconCurrency { get; set; } = null!;

    public Image ImageProgress { get; set; } = null!;

    public SceneObject IsFullRoot { get; set; } = null!;

    public SceneObject IsOnRoot { get; set; } = null!;
}
