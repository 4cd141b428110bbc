using Content.Models;

namespace Content.Units;

/// <summary>
/// He is what one sees first, at any hour and in any throng: a bright line runs round the hero, and the darker the evening, the
/// more he has a light of his own.
/// </summary>
/// <param name="parts">Of his body.</param>
internal sealed class LitByLamps(IReadOnlyList<MeshRenderer> parts) : SceneComponent
{
    /// <summary>By day and by night: along his edges, and in his shade.</summary>
    private const float DayRim = 0.36f, NightRim = 0.75f, DayLight = 0.22f, NightLight = 0.55f;

    /// <summary>So many that nobody sees one.</summary>
    private const int Steps = 12;

    private static readonly Material[] Shades = [.. Enumerable.Range(0, Steps + 1).Select(static step => new Material
    {
        OwnLight = float.Lerp(DayLight, NightLight, (float)step / Steps),
        Outline = Palette.Cloth,
    })];

    private int _step = -1;

    protected override void OnEnabled() => Light();

    protected override void OnUpdate() => Light();

    private void Light()
    {
        var step = (int)MathF.Round(Math.Clamp(Loop.Module<Daylight>().Lamps.R, 0, 1) * Steps);
        if (step == _step)
            return;
        _step = step;
        foreach (var part in parts)
            (part.Rim, part.Material) = (float.Lerp(DayRim, NightRim, (float)step / Steps), Shades[step]);
    }
}
