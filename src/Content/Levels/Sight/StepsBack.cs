using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Tweens;
using Game.Guide;
using Game.World;

namespace Content.Levels;

/// <summary>
/// A flat camera shows little of what lies before somebody who walks towards it: then it steps back, and he sees where he
/// goes. So it does while the mark that he looks for lies there.
/// </summary>
/// <param name="way">How far, while he walks at his usual pace.</param>
internal sealed class StepsBack(Vector3 way) : SceneComponent
{
    /// <summary>Units a second. Who is faster has been put elsewhere.</summary>
    private const float Pace = 6, Fastest = 20;

    /// <summary>Seconds in which two thirds of the way are done: short turns are no reason to move.</summary>
    private const float Calm = 0.9f;

    /// <summary>Share of the way in a second, so that the camera comes to a stand.</summary>
    private const float Slowest = 0.1f;

    /// <summary>Units from him to marks that are always seen, and how many more each step back shows.</summary>
    private const float Seen = 1, Shown = 4;

    /// <summary>Units from him to the last mark that is worth it: from behind its building he is that far.</summary>
    private const float Farthest = 8;

    /// <summary>Units to each side: farther out a mark is past the picture's edge.</summary>
    private const float Aside = 6.5f;

    private Vector3 _offset;
    private Vector3? _before;
    private float _share;

    protected override void OnEnabled()
    {
        (_before, _share) = (null, 0);
        if (_offset == default)
            _offset = Get<VirtualCamera>()!.Offset;
    }

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists() || Clock.Delta <= 0)
            return;
        var place = camera.Follow.Position;
        var speed = ((_before ?? place).Z - place.Z) / Clock.Delta;
        _before = place;
        var wanted = speed > Fastest ? _share : MathF.Max(Math.Clamp(speed / Pace, 0, 1), ShareFor(MarkFrom(place, camera)));
        _share = Eases.Approach(_share, wanted, Clock.Delta, Calm, Slowest);
        camera.Offset = _offset + way * _share;
    }

    /// <param name="mark">From him, as the camera sees it.</param>
    private static float ShareFor(Vector3 mark) =>
        -mark.Z < Farthest && MathF.Abs(mark.X) < Aside ? (-mark.Z - Seen) / Shown : 0;

    private Vector3 MarkFrom(Vector3 place, VirtualCamera camera) =>
        Loop.Module<ArrowTurns>().Seen is { } arrow && arrow.Object.GetInParents<TriggerZone>() is { } mark
            ? Vector3.Transform(mark.Transform.Position - place, Rotations.Euler(0, -camera.Heading(place), 0)) : default;
}
