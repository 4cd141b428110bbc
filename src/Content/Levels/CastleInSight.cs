using System.Numerics;
using Content.Models;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Tweens;
using Game.Buildings;

namespace Content.Levels;

/// <summary>
/// Turns the view of a camera, widens and lifts it as far as the castle needs while the hero has it before him: it is
/// whole, or out of the picture. He stays at the same height in it.
/// </summary>
internal sealed class CastleInSight(BuildingView castle) : SceneComponent
{
    /// <summary>Where feet and flags are seen, from -1 at the lower edge of the picture to 1 at the upper one.</summary>
    private const float FeetAt = -0.64f, FlagsAt = 0.84f;

    /// <summary>Degrees. Any wider, and the hero would be lost.</summary>
    private const float Widest = 58;

    /// <summary>Units from its middle to its outermost wall, and a little air.</summary>
    private const float HalfWidth = 6;

    /// <summary>Degrees that this wall may ask for; more, and it is left out again.</summary>
    private const float MostAside = 50, TooFarAside = 53;

    /// <summary>Degrees by which it turns to a castle that stands aside, before it widens: the hero stays large.</summary>
    private const float Turn = 8;

    /// <summary>Degrees by which it looks past a castle of which only a corner would be seen.</summary>
    private const float Glance = 7;

    /// <summary>Units by which he has to be before its middle, and with which it is left out again.</summary>
    private const float Away = 2, Near = 0;

    private const float Degree = MathF.PI / 180;

    /// <summary>Seconds in which two thirds of the way are done.</summary>
    private const float Calm = 0.7f;

    /// <summary>Units a second. Who is faster has been put elsewhere.</summary>
    private const float Fastest = 20;

    private (float View, float Pitch)? _usual;
    private Vector3? _before;
    private Vector3 _pace;
    private bool _isWhole;
    private float _share;
    private float _aside;

    protected override void OnEnabled() => (_share, _before, _pace) = (-1, null, default);

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;
        var (view, pitch) = _usual ??= (camera.FieldOfView, Transform.LocalEulerAngles.X);
        var feet = Ahead(camera.Follow.Position);
        var turn = Rotations.Euler(0, camera.Heading(feet), 0);
        var way = Vector3.Transform(castle.Transform.Position - feet, Quaternion.Inverse(turn));
        var screen = Loop.Module<MainCamera>().View.ScreenSize;
        var (shape, distance) = (screen.X / screen.Y, MathF.Max(1, way.Z - camera.Offset.Z));
        var edge = MathF.Atan(MathF.Tan(view * Degree / 2) * shape);
        var wall = MathF.Atan((MathF.Abs(way.X) + HalfWidth) / distance);
        var towards = Math.Clamp(wall - edge, 0, Turn * Degree);
        var toWall = MathF.Atan(MathF.Tan(wall - towards) / shape);
        _isWhole = 2 * toWall / Degree < (_isWhole ? TooFarAside : MostAside) && way.Z > (_isWhole ? Near : Away);
        var corner = (edge - MathF.Atan((MathF.Abs(way.X) - HalfWidth) / distance)) / Degree;
        var aside = (_isWhole ? towards / Degree : -Math.Clamp(corner, 0, Glance)) * MathF.Sign(way.X);
        var step = _share < 0 ? 1 : Eases.Follow(Clock.UnscaledDelta, Calm);
        (_share, _aside) = (float.Lerp(_share, _isWhole ? 1 : 0, step), float.Lerp(_aside, aside, step));
        if (_share > 0.001f)
        {
            var (whole, lifted) = WholeView(way, camera.Offset, toWall, view, pitch);
            (view, pitch) = (float.Lerp(view, whole, _share), float.Lerp(pitch, lifted, _share));
        }

        (camera.FieldOfView, Transform.LocalRotation) = (view, Rotations.Euler(pitch, _aside, 0));
    }

    /// <summary>While he walks it turns to what will be right when it is there.</summary>
    private Vector3 Ahead(Vector3 place)
    {
        var step = place - (_before ?? place);
        _before = place;
        if (Clock.UnscaledDelta > 0 && step.Length() < Fastest * Clock.UnscaledDelta)
            _pace = Vector3.Lerp(_pace, step / Clock.UnscaledDelta, Eases.Follow(Clock.UnscaledDelta, Calm / 2));
        return place + _pace * Calm;
    }

    /// <param name="way">From the hero to the castle.</param>
    /// <param name="eye">From him, too.</param>
    /// <param name="toWall">Half the view that its outermost wall asks for.</param>
    /// <returns>In degrees, the field of view and the pitch that show all of it.</returns>
    private (float View, float Pitch) WholeView(Vector3 way, Vector3 eye, float toWall, float view, float pitch)
    {
        var top = way.Y + Castle.Keep[castle.Level].Bounds.Max.Y;
        var (up, down) = (MathF.Atan((top - eye.Y) / (way.Z - eye.Z)), MathF.Atan(eye.Y / -eye.Z));
        var half = Math.Clamp(MathF.Max(HalfView(up + down), toWall), view * Degree / 2, Widest * Degree / 2);
        // What the widest view doesn't hold is cut at the top: he is never at the lower edge.
        var lifted = MathF.Max(MathF.Atan(FlagsAt * MathF.Tan(half)) - up, down + MathF.Atan(FeetAt * MathF.Tan(half)));
        return (half * 2 / Degree, MathF.Min(pitch, lifted / Degree));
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
