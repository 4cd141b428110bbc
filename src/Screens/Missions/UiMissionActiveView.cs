using Game.Ui;

namespace Game.UiViews;

/// <summary>The current mission.</summary>
public sealed class UiMissionActiveView : UiView
{
    public Image Icon { get; set; } = null!;

    /// <summary>Shown if the mission replaces another one that can't be done at the moment.</summary>
    public SceneObject RootIsMock { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    /// <summary>Parent of the progress bar and its text.</summary>
    public SceneObject? RootProgress { get; set; }

    public Slider Slider { get; set; } = null!;

    public Text TextProgress { get; set; } = null!;

    public Button ButtonFlyToTarget { get; set; } = null!;

    /// <summary>The whole card. A click on it presses <see cref="ButtonFlyToTarget"/>.</summary>
    public Button ButtonCard { get; set; } = null!;

    public UiMissionResourcesView UiMissionResourcesView { get; set; } = null!;
}
