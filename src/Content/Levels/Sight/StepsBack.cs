using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Tweens;

namespace Content.Levels;

/// <summary>
/// A flat camera shows little of what lies before somebody who walks towards it: then it steps back, and he sees where he
/// goes.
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
        var wanted = speed > Fastest ? _share : Math.Clamp(speed / Pace, 0, 1);
        _share = Eases.Approach(_share, wanted, Clock.Delta, Calm, Slowest);
        camera.Offset = _offset + way * _share;
    }
}
