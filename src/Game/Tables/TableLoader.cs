using Game.Online;

namespace Game.Tables;

/// <summary>Fills the tables, from the files of the game or from outside.</summary>
public static class TableLoader
{
    /// <summary>Far above what all tables of the game take; nothing honest is larger.</summary>
    private const int MostRemoteCharacters = 8_000_000;

    /// <summary>Fills all tables with what is sound in their files, and says what isn't.</summary>
    /// <param name="textOf">The text of a file by its name; null if it is missing.</param>
    public static TableFaults LoadShipped(GameData gameData, Func<string, string?> textOf)
    {
        var faults = new TableFaults();
        foreach (var page in BalancePages.Shipped)
        {
            if (textOf(page.Name) is { } text)
                page.Read(gameData, text, faults)?.Invoke();
            else
                faults.Add(page.Name, 0, "", "is missing");
        }

        return faults;
    }

    /// <summary>All or nothing: tables refer to each other. Those that are left out stay as they are shipped.</summary>
    public static void LoadRemote(GameData gameData, QuorvoKitGameConfig config)
    {
        var texts = BalancePages.Remote.Select(page => (Page: page, Text: config.GetTable(page.Key) ?? "")).ToArray();
        if (texts.Sum(static page => (long)page.Text.Length) > MostRemoteCharacters)
        {
            Log.Error("the remote configuration is too large; the shipped tables stay");
            return;
        }

        var faults = new TableFaults();
        var steps = new List<Action>();
        foreach (var (page, text) in texts)
        {
            if (text.Length == 0)
                Log.Error($"GameData GetActualData error not set data from remote config. Path = {page.Name}");
            else if (page.Read(gameData, text, faults) is { } step)
                steps.Add(step);
        }

        faults.WriteToLog();
        if (!faults.All.All(static fault => fault.IsHarmless))
        {
            Log.Error("the remote configuration has faults; the shipped tables stay");
            return;
        }

        gameData.HasRemoteTables = true;
        foreach (var step in steps)
            step();
    }
}
