using Newtonsoft.Json;

namespace Content;

/// <summary>The tables and the player's texts, which are files beside the code and travel inside the program.</summary>
public static class TextFiles
{
    public const string LanguagesFolder = "Languages/";

    private const string TextsFolder = "Texts/";

    /// <summary>The names of the languages, as the settings table writes them.</summary>
    public static IReadOnlyList<string> Languages { get; } =
    [
        .. typeof(TextFiles).Assembly.GetManifestResourceNames()
            .Where(static name => name.StartsWith(TextsFolder, StringComparison.Ordinal))
            .Select(static name => Path.GetFileNameWithoutExtension(name)).Order(),
    ];

    public static string? ReadTable(string name) => Read($"Tables/{name}.json");

    /// <summary>The texts of a language by their keys.</summary>
    public static IReadOnlyDictionary<string, string> ReadTexts(string language) =>
        JsonConvert.DeserializeObject<Dictionary<string, string>>(Read($"{TextsFolder}{language}.json")
            ?? throw new ArgumentException($"[TextFiles] no texts in {language}"))!;

    private static string? Read(string name)
    {
        using var file = typeof(TextFiles).Assembly.GetManifestResourceStream(name);
        return file is null ? null : new StreamReader(file).ReadToEnd();
    }
}
