/*
 * Checks how the text of a table becomes a list of rows, and how faults in it are reported.
 * TableJson.DeserializeList takes the JSON, a table name for the messages and a TableErrors that
 * collects them. A faulty cell or row costs one message and leaves a list, while a text without
 * usable rows gives null. The last test covers Utilities.Split, which cuts a line of
 * comma-separated text into cells.
 */
using Game.Tables;
using Game.Trade;
using Game.Workshops;

namespace Game.Tests.Tables;

public class TableJsonTests
{
    /// <summary>
    /// Rows count from 1. The amount with twenty digits is reported as 2147483647, so it is cut to
    /// the range of int before the limit of 1000000000 applies. A repeat means the same id and
    /// level: Hut 2 may stand beside Hut 1.
    /// </summary>
    [Theory]
    [InlineData("""{"id": "Hut", "level": "abc"}""", "row 1, column level: \"abc\" is not a number")]
    [InlineData("""{"id": "Hut", "level": 1.5}""", "row 1, column level: 1.5 is not a whole number")]
    [InlineData("""{"id": ["Hut"], "level": 1}""", "row 1, column id: [\"Hut\"] is not a single value")]
    [InlineData("""{"id": "Hut", "level": 1, "outAmount": -3}""", "row 1, column outAmount: -3 is too small; 0 is used")]
    [InlineData("""{"id": "Hut", "level": 1, "outAmount": 99999999999999999999}""", "row 1, column outAmount: 2147483647 is too large; 1000000000 is used")]
    [InlineData("""{"id": "Hut", "level": 1, "colour": "red"}""", "row 1, column colour: is unknown and ignored")]
    [InlineData("""{"level": 1}""", "id: this column is missing")]
    [InlineData("""{"id": "Hut", "level": 1}, 7""", "row 2: 7 is not a row")]
    [InlineData("""{"id": "Hut", "level": 1}, {"id": "Hut", "level": 2}, {"id": "Hut", "level": 1}""", "row 3, column id: repeats Hut 1; only the first one is used")]
    public void A_fault_is_reported_with_its_place_and_the_rest_is_read(string rows, string message)
    {
        var errors = new TableErrors();
        // With two dollar signs only double braces insert a value, so the single braces stay part
        // of the JSON.
        var list = TableJson.DeserializeList<ConvertersDataVo>($$"""{"list": [{{rows}}]}""", "Mills", errors);

        Assert.Equal($"[Mills] {message}", Assert.Single(errors.All).ToString());
        Assert.NotNull(list);
        // Equal rows would show that a repeat was reported but kept.
        Assert.Equal(list.Count, list.Distinct().Count());
    }

    [Theory]
    [InlineData("")]
    [InlineData("[1, 2")]
    [InlineData("""{"rows": []}""")]
    [InlineData("""{"list": []}""")]
    public void A_text_that_is_no_table_gives_nothing(string text)
    {
        var errors = new TableErrors();
        Assert.Null(TableJson.DeserializeList<ConvertersDataVo>(text, "Mills", errors));
        Assert.Single(errors.All);
    }

    [Fact]
    public void Cells_are_read_as_people_write_them()
    {
        var errors = new TableErrors();
        // Numbered columns count from 1, so MaxCapacity2 and Currency2 fill Slots[1]. Numbers may
        // be quoted and may have a decimal comma.
        const string text = """
            {"list": [{"BuildingID": "Stall", "MaxCapacity2": "12", "Currency2": "Wood", "ServiceSpeedBotCashier": "1,5"}]}
            """;
        var list = TableJson.DeserializeList<MarketScheme>(text, "Markets", errors)!;

        Assert.Empty(errors.All);
        var row = Assert.Single(list);
        Assert.Equal("Stall", row.BuildingID);
        Assert.Equal("Wood", row.Slots[1].Currency);
        Assert.Equal(12, row.Slots[1].MaxCapacity);
        Assert.Equal(1.5f, row.ServiceSpeedBotCashier);
    }

    /// <summary>
    /// A comma inside quotes doesn't split, and the quotes are dropped. A comma at the end adds an
    /// empty cell, and an empty line is one empty cell.
    /// </summary>
    [Theory]
    [InlineData("a,b,c", new[] { "a", "b", "c" })]
    [InlineData("a,\"b,c\",d", new[] { "a", "b,c", "d" })]
    [InlineData("a,\"b,c\"", new[] { "a", "b,c" })]
    [InlineData("a,", new[] { "a", "" })]
    [InlineData("", new[] { "" })]
    public void A_line_of_a_sheet_falls_into_its_cells(string line, string[] cells) =>
        Assert.Equal(cells, Utilities.Split(line));
}
