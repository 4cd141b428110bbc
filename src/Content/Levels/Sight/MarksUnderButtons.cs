using System.Numerics;
using Game.Buildings;
using Game.World;

namespace Content.Levels;

/// <summary>The marks that the buttons in the picture's lower right corner hide: nobody can click on them.</summary>
internal sealed class MarksUnderButtons(IReadOnlyList<BuildingView> houses)
{
    /// <summary>How steeply the camera looks down on what lies as low in the picture as they, as a slope.</summary>
    private const float Least = 0.48f, Most = 0.72f;

    /// <summary>Share of half the picture's width that they take.</summary>
    private const float Width = 0.3f;

    /// <summary>Units from the middle of a mark to its rim.</summary>
    private const float Radius = 1.3f;

    private const float Degree = MathF.PI / 180;

    private readonly List<(float Left, float Right)> _low = [];
    private List<TriggerZone>? _marks;
    private float _corner;

    /// <param name="side">Degrees from the middle of the picture to its side.</param>
    public void Find(Vector3 eye, Quaternion ahead, float side)
    {
        _corner = MathF.Atan(MathF.Tan(side * Degree) * (1 - Width)) / Degree;
        _marks ??= [.. houses.SelectMany(static house => house.Object.GetAllInChildren<TriggerZone>(withInactive: true))
            .Where(static mark => mark.IsForHeroWhoStops)];
        _low.Clear();
        foreach (var mark in _marks)
        {
            var way = Vector3.Transform(mark.Transform.Position - eye, ahead);
            var (middle, half) = (MathF.Atan2(way.X, way.Z) / Degree, MathF.Atan(Radius / way.Z) / Degree);
            if (mark.Object.IsActiveInHierarchy && -way.Y / way.Z is > Least and < Most && middle > 0 && middle < side)
                _low.Add((middle - half, middle + half));
        }
    }

    /// <returns>Degrees of them that are hidden after such a turn to the right.</returns>
    public float Hidden(int turn)
    {
        var sum = 0f;
        foreach (var (left, right) in _low)
            sum += Math.Clamp(right - turn - _corner, 0, right - left);
        return sum;
    }
}
