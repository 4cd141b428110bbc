using Game.Ui;

namespace Game.UiViews;

/// <summary>The player's level, and the progress to the next one.</summary>
public sealed class UiCastleProgressView : UiView
{
    public SceneObject LevelRoot { get; set; } = null!;

    public Slider Slider { get; set; } = null!;

    public Text TextProgress { get; set; } = null!;

    public Text TextLevel { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    /// <summary>Target of the animation for gained experience.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    /// <summary>Shown instead of the level when the player has reached the highest one.</summary>
    public SceneObject MaxLevelRoot { get; set; } = null!;

    public Text TextMaxLevel { get; set; } = null!;

    /// <summary>A full bar that covers the progress bar at the highest level.</summary>
    public SceneObject MaxLevelBar { get; set; } = null!;
}
