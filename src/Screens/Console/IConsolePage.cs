namespace Game.UiViews.Console;

/// <summary>A page of the debug console: a list of buttons.</summary>
public interface IConsolePage
{
    string Name { get; }

    /// <summary>Called every second and after every click.</summary>
    IEnumerable<ConsoleEntry> GetEntries();
}

/// <param name="Caption">Text of the button, which may contain a current value.</param>
/// <param name="Press">Called on a click, with the text of the input field.</param>
public sealed record ConsoleEntry(string Caption, Action<string> Press)
{
    public ConsoleEntry(string caption, Action press) : this(caption, _ => press())
    {
    }

    /// <summary>Whether a click also closes the console.</summary>
    public bool ClosesConsole { get; init; }

    public static ConsoleEntry Switch(string caption, bool isOn, Action<bool> set) =>
        new($"{caption}: {(isOn ? "on" : "off")}", () => set(!isOn));

    /// <summary>Creates an entry without an action, which only shows a text.</summary>
    public static ConsoleEntry Fact(string text) => new(text, static () => { });
}
