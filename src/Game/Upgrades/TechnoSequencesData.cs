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

    /// <summary>Seconds until the level is learned, or 0 if it is learned at once.</summary>
    [Column("learnTime")]
    public int LearnTime { get; init; }

    public int GetIntParseValueX() => ParseInt(ValueX, nameof(GetIntParseValueX));

    public int GetIntParseValueY() => ParseInt(ValueY, nameof(GetIntParseValueY));

    public float GetFloatParseValueX() => ParseFloat(ValueX, nameof(GetFloatParseValueX));

    public float GetFloatParseValueY() => ParseFloat(ValueY, nameof(GetFloatParseValueY));

    public override string ToString() =>
        $"type: {Type}, valueX: {ValueX}, valueY: {ValueY}, price: {Price}, learnTime: {LearnTime}";

    private int ParseInt(string text, string callerName) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : LogParseError(callerName);

    private float ParseFloat(string text, string callerName) =>
        float.TryParse(text, NumberStyles.Float, Comma, out var value) ? value : LogParseError(callerName);

    /// <summary>Logs the error and returns 0, which is used instead of the value.</summary>
    private int LogParseError(string callerName)
    {
        Log.Error($"{callerName} parse error {this}");
        return 0;
    }
}
