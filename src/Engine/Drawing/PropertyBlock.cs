namespace Engine.Drawing;

/// <summary>
/// Values by name that one model shows instead of its own: "Tint" and "Glow" are colours, "Alpha" and "GlowStrength"
/// single numbers for their opacity.
/// </summary>
public sealed class PropertyBlock
{
    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<string, float> _numbers = [];

    public void Set(string name, Color value) => _colors[name] = value;

    public void Set(string name, float value) => _numbers[name] = value;

    internal Color Get(string color, string alpha, Color unset)
    {
        var value = _colors.GetValueOrDefault(color, unset);
        return _numbers.TryGetValue(alpha, out var number) ? value.WithAlpha(number) : value;
    }
}
