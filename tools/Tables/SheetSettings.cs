using Newtonsoft.Json;

namespace Tables;

/// <summary>Where the pages of the spreadsheets are.</summary>
public sealed record SheetSettings
{
    /// <summary>The address of the spreadsheet service.</summary>
    public string Service { get; init; } = "";

    /// <summary>From the name of a page to its file, its address, or its document and number: "document/number".</summary>
    public IReadOnlyDictionary<string, string> Pages { get; init; } = new Dictionary<string, string>();

    /// <summary>Files are looked for beside the settings.</summary>
    [JsonIgnore]
    public string Folder { get; init; } = "";

    public static SheetSettings Read(string path) =>
        JsonConvert.DeserializeObject<SheetSettings>(File.ReadAllText(path))! with { Folder = Path.GetDirectoryName(path)! };

    /// <summary>The file or address that a place means.</summary>
    public string Resolve(string place)
    {
        if (place.StartsWith("http", StringComparison.Ordinal) || Path.GetExtension(place).Length > 0)
            return place.StartsWith("http", StringComparison.Ordinal) ? place : Path.Combine(Folder, place);
        var parts = place.Split('/').Select(Uri.EscapeDataString).ToArray();
        return parts is [var document, var page]
            ? $"{Service}/spreadsheets/d/{document}/export?format=csv&id={document}&gid={page}"
            : Path.Combine(Folder, place);
    }
}
