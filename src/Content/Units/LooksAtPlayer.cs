using Game.Units;

namespace Content.Units;

/// <summary>
/// Who stands idle or cheers turns his face to the player. Only his body does: for the rules he looks where he looked.
/// While he walks away he looks about him now and then.
/// </summary>
/// <param name="number">
/// Of those who march together no two turn as far or look about at the same time. The hero has none.
/// </param>
internal sealed class LooksAtPlayer(int? number = null) : SceneComponent
{
    private const float Patience = 0.1f;
    private const float TurnSeconds = 0.35f;
    private const float ReturnSeconds = 0.12f;

    /// <summary>Degrees: nobody poses straight before a camera.</summary>
    private const float Aside = 20, Least = 15, Most = 45;

    /// <summary>How far body and head lean back to a camera that looks from above, as parts of its height.</summary>
    private const float Back = 0.13f, HeadBack = 0.52f;

    /// <summary>The share of a glance back by which his hips turn, too: his legs still seem to go where he goes.</summary>
    private const float Hips = 0.22f;

    private readonly float _aside = number is { } own ? float.Lerp(Least, Most, LooksAbout.ShareOf(own)) : Aside;
    private readonly GlanceAside _glance = new(LooksAbout.ShareOf(number ?? 0));
    private CharacterView? _unit;
    private Activity? _activity;
    private FightsInProfile? _profile;
    private Transform? _neck, _waist;
    private float _rested;
    private float _turned;

    protected override void OnUpdate()
    {
        // Windows show him from all sides.
        if (Object.Layer == RenderLayers.Portrait || IsOnParade())
            return;
        _activity ??= new Activity(Object);
        _profile ??= Get<FightsInProfile>();
        _rested = _activity.IsCheering || (_activity.IsIdle && _profile is not { IsTurned: true })
            ? _rested + Clock.Delta
            : 0;
        _turned = Math.Clamp(_turned + Clock.Delta / (_rested > Patience ? TurnSeconds : -ReturnSeconds), 0, 1);
        var share = Eases.Smooth(_turned);
        var posture = Get<Posture>()!;
        var away = posture.ToPlayer;
        var gaze = _rested > 0 ? Gaze.AtPlayer
            : _profile?.Gaze ?? (_activity.IsWalking ? Gaze.NowAndThen : Gaze.Ahead);
        // Whoever walks turns his body after his head, and not the other way round.
        var turned = gaze == Gaze.NowAndThen ? 0 : posture.Turn;
        var glance = _glance.Turn(MathF.IEEERemainder(away - turned, 360), gaze, Clock.Delta);
        if (share > 0)
        {
            var toPlayer = Loop.Module<MainCamera>().View.Position - Transform.Position;
            var height = MathF.Atan2(toPlayer.Y, new Vector2(toPlayer.X, toPlayer.Z).Length()) * 180 / MathF.PI * share;
            // He stops on the side from which he comes.
            away -= MathF.CopySign(MathF.Min(_aside, MathF.Abs(away)), away);
            (posture.Turn, posture.Back) = (away * share, Back * height);
            TurnHead(glance, HeadBack * height);
            return;
        }

        posture.Back = 0;
        // In a fight somebody else turns him.
        if (_profile is not { IsTurned: true })
            posture.Turn = Hips * glance;
        TurnHead(glance, up: 0);
    }

    /// <summary>At home soldiers look ahead, in their ranks.</summary>
    private bool IsOnParade() =>
        (_unit ??= Object.Parent?.Get<CharacterView>()) is { IsMainPlayer: false, IsAbroad: false };

    /// <summary>Degrees. His shoulders follow it a little.</summary>
    private void TurnHead(float aside, float up)
    {
        _neck ??= Figure.PartOf(Object, Figure.Neck).Transform;
        _waist ??= Figure.AddWaist(Object).Transform;
        _waist.LocalRotation = Rotations.Euler(0, aside * GlanceAside.Waist, 0);
        _neck.LocalRotation = Rotations.Euler(-up, aside * (1 - GlanceAside.Waist), 0);
    }
}
