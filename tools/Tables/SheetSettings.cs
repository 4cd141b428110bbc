using Newtonsoft.Json;

namespace Tables;

/// <summary>Locations of the spreadsheet pages.</summary>
public sealed record SheetSettings
{
    /// <summary>The address of the spreadsheet service.</summary>
    public string Service { get; init; } = "";

    /// <summary>
    /// The location of each page by name: a file, an address, or document and page number as "document/number".
    /// </summary>
    public IReadOnlyDictionary<string, string> Pages { get; init; } = new Dictionary<string, string>();

    /// <summary>Folder of the settings. Relative paths start here.</summary>
    [JsonIgnore]
    public string Folder { get; init; } = "";

    public static SheetSettings Read(string path) =>
        JsonConvert.DeserializeObject<SheetSettings>(File.ReadAllText(path))! with { Folder = Path.GetDirectoryName(path)! };

    /// <summary>Returns the file or address of a location.</summary>
    public string Resolve(string location)
    {
        if (location.StartsWith("http", StringComparison.Ordinal))
            return location;
        if (Path.GetExtension(location).Length > 0)
            return Path.Combine(Folder, location);

        var parts = location.Split('/').Select(Uri.EscapeDataString).ToArray();
        return parts is [var document, var page]
            ? $"{Service}/spreadsheets/d/{document}/export?format=csv&id={document}&gid={page}"
            : Path.Combine(Folder, location);
    }
}
