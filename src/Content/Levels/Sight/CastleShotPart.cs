using Game.Buildings;
using Game.Tables;

namespace Content.Levels;

/// <summary>
/// Keeps the castle either completely visible or completely off-screen while the hero is in front of it or beside it. To do
/// so, it turns the camera, widens its field of view and moves it back. The hero keeps his height on the screen.
/// </summary>
internal sealed class CastleShotPart : IShotPart
{
    /// <summary>
    /// Maximum factor by which the camera's distance grows to show the whole castle. The second value applies while the
    /// castle is shown, so that the view doesn't switch to and fro.
    /// </summary>
    private const float MaxDistanceFactor = 1.8f, DistanceFactorToLeave = 1.9f;

    /// <summary>
    /// Maximum distance of the hero to the north of the castle's centre, in world units: beside it, but not behind it. The
    /// second value applies while the castle is shown.
    /// </summary>
    private const float MaxPast = 4, PastToLeave = 5;

    /// <summary>
    /// Maximum angle, in degrees, by which the camera turns away from a castle of which only a corner would be visible.
    /// </summary>
    private const float MaxTurnAway = 10;

    /// <summary>
    /// How far the castle has to reach into the view, in degrees, for the camera to show all of it, and by how much less is
    /// enough once it is shown.
    /// </summary>
    private const float Corner = 2, CornerTolerance = 3;

    /// <summary>
    /// If the camera would have to move back by this fraction of its distance, it only does so for a corner that is too
    /// large to turn away from.
    /// </summary>
    private const float LargeStepBack = 0.15f;

    /// <summary>
    /// Additional pitch in degrees while the whole castle is shown. Less of the sky and more of the surroundings are
    /// visible.
    /// </summary>
    private const float AddedPitch = 5;

    /// <summary>Duration of the change between the two views, in seconds.</summary>
    private const float BlendSeconds = 1;

    /// <summary>Time constant of small turns, and how far ahead the hero's movement is predicted, in seconds.</summary>
    private const float TurnTimeConstant = 0.35f, PredictionSeconds = 0.6f;

    /// <summary>Distance from the castle's centre to its side walls, in world units.</summary>
    private const float HalfCastleWidth = 5;

    private BuildingView? _castle;
    private bool _isWhole;
    private float _blend;
    private Vector3 _focusOffset;
    private float _aside;

    public float HeadingAt(Vector3 focus) => HomeIsland.HeadingAt(focus);

    public Shot Compose(Shot shot, in ShotMoment now)
    {
        _castle ??= now.Loop.Stage.FindAll<BuildingView>().Find(static found => found.BuildingData.Id == BuildingData.CastleId);
        if (_castle is null)
            return shot;

        // The hero can't enter the castle, but the camera may be sent there. It then shows the castle from the foot of the
        // stairs.
        var castle = _castle.Transform.Position;
        var focus = now.Hero;
        if (MathF.Abs(focus.X - castle.X) < HalfCastleWidth && focus.Z < castle.Z + HalfCastleWidth)
            focus.Z = MathF.Min(focus.Z, HomePaving.StairsFoot);
        _focusOffset = now.IsFirst
            ? focus - now.Hero
            : Vector3.Lerp(_focusOffset, focus - now.Hero, Eases.SmoothingFactor(now.Seconds, TurnTimeConstant));
        focus = now.Hero + _focusOffset;

        // The turn takes time, so it is calculated for the position that the hero will have reached by then.
        var predicted = FrameFrom(focus + now.Velocity * PredictionSeconds, shot.FieldOfView, now);
        var raisedOffset = Vector3.Transform(shot.Offset, Rotations.Euler(AddedPitch, 0, 0));
        var corner = predicted.Corner(shot.Offset);
        var distanceFactor = predicted.Farther(raisedOffset);
        var minCorner = float.Lerp(Corner, MaxTurnAway, Math.Clamp((distanceFactor - 1) / LargeStepBack, 0, 1))
            - (_isWhole ? CornerTolerance : 0);
        _isWhole = corner > minCorner && distanceFactor < (_isWhole ? DistanceFactorToLeave : MaxDistanceFactor)
            && predicted.Past < (_isWhole ? PastToLeave : MaxPast);
        _blend = now.IsFirst ? (_isWhole ? 1 : 0)
            : Math.Clamp(_blend + (_isWhole ? 1 : -1) * now.Seconds / BlendSeconds, 0, 1);
        var eased = Eases.Smooth(_blend);
        var turnTowards = predicted.Towards(raisedOffset * MathF.Min(distanceFactor, DistanceFactorToLeave));
        var aside = float.Lerp(-Math.Clamp(corner, 0, MaxTurnAway), turnTowards, eased) * predicted.Aside;
        _aside = float.Lerp(_aside, aside, now.IsFirst ? 1 : Eases.SmoothingFactor(now.Seconds, TurnTimeConstant));
        if (eased <= 0)
            return shot with { Yaw = _aside };

        var frame = FrameFrom(focus, shot.FieldOfView, now);
        var wholeOffset = raisedOffset * MathF.Min(frame.Farther(raisedOffset), DistanceFactorToLeave);
        wholeOffset *= frame.Nearer(wholeOffset);
        return new Shot(Vector3.Lerp(shot.Offset, wholeOffset + _focusOffset, eased),
            float.Lerp(shot.Pitch, MathF.Min(shot.Pitch + AddedPitch, frame.Pitch(wholeOffset)), eased), _aside,
            float.Lerp(shot.FieldOfView, frame.View(wholeOffset), eased));
    }

    private CastleFraming FrameFrom(Vector3 focus, float view, in ShotMoment now)
    {
        var screen = now.Loop.Module<MainCamera>().View.ScreenSize;
        return new CastleFraming(_castle!.Transform.Position - focus, Rotations.Euler(0, -HeadingAt(focus), 0), _castle.Level,
            screen.X / screen.Y, view);
    }
}
