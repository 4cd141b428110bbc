using System.Numerics;
using Content.Buildings;
using Engine.Scenes;
using Game.Buildings;

namespace Content.Levels;

/// <summary>
/// Of houses that the picture's sides would cut off, a small turn shows more, or nothing. It also brings out marks from under
/// the buttons.
/// </summary>
internal sealed class HousesAtEdge(IReadOnlyList<BuildingView> houses)
{
    /// <summary>Degrees: the hero stays near the middle.</summary>
    private const int Most = 12, Step = 2;

    /// <summary>Units from the camera: what is nearer makes way for the view.</summary>
    private const float Near = 7;

    /// <summary>
    /// Square degrees of a house that a degree of turn has to be worth, and another turn than the last: it doesn't swing.
    /// </summary>
    private const float Effort = 4, Gain = 60;

    /// <summary>What a degree of a mark is worth, as above.</summary>
    private const float MarkWorth = 20;

    private const float Degree = MathF.PI / 180;

    private readonly List<(float Left, float Right)> _seen = [];
    private readonly MarksUnderButtons _marks = new(houses);
    private int _turn;

    /// <param name="heading">Degrees, from north to the east.</param>
    /// <param name="side">Degrees from the middle of the picture to its side.</param>
    /// <returns>Degrees to the right.</returns>
    public float Turn(Vector3 eye, float heading, float side)
    {
        var ahead = Rotations.Euler(0, -heading, 0);
        LookAround(eye, ahead);
        _marks.Find(eye, ahead, side);
        var least = Cut(_turn, side) - Gain;
        for (var turn = -Most; turn <= Most; turn += Step)
        {
            if (Cut(turn, side) is var cut && cut < least)
                (_turn, least) = (turn, cut);
        }

        return _turn;
    }

    private float Cut(int turn, float side)
    {
        var sum = Effort * Math.Abs(turn) + MarkWorth * _marks.Hidden(turn);
        foreach (var (left, right) in _seen)
        {
            sum += Part(right - turn + side, turn - side - left) * (right - left);
            sum += Part(side + turn - left, right - turn - side) * (right - left);
        }

        return sum;

        // A wall of which little is missing looks whole.
        static float Part(float inside, float outside) => MathF.Max(0, MathF.Min(inside, 2 * outside));
    }

    private void LookAround(Vector3 eye, Quaternion ahead)
    {
        _seen.Clear();
        foreach (var house in houses)
        {
            if (house.Level == 0)
                continue;
            // Its front looks south.
            var bounds = HomeLooks.All[house.BuildingData.Id][house.Level].Bounds;
            var (left, right, near) = (MathF.PI, -MathF.PI, float.MaxValue);
            for (var corner = 0; corner < 4; corner++)
            {
                var (x, z) = (corner % 2 == 0 ? bounds.Min.X : bounds.Max.X, corner < 2 ? bounds.Min.Z : bounds.Max.Z);
                var way = Vector3.Transform(house.Transform.Position - new Vector3(x, 0, z) - eye, ahead);
                var angle = MathF.Atan2(way.X, way.Z);
                (left, right, near) = (MathF.Min(left, angle), MathF.Max(right, angle), MathF.Min(near, way.Z));
            }

            if (near > Near)
                _seen.Add((left / Degree, right / Degree));
        }
    }
}
