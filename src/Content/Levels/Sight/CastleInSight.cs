using Game.Buildings;

namespace Content.Levels;

/// <summary>
/// Turns a camera, widens its view and moves it back as far as the castle needs while the hero has it before or beside him:
/// it is whole, or out of the picture. He stays at the same height in it.
/// </summary>
internal sealed class CastleInSight : IShotPart
{
    /// <summary>Times its way to him that it goes back for all of the castle; more, and that is left out again.</summary>
    private const float Far = 1.8f, TooFar = 1.9f;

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

    /// <summary>Units from its middle to a side wall.</summary>
    private const float Wall = 5;

    private BuildingView? _castle;
    private bool _isWhole;
    private float _changed;
    private Vector3 _before;
    private float _aside;

    public float HeadingAt(Vector3 place) => HomeHolm.HeadingAt(place);

    public Shot Compose(Shot shot, in ShotMoment now)
    {
        _castle ??= now.Loop.Stage.FindAll<BuildingView>().Find(static one => one.BuildingData.Id == BuildingData.CastleId);
        if (_castle is null)
            return shot;
        // A camera that visits the castle looks at the place before it: nobody else comes into it.
        var (castle, place) = (_castle.Transform.Position, now.Hero);
        if (MathF.Abs(place.X - castle.X) < Wall && place.Z < castle.Z + Wall)
            place.Z = MathF.Min(place.Z, HomePaving.StairsFoot);
        _before = now.IsFirst ? place - now.Hero : Vector3.Lerp(_before, place - now.Hero, Eases.Follow(now.Seconds, Calm));
        place = now.Hero + _before;
        // While he walks it turns to what will be right when it is there.
        var soon = FrameFrom(place + now.Velocity * Foresight, shot.View, now);
        var above = Vector3.Transform(shot.Offset, Rotations.Euler(Lift, 0, 0));
        var (corner, reach) = (soon.Corner(shot.Offset), soon.Farther(above));
        var worth = float.Lerp(Corner, Glance, Math.Clamp((reach - 1) / StepBack, 0, 1)) - (_isWhole ? Less : 0);
        _isWhole = corner > worth && reach < (_isWhole ? TooFar : Far) && soon.Past < (_isWhole ? TooFarPast : MostPast);
        _changed = now.IsFirst ? (_isWhole ? 1 : 0)
            : Math.Clamp(_changed + (_isWhole ? 1 : -1) * now.Seconds / Change, 0, 1);
        var share = Eases.Smooth(_changed);
        var towards = soon.Towards(above * MathF.Min(reach, TooFar));
        var aside = float.Lerp(-Math.Clamp(corner, 0, Glance), towards, share) * soon.Aside;
        _aside = float.Lerp(_aside, aside, now.IsFirst ? 1 : Eases.Follow(now.Seconds, Calm));
        if (share <= 0)
            return shot with { Aside = _aside };
        var frame = FrameFrom(place, shot.View, now);
        var behind = above * MathF.Min(frame.Farther(above), TooFar);
        behind *= frame.Nearer(behind);
        return new Shot(Vector3.Lerp(shot.Offset, behind + _before, share),
            float.Lerp(shot.Pitch, MathF.Min(shot.Pitch + Lift, frame.Pitch(behind)), share), _aside,
            float.Lerp(shot.View, frame.View(behind), share));
    }

    private CastleFrame FrameFrom(Vector3 place, float view, in ShotMoment now)
    {
        var screen = now.Loop.Module<MainCamera>().View.ScreenSize;
        return new CastleFrame(_castle!.Transform.Position - place, Rotations.Euler(0, -HeadingAt(place), 0), _castle.Level,
            screen.X / screen.Y, view);
    }
}
