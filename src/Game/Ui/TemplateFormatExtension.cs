namespace Game.Ui;

/// <summary>Formats increases and decreases for the player. Colours are written like "FF8800".</summary>
public static class TemplateFormatExtension
{
    /// <summary>Percentages are rounded to multiples of this number.</summary>
    private const int ROUND_VALUE = 5;

    /// <summary>Formats an increase in percent. It is only rounded if it has no colour.</summary>
    public static string ToFormatPercentPlus(this int value, string? color = null) => string.IsNullOrEmpty(color)
        ? $"+{value.ToRoundPercent()}%"
        : $"<size=25><color=#{color}>+{value}%</color></size>";

    public static string ToFormatPlus(this int value, string? color = null) => FormatSigned("+", value, color);

    public static string ToFormatMinus(this int value, string? color = null) => FormatSigned("-", value, color);

    public static int ToRoundPercent(this int value) => RoundPercent(value, ROUND_VALUE);

    /// <summary>Returns the nearest multiple of the step, but at least the step itself.</summary>
    public static int RoundPercent(float value, float step) =>
        (int)(MathF.Max(MathF.Round(value / step, MidpointRounding.ToEven), 1) * step);

    private static string FormatSigned(string sign, int value, string? color)
    {
        var text = sign + value.ToFormatNumber();
        return string.IsNullOrEmpty(color) ? text : $"<color=#{color}>{text}</color>";
    }
}
