using Game.Tables;

namespace Game.Balancing;

/// <summary>Loads the balance tables from the files of the game or from a remote configuration.</summary>
public static class TableLoader
{
    /// <summary>
    /// Maximum length of all tables in a remote configuration, in characters. It is far more than those of the game need.
    /// </summary>
    private const int MaxRemoteCharacters = 8_000_000;

    /// <summary>Loads all tables from their files. Invalid parts are skipped and returned as errors.</summary>
    /// <param name="getText">Returns the text of the file with this name, or null if it is missing.</param>
    public static TableErrors LoadShipped(GameData gameData, Func<string, string?> getText)
    {
        var errors = new TableErrors();
        foreach (var page in BalancePages.Shipped)
        {
            if (getText(page.Name) is { } text)
                page.Read(gameData, text, errors)?.Invoke();
            else
                errors.Add(page.Name, 0, "", "is missing");
        }

        return errors;
    }

    /// <summary>Whether all tables are there. Only technologies and converters are optional.</summary>
    /// <param name="missing">Names of the missing tables. Empty if there are no tables at all, but only settings.</param>
    public static bool IsValid(this QuorvoKitGameConfig config, out string[] missing)
    {
        var required = BalancePages.Remote.Select(static page => page.Key)
            .Except(["technologies_data", "converters_data"]).ToArray();
        missing = Array.FindAll(required, key => string.IsNullOrEmpty(config.GetTable(key)));
        var isComplete = missing.Length == 0;
        if (missing.Length == required.Length)
            missing = [];

        return isComplete;
    }

    /// <summary>
    /// Replaces tables by those of a remote configuration. If one of them has errors, none is used, since tables refer to
    /// each other. Tables that are missing stay as they are.
    /// </summary>
    public static void ApplyRemoteConfigs(this GameData gameData, QuorvoKitGameConfig config)
    {
        var texts = BalancePages.Remote.Select(page => (Page: page, Text: config.GetTable(page.Key) ?? "")).ToArray();
        if (texts.Sum(static page => (long)page.Text.Length) > MaxRemoteCharacters)
        {
            Log.Error("the remote configuration is too large; the game keeps its own tables");
            return;
        }

        var errors = new TableErrors();
        var changes = new List<Action>();
        foreach (var (page, text) in texts)
        {
            if (text.Length == 0)
                Log.Error($"GameData GetActualData error not set data from remote config. Path = {page.Name}");
            else if (page.Read(gameData, text, errors) is { } change)
                changes.Add(change);
        }

        errors.WriteToLog();
        if (!errors.All.All(static error => error.IsHarmless))
        {
            Log.Error("the remote configuration has errors; the game keeps its own tables");
            return;
        }

        gameData.HasRemoteTables = true;
        foreach (var change in changes)
            change();
    }
}
