using Newtonsoft.Json;

namespace Content;

/// <summary>The data tables and translated texts. They are files in this project that are embedded in the assembly.</summary>
public static class TextFiles
{
    /// <summary>Folder of the translated texts among the game's assets.</summary>
    public const string LanguagesFolder = "Languages/";

    private const string TextsFolder = "Texts/";

    /// <summary>Names of the languages as in the settings table.</summary>
    public static IReadOnlyList<string> Languages { get; } =
    [
        .. typeof(TextFiles).Assembly.GetManifestResourceNames()
            .Where(static name => name.StartsWith(TextsFolder, StringComparison.Ordinal))
            .Select(static name => Path.GetFileNameWithoutExtension(name)).Order(),
    ];

    public static string? ReadTable(string name) => Read($"Tables/{name}.json");

    public static IReadOnlyDictionary<string, string> ReadTexts(string language) =>
        JsonConvert.DeserializeObject<Dictionary<string, string>>(Read($"{TextsFolder}{language}.json")
            ?? throw new ArgumentException($"[TextFiles] there is no file {TextsFolder}{language}.json"))!;

    private static string? Read(string name)
    {
        using var file = typeof(TextFiles).Assembly.GetManifestResourceStream(name);
        return file is null ? null : new StreamReader(file).ReadToEnd();
    }
}
