using System.Numerics;
using Engine.Cameras;
using Engine.Scenes;
using Engine.Tweens;
using Game.Buildings;

namespace Content.Levels;

/// <summary>
/// Turns a camera, widens its view and moves it back as far as the castle needs while the hero has it before or beside him:
/// it is whole, or out of the picture. He stays at the same height in it.
/// </summary>
internal sealed class CastleInSight(BuildingView castle) : SceneComponent
{
    /// <summary>Times its way to him that it goes back for all of the castle; more, and that is left out again.</summary>
    private const float Far = 1.45f, TooFar = 1.55f;

    /// <summary>Units by which he may be past its middle: beside it, not behind it.</summary>
    private const float MostPast = 4, TooFarPast = 5;

    /// <summary>Degrees by which it looks past a castle of which only a corner would be seen.</summary>
    private const float Glance = 10;

    /// <summary>Degrees: of a smaller corner it isn't worth the while to show all. Once all is shown, it may be smaller.</summary>
    private const float Corner = 2, Less = 3;

    /// <summary>Share of its way by which it goes back only for what it can't look past.</summary>
    private const float StepBack = 0.15f;

    /// <summary>Degrees by which it then looks down on him from higher above: less sky, and more of the place.</summary>
    private const float Lift = 5;

    /// <summary>Seconds from one of the two pictures to the other.</summary>
    private const float Change = 1;

    /// <summary>Seconds in which two thirds of a small turn are done, and those that it thinks ahead.</summary>
    private const float Calm = 0.35f, Foresight = 0.6f;

    /// <summary>Units a second. Who is faster has been put elsewhere.</summary>
    private const float Fastest = 20;

    private (float View, float Pitch)? _usual;
    private Vector3? _before;
    private Vector3 _pace;
    private bool _isWhole;
    private float _changed;
    private float _aside;

    protected override void OnEnabled() => (_changed, _before, _pace) = (-1, null, default);

    protected override void OnUpdate()
    {
        var camera = Get<VirtualCamera>()!;
        if (!camera.Follow.Exists())
            return;
        var (view, pitch) = _usual ??= (camera.FieldOfView, Transform.LocalEulerAngles.X);
        var place = camera.Follow.Position;
        var soon = FrameFrom(Ahead(place), camera, view);
        var above = Vector3.Transform(camera.Offset, Rotations.Euler(Lift, 0, 0));
        var (corner, reach) = (soon.Corner(camera.Offset), soon.Farther(above));
        var worth = float.Lerp(Corner, Glance, Math.Clamp((reach - 1) / StepBack, 0, 1)) - (_isWhole ? Less : 0);
        _isWhole = corner > worth && reach < (_isWhole ? TooFar : Far) && soon.Past < (_isWhole ? TooFarPast : MostPast);
        var isFirst = _changed < 0;
        var step = (_isWhole ? 1 : -1) * (isFirst ? 2 : Clock.UnscaledDelta / Change);
        _changed = Math.Clamp(_changed + step, 0, 1);
        var share = Eases.Smooth(_changed);
        var towards = soon.Towards(above * MathF.Min(reach, TooFar));
        var aside = float.Lerp(-Math.Clamp(corner, 0, Glance), towards, share) * soon.Aside;
        _aside = float.Lerp(_aside, aside, isFirst ? 1 : Eases.Follow(Clock.UnscaledDelta, Calm));
        camera.Detour = default;
        if (share > 0)
        {
            var frame = FrameFrom(place, camera, view);
            var behind = above * MathF.Min(frame.Farther(above), TooFar);
            behind *= frame.Nearer(behind);
            camera.Detour = (behind - camera.Offset) * share;
            view = float.Lerp(view, frame.View(behind), share);
            pitch = float.Lerp(pitch, MathF.Min(pitch + Lift, frame.Pitch(behind)), share);
        }

        (camera.FieldOfView, Transform.LocalRotation) = (view, Rotations.Euler(pitch, _aside, 0));
    }

    private CastleFrame FrameFrom(Vector3 place, VirtualCamera camera, float view)
    {
        var turn = Rotations.Euler(0, -camera.Heading(place), 0);
        return new CastleFrame(castle.Transform.Position - place, turn, castle.Level, Shape, view);
    }

    /// <summary>The picture's width, measured in its height.</summary>
    private float Shape => Loop.Module<MainCamera>().View.ScreenSize is var screen ? screen.X / screen.Y : 1;

    /// <summary>While he walks it turns to what will be right when it is there.</summary>
    private Vector3 Ahead(Vector3 place)
    {
        var step = place - (_before ?? place);
        _before = place;
        if (Clock.UnscaledDelta > 0 && step.Length() < Fastest * Clock.UnscaledDelta)
            _pace = Vector3.Lerp(_pace, step / Clock.UnscaledDelta, Eases.Follow(Clock.UnscaledDelta, Calm));
        return place + _pace * Foresight;
    }
}
