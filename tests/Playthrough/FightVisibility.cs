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
    public static FightVisibilityResult Average(IReadOnlyCollection<FightVisibilityResult> all) =>
        new(all.Average(static one => one.Hidden), all.Average(static one => one.HeroTurnedAway),
            all.Average(static one => one.OpponentTurnedAway), all.Average(static one => one.HeroOffCentre),
            all.Average(static one => one.NoProblem), all.Average(static one => one.CastleOffScreen),
            all.Average(static one => one.CameraTurning));

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"good view of {NoProblem:0%} of the fight (hero or opponent hidden {Hidden:0%}, hero turned away {HeroTurnedAway:0%}, "
        + $"opponent turned away {OpponentTurnedAway:0%}, hero off centre {HeroOffCentre:0%}), castle off screen {CastleOffScreen:0%}, "
        + $"the camera turned {CameraTurning:0} degrees per minute");
}

/// <summary>Measures how often the player sees the hero and his opponent face to face.</summary>
internal sealed class FightVisibility
{
    /// <summary>Largest angles between a face and the camera, and between a face and the hero, in degrees.</summary>
    private const float MaxAngleToCamera = 100, MaxAngleToHero = 70;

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
    private int _samples, _hidden, _heroTurnedAway, _opponentTurnedAway, _heroOffCentre, _withoutProblem,
        _castleOffScreen;
    private float _heading, _turned;

    public FightVisibility(HomePlayer player, GameLoop loop)
    {
        _player = player;
        _loop = loop;
        _start = loop.Clock.Time;
        loop.On(LoopPhase.EndOfFrame, TakeSample);
    }

    public FightVisibilityResult Result =>
        new(Fraction(_hidden), Fraction(_heroTurnedAway), Fraction(_opponentTurnedAway), Fraction(_heroOffCentre),
            Fraction(_withoutProblem), Fraction(_castleOffScreen), _turned / (float)Math.Max(1, _loop.Clock.Time - _start) * 60);

    /// <summary>Objects that hid the hero or his opponent.</summary>
    public string Occluders => $"{_occluders}";

    private float Fraction(int samples) => (float)samples / Math.Max(1, _samples);

    private void TakeSample()
    {
        var ahead = _loop.Module<MainCamera>().View.DirectionThrough(_loop.Module<MainCamera>().View.ScreenSize / 2);
        var heading = Rotations.Along(new Vector2(ahead.X, ahead.Z));
        _turned += MathF.Abs(MathF.IEEERemainder(heading - _heading, 360));
        _heading = heading;
        if (_loop.Clock.Frame % FramesBetweenSamples != 0 || !_player.HasHero || _player.Hero is not { IsFighting: true } hero
            || _player.Shown<UiBattleResultBase>() is not null || _player.Has("Marker"))
        {
            return;
        }

        _renderers.Clear();
        _loop.Stage.FindAll(_renderers);
        _renderers.RemoveAll(static thing =>
            !thing.IsThere || thing.Ground != GroundPart.None || thing.Object.Layer == RenderLayers.Portrait);
        var view = _loop.Module<MainCamera>().View;
        var head = Head(hero);
        var near = hero.AttackedUnit;
        var opponent = near is not null && Vector3.Distance(near.Transform.Position, hero.Transform.Position) < MaxDistance
            ? near
            : null;
        var isHidden = IsHidden(hero) || (opponent is not null && IsHidden(opponent));
        var isHeroTurnedAway = AngleTo(head, view.Position) > MaxAngleToCamera;
        var isOpponentTurnedAway = opponent is not null && AngleTo(Head(opponent), head.Position) > MaxAngleToHero;
        var isHeroOffCentre = view.WorldToScreen(head.Position).X / view.ScreenSize.X is < 1 / 3f or > 2 / 3f;
        _samples++;
        _hidden += isHidden ? 1 : 0;
        _heroTurnedAway += isHeroTurnedAway ? 1 : 0;
        _opponentTurnedAway += isOpponentTurnedAway ? 1 : 0;
        _heroOffCentre += isHeroOffCentre ? 1 : 0;
        _castleOffScreen += IsCastleOnScreen(view) ? 0 : 1;
        _withoutProblem += isHidden || isHeroTurnedAway || isOpponentTurnedAway || isHeroOffCentre ? 0 : 1;
    }

    private bool IsCastleOnScreen(CameraView view) =>
        _loop.Stage.Find<CompleteLevelTriggerZone>()?.LevelView.Transform.Position is { } castle
        && view.WorldToScreen(castle) is { Z: > 0 } seen && seen.X > 0 && seen.X < view.ScreenSize.X;

    private static Transform Head(CharacterView unit) => RendererOf(unit, Figure.Head).Transform;

    /// <returns>Angle on the ground plane, in degrees.</returns>
    private static float AngleTo(Transform head, Vector3 place)
    {
        var way = place - head.Position;
        var forward = head.Forward;
        return MathF.Abs(MathF.IEEERemainder(
            Rotations.Along(new Vector2(way.X, way.Z)) - Rotations.Along(new Vector2(forward.X, forward.Z)), 360));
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
            isHidden[i] = view.WorldToScreen(points[i]) is var seen && (seen.Z <= 0 || seen.X < 0 || seen.X > view.ScreenSize.X);
        var around = new ViewTarget(unit.Transform.Position, Width: 2);
        var cover = "the edge of the screen";
        var most = 0;
        foreach (var thing in _renderers)
        {
            if (thing.Object.GetInParents<CharacterView>() != unit
                && thing.MarkHidden(isHidden, CollectionsMarshal.AsSpan(points), around, view.Position) is var hidden && hidden > most)
            {
                cover = thing.Mesh.Name;
                most = hidden;
            }
        }

        if (isHidden[..Points.Length].Count(true) <= Points.Length * MaxHiddenFraction
            && isHidden.Count(true) <= points.Count * MaxHiddenFraction)
        {
            return false;
        }

        _occluders.Note(cover, _loop.Clock.UnscaledTime);
        return true;
    }

    private static MeshRenderer RendererOf(CharacterView unit, string part) =>
        Figure.PartOf(unit.Object, part).GetInChildren<MeshRenderer>()!;

    private static IEnumerable<Vector3> PointsOf(MeshRenderer part, CameraView view)
    {
        var middle = Vector3.Transform(part.Mesh.Bounds.Center, part.Transform.WorldMatrix);
        var half = part.Mesh.Bounds.Size / 2 * part.Transform.WorldScale;
        return Points.Select(point =>
            middle + Vector3.Transform(new Vector3(point.X * half.X, 0, 0), view.Rotation) + Vector3.UnitY * (point.Y * half.Y));
    }
}
