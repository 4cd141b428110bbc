using System.Globalization;
using System.Runtime.InteropServices;
using Content.Tests.Play;
using Content.Units;
using Game.Battle;
using Game.UiViews;
using Game.Units;

namespace Playthrough;

/// <summary>
/// What is wrong with the player's view of his fights, as fractions of the samples taken while the hero fights.
/// </summary>
/// <param name="Hidden">The hero or his opponent is hidden.</param>
/// <param name="HeroTurnedAway">The hero's face is turned away from the camera.</param>
/// <param name="OpponentTurnedAway">The opponent doesn't face the hero.</param>
/// <param name="HeroOffCentre">The hero isn't in the middle third of the screen.</param>
/// <param name="NoProblem">None of these problems.</param>
/// <param name="CastleOffScreen">The enemy castle is off screen, so the player can't tell what he is fighting for.</param>
/// <param name="CameraTurning">Rotation of the camera in degrees per minute, also outside of fights.</param>
internal readonly record struct FightVisibilityResult(
    float Hidden,
    float HeroTurnedAway,
    float OpponentTurnedAway,
    float HeroOffCentre,
    float NoProblem,
    float CastleOffScreen,
    float CameraTurning)
{
    public static FightVisibilityResult Average(IReadOnlyCollection<FightVisibilityResult> results) => new(
        results.Average(static result => result.Hidden),
        results.Average(static result => result.HeroTurnedAway),
        results.Average(static result => result.OpponentTurnedAway),
        results.Average(static result => result.HeroOffCentre),
        results.Average(static result => result.NoProblem),
        results.Average(static result => result.CastleOffScreen),
        results.Average(static result => result.CameraTurning));

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"good view of {NoProblem:0%} of the fight (hero or opponent hidden {Hidden:0%}, hero turned away {HeroTurnedAway:0%}, "
        + $"opponent turned away {OpponentTurnedAway:0%}, hero off centre {HeroOffCentre:0%}), "
        + $"castle off screen {CastleOffScreen:0%}, the camera turned {CameraTurning:0} degrees per minute");
}

/// <summary>Measures how often the player sees the hero and his opponent face to face.</summary>
internal sealed class FightVisibility
{
    /// <summary>Between the hero's face and the camera, in degrees.</summary>
    private const float MaxAngleToCamera = 100;

    /// <summary>Between the opponent's face and the hero, in degrees.</summary>
    private const float MaxAngleToHero = 70;

    /// <summary>Maximum distance between the hero and his opponent, in world units.</summary>
    private const float MaxDistance = 5;

    /// <summary>Fraction of the sample points from which on a unit counts as hidden.</summary>
    private const float MaxHiddenFraction = 0.4f;

    private const int FramesBetweenSamples = 15;

    /// <summary>Sample points on a head or chest, as fractions of half its size.</summary>
    private static readonly Vector2[] Points =
        [new(-0.6f, 0.5f), new(0, 0.5f), new(0.6f, 0.5f), new(-0.6f, -0.4f), new(0, -0.4f), new(0.6f, -0.4f)];

    private readonly HomePlayer _player;
    private readonly GameLoop _loop;
    private readonly List<MeshRenderer> _renderers = [];
    private readonly OccluderCounts _occluders = new();
    private readonly double _start;

    // Numbers of samples.
    private int _samples;
    private int _hidden;
    private int _heroTurnedAway;
    private int _opponentTurnedAway;
    private int _heroOffCentre;
    private int _withoutProblem;
    private int _castleOffScreen;

    /// <summary>Direction of the camera in the last frame, in degrees.</summary>
    private float _heading;

    /// <summary>Sum of all rotations of the camera, in degrees.</summary>
    private float _turned;

    public FightVisibility(HomePlayer player, GameLoop loop)
    {
        _player = player;
        _loop = loop;
        _start = loop.Clock.Time;
        loop.On(LoopPhase.EndOfFrame, Update);
    }

    public FightVisibilityResult Result =>
        new(Fraction(_hidden), Fraction(_heroTurnedAway), Fraction(_opponentTurnedAway), Fraction(_heroOffCentre),
            Fraction(_withoutProblem), Fraction(_castleOffScreen), _turned / (float)Math.Max(1, _loop.Clock.Time - _start) * 60);

    /// <summary>Objects that hid the hero or his opponent.</summary>
    public string Occluders => $"{_occluders}";

    private float Fraction(int samples) => (float)samples / Math.Max(1, _samples);

    private void Update()
    {
        MeasureTurning();
        if (_loop.Clock.Frame % FramesBetweenSamples != 0 || !_player.HasHero || _player.Hero is not { IsFighting: true } hero)
            return;

        // Not behind the result window, nor while the hero aims the ballista.
        if (_player.Shown<UiBattleResultBase>() is null && !_player.Has("Marker"))
            TakeSample(hero);
    }

    private void MeasureTurning()
    {
        var view = _loop.Module<MainCamera>().View;
        var ahead = view.DirectionThrough(view.ScreenSize / 2);
        var heading = Rotations.YawOf(new Vector2(ahead.X, ahead.Z));
        _turned += MathF.Abs(MathF.IEEERemainder(heading - _heading, 360));
        _heading = heading;
    }

    private void TakeSample(CharacterView hero)
    {
        _renderers.Clear();
        _loop.Stage.FindAll(_renderers);
        _renderers.RemoveAll(static renderer =>
            !renderer.IsMostlyVisible || renderer.Ground != GroundPart.None || renderer.Object.Layer == RenderLayers.Portrait);

        var view = _loop.Module<MainCamera>().View;
        var head = Head(hero);
        var opponent = hero.AttackedUnit;
        if (opponent is not null && Vector3.Distance(opponent.Transform.Position, hero.Transform.Position) >= MaxDistance)
            opponent = null;

        var isHidden = IsHidden(hero) || (opponent is not null && IsHidden(opponent));
        var isHeroTurnedAway = AngleTo(head, view.Position) > MaxAngleToCamera;
        var isOpponentTurnedAway = opponent is not null && AngleTo(Head(opponent), head.Position) > MaxAngleToHero;
        var isHeroOffCentre = view.WorldToScreen(head.Position).X / view.ScreenSize.X is < 1 / 3f or > 2 / 3f;

        _samples++;
        Count(isHidden, ref _hidden);
        Count(isHeroTurnedAway, ref _heroTurnedAway);
        Count(isOpponentTurnedAway, ref _opponentTurnedAway);
        Count(isHeroOffCentre, ref _heroOffCentre);
        Count(!IsCastleOnScreen(view), ref _castleOffScreen);
        Count(!isHidden && !isHeroTurnedAway && !isOpponentTurnedAway && !isHeroOffCentre, ref _withoutProblem);

        static void Count(bool isTrue, ref int samples) => samples += isTrue ? 1 : 0;
    }

    private bool IsCastleOnScreen(CameraView view)
    {
        if (_loop.Stage.Find<CompleteLevelTriggerZone>()?.LevelView.Transform.Position is not { } castle)
            return false;

        var screen = view.WorldToScreen(castle);
        return screen.Z > 0 && screen.X > 0 && screen.X < view.ScreenSize.X;
    }

    private static Transform Head(CharacterView unit) => RendererOf(unit, Figure.Head).Transform;

    /// <returns>Angle on the ground plane, in degrees.</returns>
    private static float AngleTo(Transform head, Vector3 position)
    {
        var direction = position - head.Position;
        var forward = head.Forward;
        var angle = Rotations.YawOf(new Vector2(direction.X, direction.Z)) - Rotations.YawOf(new Vector2(forward.X, forward.Z));
        return MathF.Abs(MathF.IEEERemainder(angle, 360));
    }

    private bool IsHidden(CharacterView unit)
    {
        var head = RendererOf(unit, Figure.Head);
        var chest = RendererOf(unit, Figure.Body);

        // The unit then shows through the objects in front of it.
        if (head.Silhouette > 0)
            return false;

        var view = _loop.Module<MainCamera>().View;
        List<Vector3> points = [.. PointsOf(head, view), .. PointsOf(chest, view)];
        Span<bool> isHidden = stackalloc bool[points.Count];
        for (var i = 0; i < points.Count; i++)
        {
            var screen = view.WorldToScreen(points[i]);
            isHidden[i] = screen.Z <= 0 || screen.X < 0 || screen.X > view.ScreenSize.X;
        }

        var around = new ViewTarget(unit.Transform.Position, HalfWidth: 2);
        var mainOccluder = "the edge of the screen";
        var maxHiddenPoints = 0;
        foreach (var renderer in _renderers)
        {
            if (renderer.Object.GetInParents<CharacterView>() == unit)
                continue;

            var hiddenPoints = renderer.MarkHidden(isHidden, CollectionsMarshal.AsSpan(points), around, view.Position);
            if (hiddenPoints > maxHiddenPoints)
            {
                mainOccluder = renderer.Mesh.Name;
                maxHiddenPoints = hiddenPoints;
            }
        }

        // The points on the head come first.
        var isHeadHidden = isHidden[..Points.Length].Count(true) > Points.Length * MaxHiddenFraction;
        if (!isHeadHidden && isHidden.Count(true) <= points.Count * MaxHiddenFraction)
            return false;

        _occluders.Note(mainOccluder, _loop.Clock.UnscaledTime);
        return true;
    }

    private static MeshRenderer RendererOf(CharacterView unit, string part) =>
        Figure.PartOf(unit.Object, part).GetInChildren<MeshRenderer>()!;

    private static IEnumerable<Vector3> PointsOf(MeshRenderer part, CameraView view)
    {
        var center = Vector3.Transform(part.Mesh.Bounds.Center, part.Transform.WorldMatrix);
        var halfSize = part.Mesh.Bounds.Size / 2 * part.Transform.WorldScale;
        return Points.Select(point => center
            + Vector3.Transform(new Vector3(point.X * halfSize.X, 0, 0), view.Rotation)
            + Vector3.UnitY * (point.Y * halfSize.Y));
    }
}
