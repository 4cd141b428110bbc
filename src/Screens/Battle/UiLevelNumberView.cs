using Game.Ui;

namespace Game.UiViews;

/// <summary>The heading of an island.</summary>
public sealed class UiLevelNumberView : UiView
{
    public Text TextLevel { get; set; } = null!;

    /// <summary>How many soldiers the hero has left.</summary>
    public Text TextSoldiers { get; set; } = null!;

    /// <summary>What has happened, or will soon.</summary>
    public Text TextNotice { get; set; } = null!;

    public Text TextDefeatTimer { get; set; } = null!;

    public SceneObject DefeatTimerRoot { get; set; } = null!;

    public UiStarsView StarsView { get; set; } = null!;
}
