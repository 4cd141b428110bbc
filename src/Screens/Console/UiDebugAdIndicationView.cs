using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>A small panel that shows the state of advertisements and of automatic saving.</summary>
public sealed class UiDebugAdIndicationView : UiView
{
    public SceneObject RootAds { get; set; } = null!;

    public SceneObject RootAutoSave { get; set; } = null!;

    public Image ImageAutoSave { get; set; } = null!;

    /// <summary>Shown while the player is active.</summary>
    public Image ImageActivityIndicator { get; set; } = null!;

    /// <summary>Shown while the player is inactive.</summary>
    public Image ImageInActivityIndicator { get; set; } = null!;

    /// <summary>Seconds of inactivity left until an advertisement is shown.</summary>
    public Text TextInputInactivity { get; set; } = null!;

    public Image ImageAdIndicator { get; set; } = null!;

    public Text TextAdEventName { get; set; } = null!;
}
