using Engine.Net;
using Newtonsoft.Json;

namespace Game.Online;

/// <summary>
/// Addresses and keys of the online services. They are read from a file next to the saved games, so that they aren't part of
/// the program. A service without an address isn't used.
/// </summary>
public sealed record ServiceSettings
{
    public const string FileName = "services.json";

    /// <summary>
    /// URL of a JSON document. Its member "game_settings" replaces tables and settings of the game, and "version" is shown
    /// as their version.
    /// </summary>
    public string RemoteConfig { get; init; } = "";

    /// <summary>URL to which analytics events are posted in batches, as a JSON array.</summary>
    public string Analytics { get; init; } = "";

    /// <summary>URL to which logged errors are posted one at a time.</summary>
    public string Errors { get; init; } = "";

    /// <summary>Scheme, host and port of the game server that stores a copy of the saved game.</summary>
    public string CloudServer { get; init; } = "";

    public string CloudServerKey { get; init; } = "";

    /// <summary>URL of the database for saved games that players send to support.</summary>
    public string SaveStore { get; init; } = "";

    public string SupportPage { get; init; } = "";

    /// <summary>Whether to use sample advertisements and a sample store, to test the features that depend on them.</summary>
    public bool HasSamples { get; init; }

    /// <summary>
    /// Options for reading the file. Unknown settings are logged with their line, and the others are still used.
    /// </summary>
    private static JsonSerializerSettings Format => new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        Error = static (_, error) =>
        {
            if (error.ErrorContext.Error is not JsonSerializationException exception)
                return;

            var setting = error.ErrorContext.Member;
            Log.Error($"{FileName}, line {exception.LineNumber}: '{setting}' is unknown or invalid, and is ignored");
            error.ErrorContext.Handled = true;
        },
    };

    /// <summary>Loads the settings. They are all empty if the file doesn't exist or can't be read.</summary>
    public static ServiceSettings Load(DataFolder folder)
    {
        var path = folder.Combine(FileName);
        try
        {
            if (File.Exists(path))
            {
                var settings = JsonConvert.DeserializeObject<ServiceSettings>(File.ReadAllText(path), Format);
                if (settings is not null)
                    return settings.WithoutInsecureAddresses();
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            // The exception's message isn't logged, since it may contain a key.
            var line = exception is JsonReaderException { LineNumber: > 0 } jsonError ? $", line {jsonError.LineNumber}" : "";
            Log.Error($"{path}{line} can't be read ({exception.GetType().Name}); no online services are used");
        }

        return new ServiceSettings();
    }

    /// <summary>Removes unencrypted addresses, so that no player data is sent in plain text.</summary>
    private ServiceSettings WithoutInsecureAddresses() => this with
    {
        RemoteConfig = EmptyIfInsecure(RemoteConfig, nameof(RemoteConfig)),
        Analytics = EmptyIfInsecure(Analytics, nameof(Analytics)),
        Errors = EmptyIfInsecure(Errors, nameof(Errors)),
        CloudServer = EmptyIfInsecure(CloudServer, nameof(CloudServer)),
        SaveStore = EmptyIfInsecure(SaveStore, nameof(SaveStore)).TrimEnd('/'),
        SupportPage = EmptyIfInsecure(SupportPage, nameof(SupportPage)),
    };

    private static string EmptyIfInsecure(string? address, string name)
    {
        if (string.IsNullOrWhiteSpace(address))
            return "";
        if (Http.IsAllowed(address))
            return address;

        Log.Error($"{name} in {FileName} isn't an https address, and is ignored");
        return "";
    }
}
