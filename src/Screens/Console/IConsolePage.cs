namespace Game.UiViews.Console;

/// <summary>Some of what developers can do to a running game, as a list of buttons.</summary>
public interface IConsolePage
{
    string Name { get; }

    /// <summary>Asked for anew after every press and every second.</summary>
    IEnumerable<ConsoleEntry> GetEntries();
}

/// <param name="Caption">What it does, or what it is and how much of it there is.</param>
/// <param name="Press">Gets what stands in the field below the list.</param>
public sealed record ConsoleEntry(string Caption, Action<string> Press)
{
    public ConsoleEntry(string caption, Action press) : this(caption, _ => press())
    {
    }

    /// <summary>Something else has to be seen after the press.</summary>
    public bool ClosesConsole { get; init; }

    public static ConsoleEntry Switch(string what, bool isOn, Action<bool> set) =>
        new($"{what}: {(isOn ? "on" : "off")}", () => set(!isOn));

    /// <summary>Only to be read.</summary>
    public static ConsoleEntry Fact(string text) => new(text, static () => { });
}
