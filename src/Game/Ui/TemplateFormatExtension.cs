namespace Game.Ui;

/// <summary>Gains and losses as the player reads them. A colour is written like "FF8800".</summary>
public static class TemplateFormatExtension
{
    /// <summary>Percentages come in steps of so much.</summary>
    private const int ROUND_VALUE = 5;

    public static string ToFormatPercentPlus(this int value, string? color = null) => string.IsNullOrEmpty(color)
        ? $"+{value.ToRoundPercent()}%"
        : $"<size=25><color=#{color}>+{value}%</color></size>";

    public static string ToFormatPlus(this int value, string? color = null) => Signed("+", value, color);

    public static string ToFormatMinus(this int value, string? color = null) => Signed("-", value, color);

    public static int ToRoundPercent(this int value) => RoundPercent(value, ROUND_VALUE);

    /// <summary>The nearest multiple of the step, but at least one.</summary>
    public static int RoundPercent(float value, float step) =>
        (int)(MathF.Max(MathF.Round(value / step, MidpointRounding.ToEven), 1) * step);

    private static string Signed(string sign, int value, string? color)
    {
        var text = sign + value.ToFormatNumber();
        return string.IsNullOrEmpty(color) ? text : $"<color=#{color}>{text}</color>";
    }
}
