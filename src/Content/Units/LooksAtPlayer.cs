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
    /// Angle between the body and the direction to the player in degrees, for the hero, and the range of it for others.
    /// Facing the camera directly would look unnatural.
    /// </summary>
    private const float HeroAngle = 20, MinAngle = 15, MaxAngle = 45;

    /// <summary>How far the body and the head lean back to a camera above them, as fractions of its elevation angle.</summary>
    private const float Back = 0.13f, HeadBack = 0.52f;

    /// <summary>
    /// Fraction of a glance by which the hips turn as well. It is small, so that the legs still match the direction of
    /// movement.
    /// </summary>
    private const float HipFraction = 0.22f;

    private readonly float _angle = number is { } own ? float.Lerp(MinAngle, MaxAngle, LooksAbout.GetFraction(own)) : HeroAngle;
    private readonly HeadTurn _glance = new(LooksAbout.GetFraction(number ?? 0));
    private CharacterView? _unit;
    private Activity? _activity;
    private FightPosture? _profile;
    private Transform? _neck, _waist;
    private float _idleSeconds;
    private float _turned;

    protected override void OnUpdate()
    {
        // In portraits, the window determines the direction.
        if (Object.Layer == RenderLayers.Portrait || IsOnParade())
            return;

        _activity ??= new Activity(Object);
        _profile ??= Get<FightPosture>();
        _idleSeconds = _activity.IsCheering || (_activity.IsIdle && _profile is not { IsTurned: true })
            ? _idleSeconds + Clock.Delta
            : 0;
        _turned = Math.Clamp(_turned + Clock.Delta / (_idleSeconds > IdleDelay ? TurnSeconds : -ReturnSeconds), 0, 1);
        var fraction = Eases.Smooth(_turned);
        var posture = Get<Posture>()!;
        var away = posture.ToPlayer;
        var gaze = _idleSeconds > 0 ? Gaze.AtPlayer
            : _profile?.Gaze ?? (_activity.IsWalking ? Gaze.NowAndThen : Gaze.Ahead);

        // While walking, the body follows the head, so its own turn doesn't count here.
        var turned = gaze == Gaze.NowAndThen ? 0 : posture.Turn;
        var glance = _glance.Turn(MathF.IEEERemainder(away - turned, 360), gaze, Clock.Delta);
        if (fraction > 0)
        {
            var toPlayer = Loop.Module<MainCamera>().View.Position - Transform.Position;
            var height = MathF.Atan2(toPlayer.Y, new Vector2(toPlayer.X, toPlayer.Z).Length()) * 180 / MathF.PI * fraction;

            // Stops before the body faces the player directly, on the side from which it turns.
            away -= MathF.CopySign(MathF.Min(_angle, MathF.Abs(away)), away);
            posture.Turn = away * fraction;
            posture.Back = Back * height;
            TurnHead(glance, HeadBack * height);
            return;
        }

        posture.Back = 0;

        // In a fight, FightPosture turns the body.
        if (_profile is not { IsTurned: true })
            posture.Turn = HipFraction * glance;
        TurnHead(glance, up: 0);
    }

    /// <summary>Whether this is a soldier at home. These stand in formation and look ahead.</summary>
    private bool IsOnParade() =>
        (_unit ??= Object.Parent?.Get<CharacterView>()) is { IsMainPlayer: false, IsOnEnemyIsland: false };

    /// <summary>Turns the head, and the shoulders a little. In degrees.</summary>
    private void TurnHead(float aside, float up)
    {
        _neck ??= Figure.PartOf(Object, Figure.Neck).Transform;
        _waist ??= Figure.AddWaist(Object).Transform;
        _waist.LocalRotation = Rotations.Euler(0, aside * HeadTurn.Waist, 0);
        _neck.LocalRotation = Rotations.Euler(-up, aside * (1 - HeadTurn.Waist), 0);
    }
}
