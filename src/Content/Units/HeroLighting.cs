using Content.Models;

namespace Content.Units;

/// <summary>
/// Makes the hero stand out from his surroundings by a bright outline and, the darker it is, by additional light.
/// </summary>
/// <param name="parts">The renderers of the body.</param>
internal sealed class HeroLighting(IReadOnlyList<MeshRenderer> parts) : SceneComponent
{
    /// <summary>Strength of the light at the edges by day.</summary>
    private const float DayRim = 0.36f;

    /// <summary>Strength of the light at the edges by night.</summary>
    private const float NightRim = 0.75f;

    /// <summary>Strength of the light in shaded areas by day.</summary>
    private const float DayLight = 0.22f;

    /// <summary>Strength of the light in shaded areas by night.</summary>
    private const float NightLight = 0.55f;

    /// <summary>Number of brightness levels between day and night. The changes are too small to be noticed.</summary>
    private const int Steps = 12;

    private static readonly Material[] Materials = [.. Enumerable.Range(0, Steps + 1).Select(static step => new Material
    {
        Emission = float.Lerp(DayLight, NightLight, (float)step / Steps),
        Outline = Palette.Cloth,
    })];

    private int _step = -1;

    protected override void OnEnabled() => UpdateLight();

    protected override void OnUpdate() => UpdateLight();

    private void UpdateLight()
    {
        var step = (int)MathF.Round(Math.Clamp(Loop.Module<Daylight>().Lamps.R, 0, 1) * Steps);
        if (step == _step)
            return;

        _step = step;
        foreach (var part in parts)
        {
            part.RimLight = float.Lerp(DayRim, NightRim, (float)step / Steps);
            part.Material = Materials[step];
        }
    }
}
