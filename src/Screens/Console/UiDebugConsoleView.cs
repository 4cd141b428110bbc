using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>Pages with buttons, and a field for a number or a name.</summary>
public sealed class UiDebugConsoleView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public UiCollection<UiDebugEntryView> Pages { get; set; } = null!;

    public UiCollection<UiDebugEntryView> Entries { get; set; } = null!;

    public TextInput Input { get; set; } = null!;
}

public sealed class UiDebugEntryView : UiView
{
    public Button Button { get; set; } = null!;

    public Text Caption { get; set; } = null!;

    /// <summary>What a press does now.</summary>
    public ConsoleEntry? Entry { get; set; }
}
