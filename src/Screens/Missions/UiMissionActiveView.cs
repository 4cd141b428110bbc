using Game.Ui;

namespace Game.UiViews;

/// <summary>The task of the moment.</summary>
public sealed class UiMissionActiveView : UiView
{
    public Image Icon { get; set; } = null!;

    /// <summary>Shown for a task that only makes way for another one.</summary>
    public SceneObject RootIsMock { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    /// <summary>Holds bar and number.</summary>
    public SceneObject? RootProgress { get; set; }

    public Slider Slider { get; set; } = null!;

    public Text TextProgress { get; set; } = null!;

    public Button ButtonFlyToTarget { get; set; } = null!;

    /// <summary>The whole card, which does the same.</summary>
    public Button ButtonCard { get; set; } = null!;

    public UiMissionResourcesView UiMissionResourcesView { get; set; } = null!;
}
