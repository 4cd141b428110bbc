/*
 * Turns the command line into properties through a table of options, each pairing a name with an
 * action that stores its value. Programs extend the table first, then have the arguments read one
 * by one, and each match runs its action at once, so a repeated option overwrites its earlier
 * value. The parsers signal bad text with a bare FormatException, which is replaced on the way out
 * by a message naming the option. The help text is built from the same table.
 */
using System.Globalization;

namespace Engine.Desktop;

/// <summary>An option on the command line.</summary>
/// <param name="Value">Placeholder for the option's value in the help text. Empty if the option has no value.</param>
public sealed record ProgramOption(string Name, string Value, string Help, Action<string> Apply);

/// <summary>The options that the game and the showcase share. Programs can add their own.</summary>
public sealed class ProgramOptions
{
    private readonly List<ProgramOption> _options;

    public ProgramOptions()
    {
        _options =
        [
            new("--headless", "", "Run without a window, in virtual time and as fast as possible",
                _ => IsHeadless = true),
            new("--seconds", "N", "Quit after N seconds", text => Seconds = ParseNumber(text, 0.001)),
            new("--pictures", "DIR", "Save screenshots to this folder", text => PicturesFolder = ParseFolder(text)),
            new("--every", "SECONDS", "Time between two screenshots (default: 1)",
                text => PictureInterval = ParseNumber(text, 0.001)),
            new("--fps", "N", "Maximum frames per second, instead of the game's own limit; 0 for no limit",
                text => FramesPerSecond = (int)ParseNumber(text, 0)),
            new("--size", "WxH", "Size of the window (default: as last time; with --headless: 1280x720)",
                text =>
                {
                    Size = ParseSize(text);
                    HasSize = true;
                }),
            new("--card", "", "Draw as with a graphics card, even without one", _ => GraphicsDriver.ActsAsCard = true),
            new("--data", "DIR", "Keep saved games and settings in this folder",
                text => DataFolder = ParseFolder(text)),
            new("--help", "", "Show this help", _ => WantsHelp = true),
        ];
    }

    public bool IsHeadless { get; private set; }

    public double? Seconds { get; private set; }

    public string? PicturesFolder { get; private set; }

    public double PictureInterval { get; private set; } = 1;

    public int? FramesPerSecond { get; private set; }

    public Vector2 Size { get; private set; } = new(1280, 720);

    /// <summary>
    /// Tells a size from the command line apart from the default in Size, even if both are
    /// 1280x720.
    /// </summary>
    public bool HasSize { get; private set; }

    /// <summary>Folder for saved games and settings; null for the default one.</summary>
    public string? DataFolder { get; private set; }

    public bool WantsHelp { get; private set; }

    /// <summary>Arguments that aren't options, such as the name of a scene.</summary>
    public List<string> Words { get; } = [];

    /// <summary>
    /// Must be called before Read, which only knows the options in the list at that time. Returns
    /// the same object, so calls can be chained.
    /// </summary>
    public ProgramOptions With(ProgramOption option)
    {
        // Inserts before the last entry, so that --help stays at the end of the help text.
        _options.Insert(_options.Count - 1, option);
        return this;
    }

    /// <summary>
    /// Reads the command line. If it is invalid, a <see cref="FormatException"/> has a message for the player.
    /// </summary>
    public ProgramOptions Read(IReadOnlyList<string> arguments)
    {
        for (var i = 0; i < arguments.Count; i++)
        {
            var argument = arguments[i];
            if (!argument.StartsWith('-'))
            {
                Words.Add(argument);
                continue;
            }

            // Names must match exactly, including case; "--seconds=5" is not found.
            var option = _options.Find(candidate => candidate.Name == argument)
                ?? throw new FormatException($"There is no option {argument}; --help lists all options.");
            if (option.Value == "")
            {
                option.Apply("");
                continue;
            }

            // The next argument is the value even if it starts with a dash: "--seconds -5" fails
            // in ParseNumber, not as an unknown option.
            i++;
            if (i == arguments.Count)
                throw new FormatException($"{argument} needs a value: {argument} {option.Value}");

            Apply(option, arguments[i]);
        }

        return this;
    }

    public string Help(string usage)
    {
        // The 3 covers the space between name and value plus a gap of two. "--every SECONDS" has 7
        // + 7 letters, so the width is 17 and the text fills 15.
        var width = _options.Max(option => option.Name.Length + option.Value.Length) + 3;
        var lines = _options.Select(option => $"  {$"{option.Name} {option.Value}".PadRight(width)}{option.Help}");
        return $"Usage: {usage}\n\n{string.Join('\n', lines)}";
    }

    private static void Apply(ProgramOption option, string value)
    {
        try
        {
            option.Apply(value);
        }
        catch (FormatException)
        {
            throw new FormatException($"'{value}' is not a valid value for {option.Name} {option.Value}");
        }
    }

    /// <summary>
    /// Accepts a point as the decimal separator whatever the system's language. Infinity and NaN
    /// are rejected, as is anything below the minimum.
    /// </summary>
    private static double ParseNumber(string text, double min)
    {
        var number = double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        return double.IsFinite(number) && number >= min ? number : throw new FormatException();
    }

    private static string ParseFolder(string text) => text.Length > 0 ? text : throw new FormatException();

    private static Vector2 ParseSize(string text)
    {
        var parts = text.Split('x');
        if (parts.Length != 2)
            throw new FormatException();

        // Sides below 16 are rejected, but those above 16384 are lowered to it, and fractions are
        // cut off: "20000x600.5" gives 16384 by 600.
        var width = Math.Min(ParseNumber(parts[0], 16), 16384);
        var height = Math.Min(ParseNumber(parts[1], 16), 16384);
        return new Vector2((int)width, (int)height);
    }
}
