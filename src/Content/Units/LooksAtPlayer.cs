using Game.Units;

namespace Content.Units;

/// <summary>
/// Turns people who stand idle or cheer to the player, and lets them look back at him while they walk away. Only the visible
/// body turns. The game rules use the direction of the unit, which stays the same.
/// </summary>
/// <param name="number">
/// Different for each person in a group, so that they turn at different times and angles. Null for the hero.
/// </param>
internal sealed class LooksAtPlayer(int? number = null) : SceneComponent
{
    private const float IdleDelay = 0.1f;
    private const float TurnSeconds = 0.35f;
    private const float ReturnSeconds = 0.12f;

    /// <summary>
    /// Angle between the hero's body and the direction to the player, in degrees. Facing the camera directly would look
    /// unnatural.
    /// </summary>
    private const float HeroAngle = 20;

    /// <summary>Minimum angle between the body of other people and the direction to the player, in degrees.</summary>
    private const float MinAngle = 15;

    /// <summary>Maximum angle between the body of other people and the direction to the player, in degrees.</summary>
    private const float MaxAngle = 45;

    /// <summary>How far the body leans back to a camera above it, as a fraction of the camera's elevation angle.</summary>
    private const float BodyBackFraction = 0.13f;

    /// <summary>How far the head leans back to a camera above it, as a fraction of the camera's elevation angle.</summary>
    private const float HeadBackFraction = 0.52f;

    /// <summary>
    /// Fraction of a glance by which the hips turn as well. It is small, so that the legs still match the direction of
    /// movement.
    /// </summary>
    private const float HipFraction = 0.22f;

    /// <summary>Angle between the turned body and the direction to the player, in degrees.</summary>
    private readonly float _angle = number is { } personNumber
        ? float.Lerp(MinAngle, MaxAngle, LooksAbout.GetFraction(personNumber))
        : HeroAngle;

    private readonly HeadTurn _headTurn = new(LooksAbout.GetFraction(number ?? 0));
    private CharacterView? _unit;
    private Activity? _activity;
    private FightPosture? _fightPosture;
    private Transform? _neck;
    private Transform? _waist;
    private float _idleSeconds;

    /// <summary>How far the body has turned to the player, from 0 to 1.</summary>
    private float _turnedFraction;

    protected override void OnUpdate()
    {
        // In portraits, the window determines the direction.
        if (Object.Layer == RenderLayers.Portrait || IsOnParade())
            return;

        _activity ??= new Activity(Object);
        _fightPosture ??= Get<FightPosture>();

        var isIdle = _activity.IsCheering || (_activity.IsIdle && _fightPosture is not { IsTurned: true });
        _idleSeconds = isIdle ? _idleSeconds + Clock.Delta : 0;
        var turnSeconds = _idleSeconds > IdleDelay ? TurnSeconds : -ReturnSeconds;
        _turnedFraction = Math.Clamp(_turnedFraction + Clock.Delta / turnSeconds, 0, 1);

        var posture = Get<Posture>()!;
        var playerAngle = posture.PlayerAngle;
        var gaze = ChooseGaze(_activity);

        // While walking, the body follows the head, so its own turn doesn't count here.
        var bodyAngle = gaze == Gaze.NowAndThen ? 0 : posture.Turn;
        var headAngle = _headTurn.Turn(MathF.IEEERemainder(playerAngle - bodyAngle, 360), gaze, Clock.Delta);
        if (_turnedFraction > 0)
            FacePlayer(posture, playerAngle, headAngle);
        else
            LookBack(posture, headAngle);
    }

    /// <summary>Turns body and head to the player, and leans back to look up to the camera.</summary>
    private void FacePlayer(Posture posture, float playerAngle, float headAngle)
    {
        var fraction = Eases.Smooth(_turnedFraction);
        var toPlayer = Loop.Module<MainCamera>().View.Position - Transform.Position;
        var elevation = MathF.Atan2(toPlayer.Y, new Vector2(toPlayer.X, toPlayer.Z).Length()) * 180 / MathF.PI * fraction;

        // Stops before the body faces the player directly, on the side from which it turns.
        var remainingAngle = MathF.CopySign(MathF.Min(_angle, MathF.Abs(playerAngle)), playerAngle);
        posture.Turn = (playerAngle - remainingAngle) * fraction;
        posture.BackwardLean = BodyBackFraction * elevation;
        TurnHead(headAngle, HeadBackFraction * elevation);
    }

    /// <summary>Turns only the head, and the hips a little.</summary>
    private void LookBack(Posture posture, float headAngle)
    {
        posture.BackwardLean = 0;

        // In a fight, FightPosture turns the body.
        if (_fightPosture is not { IsTurned: true })
            posture.Turn = HipFraction * headAngle;
        TurnHead(headAngle, up: 0);
    }

    private Gaze ChooseGaze(Activity activity)
    {
        if (_idleSeconds > 0)
            return Gaze.AtPlayer;

        return _fightPosture?.Gaze ?? (activity.IsWalking ? Gaze.NowAndThen : Gaze.Ahead);
    }

    /// <summary>Whether this is a soldier at home. These stand in formation and look ahead.</summary>
    private bool IsOnParade()
    {
        _unit ??= Object.Parent?.Get<CharacterView>();
        return _unit is { IsMainPlayer: false, IsOnEnemyIsland: false };
    }

    /// <summary>Turns the head, and the shoulders a little.</summary>
    /// <param name="aside">Angle to the side, in degrees.</param>
    /// <param name="up">Angle upwards, in degrees.</param>
    private void TurnHead(float aside, float up)
    {
        _neck ??= Figure.PartOf(Object, Figure.Neck).Transform;
        _waist ??= Figure.AddWaist(Object).Transform;
        _waist.LocalRotation = Rotations.Euler(0, aside * HeadTurn.WaistFraction, 0);
        _neck.LocalRotation = Rotations.Euler(-up, aside * (1 - HeadTurn.WaistFraction), 0);
    }
}
