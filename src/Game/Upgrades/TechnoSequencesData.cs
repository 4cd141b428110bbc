using System.Globalization;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>A level of a technology: what it does, by how much, and what it costs.</summary>
public sealed record TechnoSequencesData
{
    // The tables of technologies are written with a decimal comma. "0.5" is an error there.
    private static readonly NumberFormatInfo Comma = new() { NumberDecimalSeparator = ",", NumberGroupSeparator = "" };

    /// <summary>The kind of effect, such as "Sellprice_X_plus_Y".</summary>
    [Column("type")]
    [Refers(ReferenceKind.TechnologyKind)]
    public string Type { get; init; } = "";

    [Column("valueX")]
    public string ValueX { get; init; } = "";

    [Column("valueY")]
    public string ValueY { get; init; } = "";

    [Column("price")]
    public CurrencyAmount? Price { get; init; }

    /// <summary>Seconds, or 0 if it is learned at once.</summary>
    [Column("learnTime")]
    public int LearnTime { get; init; }

    public int GetIntParseValueX() => ParseInt(ValueX, nameof(GetIntParseValueX));

    public int GetIntParseValueY() => ParseInt(ValueY, nameof(GetIntParseValueY));

    public float GetFloatParseValueX() => ParseFloat(ValueX, nameof(GetFloatParseValueX));

    public float GetFloatParseValueY() => ParseFloat(ValueY, nameof(GetFloatParseValueY));

    public override string ToString() =>
        $"type: {Type}, valueX: {ValueX}, valueY: {ValueY}, price: {Price}, learnTime: {LearnTime}";

    private int ParseInt(string text, string asked) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : Fail(asked);

    private float ParseFloat(string text, string asked) =>
        float.TryParse(text, NumberStyles.Float, Comma, out var value) ? value : Fail(asked);

    private int Fail(string asked)
    {
        Log.Error($"{asked} parse error {this}");
        return 0;
    }
}
