using Game.Buildings;
using Game.Tables;

namespace Content.Levels;

/// <summary>
/// Keeps the castle either completely visible or completely off-screen while the hero is in front of it or beside it. To do
/// so, it turns the camera, widens its field of view and moves it back. The hero keeps his height on the screen.
/// </summary>
internal sealed class CastleShotPart : IShotPart
{
    /// <summary>Maximum factor by which the camera's distance grows to show the whole castle.</summary>
    private const float MaxDistanceFactor = 1.8f;

    /// <summary>
    /// Replaces <see cref="MaxDistanceFactor"/> while the castle is shown, so that the view doesn't switch to and fro.
    /// </summary>
    private const float DistanceFactorToLeave = 1.9f;

    /// <summary>
    /// Maximum distance of the hero to the north of the castle's centre, in world units: beside it, but not behind it.
    /// </summary>
    private const float MaxDistanceNorth = 4;

    /// <summary>Replaces <see cref="MaxDistanceNorth"/> while the castle is shown.</summary>
    private const float DistanceNorthToLeave = 5;

    /// <summary>
    /// Maximum angle, in degrees, by which the camera turns away from a castle of which only a corner would be visible.
    /// </summary>
    private const float MaxTurnAway = 10;

    /// <summary>
    /// How far the castle has to reach into the usual view, in degrees, for the camera to show all of it. More is needed
    /// if the camera has to move back for it.
    /// </summary>
    private const float MinVisibleAngle = 2;

    /// <summary>Reduction of <see cref="MinVisibleAngle"/> while the whole castle is shown, in degrees.</summary>
    private const float VisibleAngleTolerance = 3;

    /// <summary>
    /// Growth of the camera's distance, as a fraction, from which the castle has to reach into the view by
    /// <see cref="MaxTurnAway"/>. If it reaches less far, the camera turns away.
    /// </summary>
    private const float LargeStepBack = 0.15f;

    /// <summary>
    /// Additional pitch in degrees while the whole castle is shown. Less of the sky and more of the surroundings are
    /// visible.
    /// </summary>
    private const float AddedPitch = 5;

    /// <summary>Duration of the change between the two views, in seconds.</summary>
    private const float BlendSeconds = 1;

    /// <summary>Time constant of small turns, in seconds.</summary>
    private const float TurnTimeConstant = 0.35f;

    /// <summary>How far ahead the hero's movement is predicted, in seconds.</summary>
    private const float PredictionSeconds = 0.6f;

    /// <summary>Distance from the castle's centre to its side walls, in world units.</summary>
    private const float HalfCastleWidth = 5;

    private BuildingView? _castle;
    private bool _isWhole;
    private float _blendFraction;
    private Vector3 _focusOffset;
    private float _yaw;

    public float HeadingAt(Vector3 focus) => HomeIsland.HeadingAt(focus);

    public Shot Compose(Shot shot, in ShotMoment now)
    {
        _castle ??= now.Loop.Stage.FindAll<BuildingView>()
            .Find(static building => building.BuildingData.Id == BuildingData.CastleId);
        if (_castle is null)
            return shot;

        UpdateFocus(_castle.Transform.Position, now);
        var focus = now.Hero + _focusOffset;

        // The turn takes time, so it is calculated for the position that the hero will have reached by then.
        var predicted = FrameFrom(focus + now.Velocity * PredictionSeconds, shot.FieldOfView, now);
        var raisedOffset = Vector3.Transform(shot.Offset, Rotations.Euler(AddedPitch, 0, 0));
        var visibleAngle = predicted.GetVisibleAngle(shot.Offset);
        var distanceFactor = predicted.GetStepBackFactor(raisedOffset);
        _isWhole = ShouldBeWhole(visibleAngle, distanceFactor, predicted.DistanceNorth);
        UpdateBlendFraction(now);

        var eased = Eases.Smooth(_blendFraction);
        var turnTowards = predicted.GetTurn(raisedOffset * MathF.Min(distanceFactor, DistanceFactorToLeave));
        // Negative angles turn the camera away from the castle.
        var yaw = float.Lerp(-Math.Clamp(visibleAngle, 0, MaxTurnAway), turnTowards, eased) * predicted.CastleSide;
        _yaw = float.Lerp(_yaw, yaw, now.IsFirst ? 1 : Eases.SmoothingFactor(now.Seconds, TurnTimeConstant));
        if (eased <= 0)
            return shot with { Yaw = _yaw };

        var frame = FrameFrom(focus, shot.FieldOfView, now);
        var wholeOffset = raisedOffset * MathF.Min(frame.GetStepBackFactor(raisedOffset), DistanceFactorToLeave);
        wholeOffset *= frame.GetApproachFactor(wholeOffset);
        var wholePitch = MathF.Min(shot.Pitch + AddedPitch, frame.GetPitch(wholeOffset));

        return new Shot(
            Vector3.Lerp(shot.Offset, wholeOffset + _focusOffset, eased),
            float.Lerp(shot.Pitch, wholePitch, eased),
            _yaw,
            float.Lerp(shot.FieldOfView, frame.GetFieldOfView(wholeOffset), eased));
    }

    /// <summary>
    /// Sets the point that the camera follows. The hero can't enter the castle, but the camera may be sent there. It then
    /// shows the castle from the foot of the stairs.
    /// </summary>
    private void UpdateFocus(Vector3 castle, in ShotMoment now)
    {
        var focus = now.Hero;
        if (MathF.Abs(focus.X - castle.X) < HalfCastleWidth && focus.Z < castle.Z + HalfCastleWidth)
            focus.Z = MathF.Min(focus.Z, HomePaving.StairsFoot);

        _focusOffset = now.IsFirst
            ? focus - now.Hero
            : Vector3.Lerp(_focusOffset, focus - now.Hero, Eases.SmoothingFactor(now.Seconds, TurnTimeConstant));
    }

    /// <summary>Whether the camera should show the whole castle instead of turning away from it.</summary>
    /// <param name="visibleAngle">How far the castle reaches into the usual view, in degrees.</param>
    /// <param name="distanceFactor">The factor by which the camera's distance would have to grow.</param>
    /// <param name="distanceNorth">Distance of the hero to the north of the castle's centre.</param>
    private bool ShouldBeWhole(float visibleAngle, float distanceFactor, float distanceNorth)
    {
        var stepBack = Math.Clamp((distanceFactor - 1) / LargeStepBack, 0, 1);
        var minVisibleAngle = float.Lerp(MinVisibleAngle, MaxTurnAway, stepBack) - (_isWhole ? VisibleAngleTolerance : 0);
        var maxDistanceFactor = _isWhole ? DistanceFactorToLeave : MaxDistanceFactor;
        var maxDistanceNorth = _isWhole ? DistanceNorthToLeave : MaxDistanceNorth;
        return visibleAngle > minVisibleAngle && distanceFactor < maxDistanceFactor && distanceNorth < maxDistanceNorth;
    }

    private void UpdateBlendFraction(in ShotMoment now)
    {
        if (now.IsFirst)
        {
            _blendFraction = _isWhole ? 1 : 0;
            return;
        }

        var direction = _isWhole ? 1 : -1;
        _blendFraction = Math.Clamp(_blendFraction + direction * now.Seconds / BlendSeconds, 0, 1);
    }

    private CastleFraming FrameFrom(Vector3 focus, float fieldOfView, in ShotMoment now)
    {
        var screen = now.Loop.Module<MainCamera>().View.ScreenSize;
        return new CastleFraming(_castle!.Transform.Position - focus, Rotations.Euler(0, -HeadingAt(focus), 0), _castle.Level,
            screen.X / screen.Y, fieldOfView);
    }
}
