using System.Globalization;

namespace Engine.Desktop;

/// <summary>An option on the command line.</summary>
/// <param name="Value">Placeholder for the option's value in the help text. Empty if the option has no value.</param>
public sealed record ProgramOption(string Name, string Value, string Help, Action<string> Apply);

/// <summary>The options that the game and the showcase share. Programs can add their own.</summary>
public sealed class ProgramOptions
{
    private readonly List<ProgramOption> _known;

    public ProgramOptions()
    {
        _known =
        [
            new("--headless", "", "Run without a window, in virtual time and as fast as possible",
                _ => IsHeadless = true),
            new("--seconds", "N", "Quit after N seconds", text => Seconds = Number(text, 0.001)),
            new("--pictures", "DIR", "Save screenshots to this folder", text => PicturesFolder = Folder(text)),
            new("--every", "SECONDS", "Time between two screenshots (default: 1)", text => PictureInterval = Number(text, 0.001)),
            new("--fps", "N", "Maximum frames per second, instead of the game's own limit; 0 for no limit",
                text => FramesPerSecond = (int)Number(text, 0)),
            new("--size", "WxH", "Size of the window (default: as last time; with --headless: 1280x720)",
                text =>
                {
                    Size = ReadSize(text);
                    HasSize = true;
                }),
            new("--card", "", "Draw as with a graphics card, even without one", _ => GraphicsDriver.ActsAsCard = true),
            new("--data", "DIR", "Keep saved games and settings in this folder",
                text => DataFolder = Folder(text)),
            new("--help", "", "Show this help", _ => WantsHelp = true),
        ];
    }

    public bool IsHeadless { get; private set; }

    public double? Seconds { get; private set; }

    public string? PicturesFolder { get; private set; }

    public double PictureInterval { get; private set; } = 1;

    public int? FramesPerSecond { get; private set; }

    public Vector2 Size { get; private set; } = new(1280, 720);

    public bool HasSize { get; private set; }

    /// <summary>Null for the default folder.</summary>
    public string? DataFolder { get; private set; }

    public bool WantsHelp { get; private set; }

    /// <summary>Arguments that aren't options, such as the name of a scene.</summary>
    public List<string> Words { get; } = [];

    public ProgramOptions With(ProgramOption option)
    {
        _known.Insert(_known.Count - 1, option);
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

            var option = _known.Find(known => known.Name == argument)
                ?? throw new FormatException($"There is no option {argument}; --help lists all options.");
            if (option.Value == "")
                option.Apply("");
            else if (i + 1 < arguments.Count)
                Apply(option, arguments[++i]);
            else
                throw new FormatException($"{argument} needs a value: {argument} {option.Value}");
        }

        return this;
    }

    public string Help(string usage)
    {
        var width = _known.Max(option => option.Name.Length + option.Value.Length) + 3;
        var lines = _known.Select(option => $"  {$"{option.Name} {option.Value}".PadRight(width)}{option.Help}");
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

    private static double Number(string text, double min)
    {
        var number = double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
        return double.IsFinite(number) && number >= min ? number : throw new FormatException();
    }

    private static string Folder(string text) => text.Length > 0 ? text : throw new FormatException();

    private static Vector2 ReadSize(string text)
    {
        var parts = text.Split('x');
        return parts.Length == 2
            ? new Vector2((int)Math.Min(Number(parts[0], 16), 16384), (int)Math.Min(Number(parts[1], 16), 16384))
            : throw new FormatException();
    }
}
