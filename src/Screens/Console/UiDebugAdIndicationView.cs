using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>A small panel for whoever tests advertisements and kept games.</summary>
public sealed class UiDebugAdIndicationView : UiView
{
    public SceneObject RootAds { get; set; } = null!;

    public SceneObject RootAutoSave { get; set; } = null!;

    public Image ImageAutoSave { get; set; } = null!;

    /// <summary>Shown while the player does something.</summary>
    public Image ImageActivityIndicator { get; set; } = null!;

    /// <summary>Shown while he does nothing.</summary>
    public Image ImageInActivityIndicator { get; set; } = null!;

    /// <summary>Seconds until idleness is interrupted.</summary>
    public Text TextInputInactivity { get; set; } = null!;

    public Image ImageAdIndicator { get; set; } = null!;

    public Text TextAdEventName { get; set; } = null!;
}
