using Game.Ui;

namespace Game.UiViews;

/// <summary>The player's level, and how far the next one is.</summary>
public sealed class UiCastleProgressView : UiView
{
    public SceneObject LevelRoot { get; set; } = null!;

    public Slider Slider { get; set; } = null!;

    public Text TextProgress { get; set; } = null!;

    public Text TextLevel { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    /// <summary>Where experience flies to.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    /// <summary>Shown in place of the level when there is no next one.</summary>
    public SceneObject MaxLevelRoot { get; set; } = null!;

    public Text TextMaxLevel { get; set; } = null!;

    /// <summary>A full bar that covers the progress: experience leads nowhere any more.</summary>
    public SceneObject MaxLevelBar { get; set; } = null!;
}
