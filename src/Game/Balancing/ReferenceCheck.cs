/*
 * Run goes through the shipped pages that consist of rows and looks up each referring cell in
 * KnownNames. CheckPage handles columns that declare a fixed kind of reference, then
 * CheckParameters handles cells whose kind follows from the row's mission or technology type. Both
 * end in CheckName, which adds an error and lets the check go on. The table name and row number
 * are shared state that CheckPage sets before the checks that report them.
 */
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
    /// <summary>
    /// Counts from 1 within the current table, as it is raised before the row is checked.
    /// </summary>
    private int _rowNumber;

    private ReferenceCheck(KnownNames names, TableErrors errors)
    {
        _names = names;
        _errors = errors;
    }

    public static void Run(GameData gameData, KnownNames names, TableErrors errors)
    {
        var check = new ReferenceCheck(names, errors);
        foreach (var page in BalancePages.Shipped.OfType<RowsPage>())
            check.CheckPage(page, page.GetRows(gameData));
    }

    private void CheckPage(RowsPage page, IReadOnlyList<object> rows)
    {
        _table = page.Name;
        _rowNumber = 0;
        var columns = RowType.Of(page.RowType).Columns.Where(static column => column.Refers is not null).ToArray();
        foreach (var row in rows)
        {
            _rowNumber++;
            // A column that declares a reference must hold a non-null string, because of the cast
            // and the length test in CheckName.
            foreach (var column in columns)
                CheckName(column.Name, column.Refers!.Value, (string)column.Get(row)!);
            CheckParameters(row);
        }
    }

    /// <summary>Checks parameters whose meaning depends on the type of the mission or technology.</summary>
    private void CheckParameters(object row)
    {
        var mission = row as MissionData ?? (row as DailyMissionsScheme)?.Mission;
        if (mission is not null)
        {
            // An unknown type yields the default here, and CheckCells then checks none of the
            // parameters.
            CheckCells(NamedTypes.Of<Mission>().GetValueOrDefault(mission.MissionType), mission.MissionType,
                ("ParamX", mission.ParamX), ("ParamY", mission.ParamY), ("ParamZ", mission.ParamZ));
        }
        else if (row is TechnoSequencesScheme level)
        {
            CheckCells(NamedTypes.Of<ITechnologiesUpgrade>().GetValueOrDefault(level.Type), level.Type,
                ("ValueX", level.ValueX), ("ValueY", level.ValueY));
        }
    }

    private void CheckCells(Kind? type, string typeName, params (string Column, string Text)[] cells)
    {
        // Zip stops at the shorter side, so only parameters that the type declares are checked, in
        // order. With one declared parameter, ParamX is checked, while ParamY and ParamZ may hold
        // anything.
        foreach (var (referenceKind, cell) in (type?.Parameters ?? []).Zip(cells))
        {
            // A declared parameter is mandatory, so emptiness is reported here; CheckName would
            // let it pass.
            if (cell.Text.Length == 0)
                _errors.Add(_table, _rowNumber, cell.Column, $"is empty; {typeName} needs a {referenceKind}");
            else
                CheckName(cell.Column, referenceKind, cell.Text);
        }
    }

    private void CheckName(string column, ReferenceKind kind, string name)
    {
        // An empty cell means that the row refers to nothing, which is allowed for ordinary
        // columns.
        if (name.Length > 0 && !_names.Has(kind, name))
            _errors.Add(_table, _rowNumber, column, $"there is no {kind} '{name}'");
    }
}
