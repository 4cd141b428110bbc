namespace Game.UiViews.Console;

/// <summary>Some of what developers can do to a running game, as a list of buttons.</summary>
public interface IConsolePage
{
    string Name { get; }

    /// <summary>An answer has come from outside, and there is more to show.</summary>
    event Action? Changed
    {
        add { }
        remove { }
    }

    /// <summary>Asked for anew after every press.</summary>
    IEnumerable<ConsoleEntry> GetEntries();
}

/// <param name="Caption">What it does, or what it is and how much of it there is.</param>
/// <param name="Press">Gets what stands in the field below the list.</param>
public sealed record ConsoleEntry(string Caption, Action<string> Press)
{
    public ConsoleEntry(string caption, Action press) : this(caption, _ => press())
    {
    }
}
