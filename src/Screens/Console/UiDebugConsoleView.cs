using Game.Ui;

namespace Game.UiViews.Console;

/// <summary>The debug console: its pages, the buttons of the open page, and an input field.</summary>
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

    /// <summary>The entry that the button shows at the moment.</summary>
    public ConsoleEntry? Entry { get; set; }
}
