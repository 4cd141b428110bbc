/*
 * Compares the scene names in the island table with those of Island.All(), first from the table's
 * side and then from the islands' side, and finally counts the positions on the map. The three
 * checks don't depend on each other, so one run can report problems of each kind.
 */
using Content.Islands;
using Game.Balancing;
using Game.Tables;
using Game.World;

namespace Content.Tests.Rules;

/// <summary>Every island in the table exists, every island is in the table, and the map has a position for each.</summary>
internal sealed class IslandScenes : ContentRule
{
    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var rows = gameData.GetDataBase<IslandsData>()!.TableData;
        for (var i = 0; i < rows.Count; i++)
        {
            if (Island.All().All(island => island.Scene != rows[i].IslandScene))
            {
                errors.Add(nameof(IslandsData), i + 1, nameof(IslandsScheme.IslandScene),
                    $"there is no island '{rows[i].IslandScene}'");
            }
        }

        foreach (var island in Island.All().Where(island => rows.TrueForAll(row => row.IslandScene != island.Scene)))
        {
            errors.Add(nameof(IslandsData), rows.Count, nameof(IslandsScheme.IslandScene),
                $"needs a row for the island '{island.Scene}'");
        }

        var lands = gameData.GetDataBase<MapData>().TableData;
        // Each land with a background has five places, 0 to 4, and a place counts if its visual
        // has a name. Lands with 5 and 3 such places are enough for 8 rows, but not for 9.
        var places = lands.Where(static land => land.Background.Length > 0).Sum(static land =>
            Enumerable.Range(0, 5).Count(place => MapData.GetCastleBgVisualFromIndex(place, land).Length > 0));
        if (places < rows.Count)
        {
            errors.Add(nameof(MapData), lands.Count, nameof(MapScheme.Spot1),
                $"the map only has positions for {places} of {rows.Count} islands");
        }
    }
}
