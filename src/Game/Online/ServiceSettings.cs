using Engine.Net;
using Newtonsoft.Json;

namespace Game.Online;

/// <summary>
/// Addresses and keys of the services around the game. They stand in a file beside the saved games, so that none is part
/// of the program. An address that is left empty means that nothing is sent there.
/// </summary>
public sealed record ServiceSettings
{
    public const string FileName = "services.json";

    /// <summary>
    /// Answers with a JSON document whose member "game_settings" replaces tables and switches of the game; "version" names it.
    /// </summary>
    public string RemoteConfig { get; init; } = "";

    /// <summary>Takes analytics events, some at a time, as a JSON list.</summary>
    public string Analytics { get; init; } = "";

    /// <summary>Takes errors of the log, one at a time.</summary>
    public string Errors { get; init; } = "";

    /// <summary>The game server that keeps a copy of the saved game: scheme, host and port.</summary>
    public string CloudServer { get; init; } = "";

    public string CloudServerKey { get; init; } = "";

    /// <summary>The document store for copies that players send to the support.</summary>
    public string SaveStore { get; init; } = "";

    public string SupportPage { get; init; } = "";

    /// <summary>
    /// Sample advertisements and a sample store take the place of a publisher's, so that one can try out what hangs on them.
    /// </summary>
    public bool HasSamples { get; init; }

    /// <summary>A wrong word is named with its place, and the rest holds.</summary>
    private static JsonSerializerSettings Reading => new()
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        Error = static (_, fault) =>
        {
            if (fault.ErrorContext.Error is not JsonSerializationException wrong)
                return;
            Log.Error($"{FileName}, line {wrong.LineNumber}: '{fault.ErrorContext.Member}' means nothing");
            fault.ErrorContext.Handled = true;
        },
    };

    /// <summary>All is empty without a file, or with one that can't be read.</summary>
    public static ServiceSettings Load(DataFolder folder)
    {
        var path = folder.Combine(FileName);
        try
        {
            if (File.Exists(path) && JsonConvert.DeserializeObject<ServiceSettings>(File.ReadAllText(path), Reading) is { } settings)
                return settings.WithoutOpenAddresses();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            // The text of the exception may hold a key.
            var place = exception is JsonReaderException { LineNumber: > 0 } fault ? $", line {fault.LineNumber}" : "";
            Log.Error($"{path}{place} can't be read ({exception.GetType().Name}); no service is used");
        }

        return new ServiceSettings();
    }

    /// <summary>Nothing of a player leaves his machine in the clear.</summary>
    private ServiceSettings WithoutOpenAddresses() => this with
    {
        RemoteConfig = Checked(RemoteConfig, nameof(RemoteConfig)),
        Analytics = Checked(Analytics, nameof(Analytics)),
        Errors = Checked(Errors, nameof(Errors)),
        CloudServer = Checked(CloudServer, nameof(CloudServer)),
        SaveStore = Checked(SaveStore, nameof(SaveStore)).TrimEnd('/'),
        SupportPage = Checked(SupportPage, nameof(SupportPage)),
    };

    private static string Checked(string? address, string name)
    {
        if (string.IsNullOrWhiteSpace(address))
            return "";
        if (Http.IsAllowed(address))
            return address;
        Log.Error($"{name} is no https address and stays unused");
        return "";
    }
}
