using Game.Daily;
using Game.Missions;
using Game.Tables;
using Game.Upgrades;

namespace Game.Balancing;

/// <summary>Finds table cells that refer to something that doesn't exist.</summary>
public sealed class ReferenceCheck
{
    private readonly KnownNames _names;
    private readonly TableErrors _errors;
    private string _table = "";
    private int _row;

    private ReferenceCheck(KnownNames names, TableErrors errors)
    {
        _names = names;
        _errors = errors;
    }

    public static void Run(GameData gameData, KnownNames names, TableErrors errors)
    {
        var check = new ReferenceCheck(names, errors);
        foreach (var page in BalancePages.Shipped.OfType<RowsPage>())
            check.Check(page, page.GetRows(gameData));
    }

    private void Check(RowsPage page, IReadOnlyList<object> rows)
    {
        _table = page.Name;
        _row = 0;
        var columns = RowType.Of(page.RowType).Columns.Where(static column => column.Refers is not null).ToArray();
        foreach (var row in rows)
        {
            _row++;
            foreach (var column in columns)
                Check(column.Name, column.Refers!.Value, (string)column.Get(row)!);

            // The meaning of a parameter depends on the type of the mission or technology.
            if ((row as MissionData ?? (row as DailyMissionsScheme)?.Mission) is { } mission)
            {
                Check(NamedTypes.Of<Mission>().GetValueOrDefault(mission.MissionType)?.Parameters, mission.MissionType,
                    ("ParamX", mission.ParamX), ("ParamY", mission.ParamY), ("ParamZ", mission.ParamZ));
            }
            else if (row is TechnoSequencesScheme level)
            {
                Check(NamedTypes.Of<ITechnologiesUpgrade>().GetValueOrDefault(level.Type)?.Parameters, level.Type,
                    ("ValueX", level.ValueX), ("ValueY", level.ValueY));
            }
        }
    }

    private void Check(IReadOnlyList<ReferenceKind>? parameters, string kind, params (string Column, string Text)[] cells)
    {
        foreach (var (wanted, cell) in (parameters ?? []).Zip(cells))
        {
            if (cell.Text.Length == 0)
                _errors.Add(_table, _row, cell.Column, $"is empty; {kind} needs a {wanted}");
            else
                Check(cell.Column, wanted, cell.Text);
        }
    }

    private void Check(string column, ReferenceKind kind, string name)
    {
        if (name.Length > 0 && !_names.Has(kind, name))
            _errors.Add(_table, _row, column, $"there is no {kind} '{name}'");
    }
}
