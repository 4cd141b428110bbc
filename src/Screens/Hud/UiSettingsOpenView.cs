using Game.Ui;

namespace Game.UiViews;

/// <summary>The button to the settings, and what stands beside it.</summary>
public sealed class UiSettingsOpenView : UiView
{
    public Button ButtonSettings { get; set; } = null!;

    /// <summary>To the console, where there is one.</summary>
    public Button DebugBtn { get; set; } = null!;

    public UiSettingsPopulationView PopulationView { get; set; } = null!;
}
