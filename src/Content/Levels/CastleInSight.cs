using System.Numerics;
using Content.Models;
using Engine.Cameras;
using Engine.Landscapes;
using Engine.Scenes;
using Game.Buildings;

namespace Content.Levels;

/// <summary>
/// Widens the view of a camera, and lifts it, as far as the castle needs while the hero has it before him: no roof ends at
/// the upper edge of the picture. The hero stays where he is in it.
/// </summary>
internal sealed class CastleInSight(BuildingView castle) : SceneComponent
{
    /// <summary>Where feet and flags are seen, from -1 at the lower edge of the picture to 1 at the upper one.</summary>
    private const float FeetAt = -0.5f, FlagsAt = 0.88f;

    /// <summary>Degrees. Any wider, and the hero would be lost.</summary>
    private const float Widest = 58;

    /// <summary>Units to the side of the castle's middle: full view, and the usual one.</summary>
    private const float Before = 10, Beside = 20;

    /// <summary>Units before its middle, in the same way.</summary>
    private const float Away = 4, Near = -3;

    private const float Degree = MathF.PI / 180;

    /// <summary>Seconds in which two thirds of the way are done.</summary>
    private const float Calm = 0.7f;

    private (float View, float Pitch)? _usual;
    private float _share;

    protected override void OnEnabled() => _share = -1;

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;
        var (view, pitch) = _usual ??= (camera.FieldOfView, Transform.LocalEulerAngles.X);
        var feet = camera.Follow.Position;
        var middle = castle.Transform.Position;
        var turn = Rotations.Euler(0, camera.Heading(feet), 0);
        var way = Vector3.Transform(middle - feet, Quaternion.Inverse(turn));
        var wanted = Blend.Smooth(Beside, Before, MathF.Abs(way.X)) * Blend.Smooth(Near, Away, way.Z);
        _share = _share < 0 ? wanted : float.Lerp(_share, wanted, 1 - MathF.Exp(-Clock.UnscaledDelta / Calm));
        if (_share > 0.001f)
        {
            var eye = camera.Offset;
            var top = way.Y + Castle.Keep[castle.Level].Bounds.Max.Y;
            var (up, down) = (MathF.Atan((top - eye.Y) / (way.Z - eye.Z)), MathF.Atan(eye.Y / -eye.Z));
            var half = Math.Clamp(HalfView(up + down), view * Degree / 2, Widest * Degree / 2);
            // What the widest view doesn't hold is cut at the top: he is never at the lower edge.
            var lifted = MathF.Min(pitch, MathF.Max(MathF.Atan(FlagsAt * MathF.Tan(half)) - up,
                down + MathF.Atan(FeetAt * MathF.Tan(half))) / Degree);
            (view, pitch) = (float.Lerp(view, half * 2 / Degree, _share), float.Lerp(pitch, lifted, _share));
        }

        (camera.FieldOfView, Transform.LocalRotation) = (view, Rotations.Euler(pitch, 0, 0));
    }

    /// <summary>Half the field of view in which both are where they belong.</summary>
    /// <param name="between">The angle between feet and flags.</param>
    private static float HalfView(float between)
    {
        // The tangent of a sum, solved for the tangent of half the view.
        var (sum, product, tangent) = (FlagsAt - FeetAt, -FlagsAt * FeetAt, MathF.Tan(between));
        return MathF.Atan((MathF.Sqrt(sum * sum + 4 * product * tangent * tangent) - sum) / (2 * product * tangent));
    }
}
