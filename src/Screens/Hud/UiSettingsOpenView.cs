using Game.Ui;

namespace Game.UiViews;

/// <summary>The button that opens the settings, and the elements next to it.</summary>
public sealed class UiSettingsOpenView : UiView
{
    public Button ButtonSettings { get; set; } = null!;

    /// <summary>Opens the debug console, if there is one.</summary>
    public Button DebugBtn { get; set; } = null!;

    public UiSettingsPopulationView PopulationView { get; set; } = null!;
}
