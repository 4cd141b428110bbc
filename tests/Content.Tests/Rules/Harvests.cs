/*
 * Takes the names of the harvestable objects and the ObjectID column as two sets, and reports the
 * names that are found in only one of them.
 */
using Content.Places;
using Game.Balancing;
using Game.Harvest;
using Game.Tables;

namespace Content.Tests.Rules;

/// <summary>Every harvestable object has a row in the table, and every row belongs to an object.</summary>
public sealed class Harvests : ContentRule
{
    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var rows = gameData.GetDataBase<InteractiveObjectsData>().TableData.ConvertAll(static row => row.ObjectID);
        foreach (var name in Harvestables.Names.Except(rows))
        {
            // There is no row to point at, so the error is placed at the last one.
            errors.Add(nameof(InteractiveObjectsData), rows.Count, nameof(InteractiveObjectScheme.ObjectID),
                $"needs a row for '{name}'");
        }

        foreach (var name in rows.Except(Harvestables.Names))
        {
            // Except drops duplicates, so a wrong name in several rows is reported once, at its
            // first row.
            errors.Add(nameof(InteractiveObjectsData), rows.IndexOf(name) + 1, nameof(InteractiveObjectScheme.ObjectID),
                $"no object is called '{name}': remove the row");
        }
    }
}
