using Content.Tests.Rules;
using Game.Balancing;
using Game.Tables;

namespace Content.Tests;

/// <summary>
/// Checks all authored content and lists each fault with its location. To add a rule, add a class to the folder Rules.
/// </summary>
public class ContentCheck
{
    [Fact]
    public void All_content_is_sound()
    {
        using var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        var assets = loop.Module<Assets>();
        GameContent.AddTo(assets);
        var gameData = assets.Get<GameData>(GameData.AssetPath);
        var names = new KnownNames(gameData, assets);
        var errors = TableLoader.LoadShipped(gameData, TextFiles.ReadTable);

        ReferenceCheck.Run(gameData, names, errors);
        Rows.Check(gameData, assets, errors);

        // Rules follow the names in the tables, so they only run if all of those exist.
        if (errors.All.Count == 0)
        {
            foreach (var rule in ContentRule.All())
                rule.Check(gameData, names, errors);
        }

        Faults.None(errors.All.Select(static error => $"{error}"));
    }
}
