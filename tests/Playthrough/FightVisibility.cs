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
/// <param name="Averted">The hero's face is turned away from the camera.</param>
/// <param name="Unmet">The opponent doesn't face the hero.</param>
/// <param name="Aside">The hero isn't in the middle third of the screen.</param>
/// <param name="Good">None of these problems.</param>
/// <param name="Keepless">The enemy castle is off screen, so the player can't tell what he is fighting for.</param>
/// <param name="Turning">Rotation of the camera in degrees per minute, also outside of fights.</param>
internal readonly record struct FightVisibilityResult(
    float Hidden, float Averted, float Unmet, float Aside, float Good, float Keepless, float Turning)
{
    public static FightVisibilityResult Average(IReadOnlyCollection<FightVisibilityResult> all) =>
        new(all.Average(static one => one.Hidden),
        all.Average(static one => one.Averted), all.Average(static one => one.Unmet), all.Average(static one => one.Aside),
        all.Average(static one => one.Good), all.Average(static one => one.Keepless),
        all.Average(static one => one.Turning));

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"good view of {Good:0%} of the fight (hero or opponent hidden {Hidden:0%}, hero turned away {Averted:0%}, "
        + $"opponent turned away {Unmet:0%}, hero off centre {Aside:0%}), castle off screen {Keepless:0%}, "
        + $"the camera turned {Turning:0} degrees per minute");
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
    private readonly List<MeshRenderer> _things = [];
    private readonly OccluderCounts _covers = new();
    private readonly double _start;
    private int _samples, _hidden, _averted, _unmet, _aside, _good, _withoutCastle;
    private float _heading, _turned;

    public FightVisibility(HomePlayer player, GameLoop loop)
    {
        (_player, _loop, _start) = (player, loop, loop.Clock.Time);
        loop.On(LoopPhase.EndOfFrame, Look);
    }

    public FightVisibilityResult Seen =>
        new(Fraction(_hidden), Fraction(_averted), Fraction(_unmet), Fraction(_aside), Fraction(_good),
        Fraction(_withoutCastle), _turned / (float)Math.Max(1, _loop.Clock.Time - _start) * 60);

    /// <summary>Objects that hid the hero or his opponent.</summary>
    public string Covers => $"{_covers}";

    private float Fraction(int moments) => (float)moments / Math.Max(1, _samples);

    private void Look()
    {
        var ahead = _loop.Module<MainCamera>().View.DirectionThrough(_loop.Module<MainCamera>().View.ScreenSize / 2);
        var heading = Rotations.Along(new Vector2(ahead.X, ahead.Z));
        _turned += MathF.Abs(MathF.IEEERemainder(heading - _heading, 360));
        _heading = heading;
        if (_loop.Clock.Frame % FramesBetweenSamples != 0 || !_player.HasHero || _player.Hero is not { IsFighting: true } hero
            || _player.Shown<UiBattleResultBase>() is not null || _player.Has("Marker"))
            return;
        _things.Clear();
        _loop.Stage.FindAll(_things);
        _things.RemoveAll(static thing =>
            !thing.IsThere || thing.Ground != GroundPart.None || thing.Object.Layer == RenderLayers.Portrait);
        var (view, head, near) = (_loop.Module<MainCamera>().View, Head(hero), hero.AttackedUnit);
        var rival = near is not null && Vector3.Distance(near.Transform.Position, hero.Transform.Position) < MaxDistance
            ? near : null;
        var isHidden = IsHidden(hero) || (rival is not null && IsHidden(rival));
        var isAverted = AngleTo(head, view.Position) > MaxAngleToCamera;
        var isUnmet = rival is not null && AngleTo(Head(rival), head.Position) > MaxAngleToHero;
        var isAside = view.WorldToScreen(head.Position).X / view.ScreenSize.X is < 1 / 3f or > 2 / 3f;
        _samples++;
        _hidden += isHidden ? 1 : 0;
        _averted += isAverted ? 1 : 0;
        _unmet += isUnmet ? 1 : 0;
        _aside += isAside ? 1 : 0;
        _withoutCastle += IsCastleOnScreen(view) ? 0 : 1;
        _good += isHidden || isAverted || isUnmet || isAside ? 0 : 1;
    }

    private bool IsCastleOnScreen(CameraView view) =>
        _loop.Stage.Find<CompleteLevelTriggerZone>()?.LevelView.Transform.Position is { } castle
        && view.WorldToScreen(castle) is { Z: > 0 } seen && seen.X > 0 && seen.X < view.ScreenSize.X;

    private static Transform Head(CharacterView unit) => LookOf(unit, Figure.Head).Transform;

    /// <returns>Angle on the ground plane, in degrees.</returns>
    private static float AngleTo(Transform head, Vector3 place)
    {
        var (way, forward) = (place - head.Position, head.Forward);
        return MathF.Abs(MathF.IEEERemainder(
            Rotations.Along(new Vector2(way.X, way.Z)) - Rotations.Along(new Vector2(forward.X, forward.Z)), 360));
    }

    private bool IsHidden(CharacterView unit)
    {
        var (head, chest) = (LookOf(unit, Figure.Head), LookOf(unit, Figure.Body));
        // The unit then shows through the objects in front of it.
        if (head.Silhouette > 0)
            return false;
        var view = _loop.Module<MainCamera>().View;
        List<Vector3> points = [.. PointsOf(head, unit.Size, view), .. PointsOf(chest, unit.Size, view)];
        Span<bool> isHidden = stackalloc bool[points.Count];
        for (var i = 0; i < points.Count; i++)
            isHidden[i] = view.WorldToScreen(points[i]) is var seen && (seen.Z <= 0 || seen.X < 0 || seen.X > view.ScreenSize.X);
        var around = new SeenPlace(unit.Transform.Position, Width: 2);
        var (cover, most) = ("the edge of the screen", 0);
        foreach (var thing in _things)
        {
            if (thing.Object.GetInParents<CharacterView>() != unit
                && thing.MarkHidden(isHidden, CollectionsMarshal.AsSpan(points), around, view.Position) is var hidden && hidden > most)
                (cover, most) = (thing.Mesh.Name, hidden);
        }

        if (isHidden[..Points.Length].Count(true) <= Points.Length * MaxHiddenFraction
            && isHidden.Count(true) <= points.Count * MaxHiddenFraction)
            return false;
        _covers.Note(cover, _loop.Clock.UnscaledTime);
        return true;
    }

    private static MeshRenderer LookOf(CharacterView unit, string part) =>
        Figure.PartOf(unit.Object, part).GetInChildren<MeshRenderer>()!;

    private static IEnumerable<Vector3> PointsOf(MeshRenderer part, float size, CameraView view)
    {
        var middle = Vector3.Transform(part.Mesh.Bounds.Center, part.Transform.WorldMatrix);
        var half = part.Mesh.Bounds.Size / 2 * size;
        return Points.Select(point =>
            middle + Vector3.Transform(new Vector3(point.X * half.X, 0, 0), view.Rotation) + Vector3.UnitY * (point.Y * half.Y));
    }
}
