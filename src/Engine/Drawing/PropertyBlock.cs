namespace Engine.Drawing;

/// <summary>
/// Named values that a single model uses instead of its own: "Tint" and "Glow" are
/// colours, "Alpha" and "GlowStrength" are their opacities.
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
