using System.Globalization;
using System.Runtime.InteropServices;
using Content.Tests.Play;
using Content.Units;
using Game.Battle;
using Game.UiViews;
using Game.Units;

namespace Playthrough;

/// <summary>What is wrong with what a player sees of his fights, as shares of the moments in which the hero fights.</summary>
/// <param name="Hidden">One doesn't see the hero, or his rival.</param>
/// <param name="Averted">The hero looks away from the player.</param>
/// <param name="Unmet">His rival looks past him.</param>
/// <param name="Aside">He isn't in the middle third of the picture.</param>
/// <param name="Good">None of these.</param>
/// <param name="Keepless">Their keep isn't in the picture: it might be taken anywhere.</param>
/// <param name="Turning">Degrees a minute by which the camera turns, whether he fights or not.</param>
internal readonly record struct SeenFights(
    float Hidden, float Averted, float Unmet, float Aside, float Good, float Keepless, float Turning)
{
    public static SeenFights Average(IReadOnlyCollection<SeenFights> all) => new(all.Average(static one => one.Hidden),
        all.Average(static one => one.Averted), all.Average(static one => one.Unmet), all.Average(static one => one.Aside),
        all.Average(static one => one.Good), all.Average(static one => one.Keepless),
        all.Average(static one => one.Turning));

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"{Good:0%} of the fight well seen ({Hidden:0%} hidden, {Averted:0%} averted, {Unmet:0%} unmet, {Aside:0%} aside), {Keepless:0%} without the keep, the camera turned {Turning:0} degrees a minute");
}

/// <summary>Looks over the player's shoulder, and counts how often he sees the hero and whom he fights, face to face.</summary>
internal sealed class Onlooker
{
    /// <summary>Degrees from the player, or from the hero, from which on a face looks elsewhere.</summary>
    private const float Profile = 100, Past = 70;

    /// <summary>Units between the two.</summary>
    private const float Near = 5;

    /// <summary>Of his points: who is hidden by more isn't seen.</summary>
    private const float Much = 0.4f;

    private const int FramesBetweenLooks = 15;

    /// <summary>Shares of half the size of a head or a chest.</summary>
    private static readonly Vector2[] Points =
        [new(-0.6f, 0.5f), new(0, 0.5f), new(0.6f, 0.5f), new(-0.6f, -0.4f), new(0, -0.4f), new(0.6f, -0.4f)];

    private readonly HomePlayer _player;
    private readonly GameLoop _loop;
    private readonly List<MeshRenderer> _things = [];
    private readonly Hindrances _covers = new();
    private readonly double _start;
    private int _looks, _hidden, _averted, _unmet, _aside, _good, _keepless;
    private float _heading, _turned;

    public Onlooker(HomePlayer player, GameLoop loop)
    {
        (_player, _loop, _start) = (player, loop, loop.Clock.Time);
        loop.On(LoopPhase.EndOfFrame, Look);
    }

    public SeenFights Seen => new(Share(_hidden), Share(_averted), Share(_unmet), Share(_aside), Share(_good),
        Share(_keepless), _turned / (float)Math.Max(1, _loop.Clock.Time - _start) * 60);

    /// <summary>What hid the hero or his rival.</summary>
    public string Covers => $"{_covers}";

    private float Share(int moments) => (float)moments / Math.Max(1, _looks);

    private void Look()
    {
        var ahead = _loop.Module<MainCamera>().View.DirectionThrough(_loop.Module<MainCamera>().View.ScreenSize / 2);
        var heading = Rotations.Along(new Vector2(ahead.X, ahead.Z));
        _turned += MathF.Abs(MathF.IEEERemainder(heading - _heading, 360));
        _heading = heading;
        if (_loop.Clock.Frame % FramesBetweenLooks != 0 || !_player.HasHero || _player.Hero is not { IsFighting: true } hero
            || _player.Shown<UiBattleResultBase>() is not null || _player.Has("Marker"))
            return;
        _things.Clear();
        _loop.Stage.FindAll(_things);
        _things.RemoveAll(static thing =>
            !thing.IsThere || thing.Ground != GroundPart.None || thing.Object.Layer == RenderLayers.Portrait);
        var (view, head, near) = (_loop.Module<MainCamera>().View, Head(hero), hero.Rival);
        var rival = near is not null && Vector3.Distance(near.Transform.Position, hero.Transform.Position) < Near ? near : null;
        var isHidden = IsHidden(hero) || (rival is not null && IsHidden(rival));
        var isAverted = Away(head, view.Position) > Profile;
        var isUnmet = rival is not null && Away(Head(rival), head.Position) > Past;
        var isAside = view.WorldToScreen(head.Position).X / view.ScreenSize.X is < 1 / 3f or > 2 / 3f;
        _looks++;
        _hidden += isHidden ? 1 : 0;
        _averted += isAverted ? 1 : 0;
        _unmet += isUnmet ? 1 : 0;
        _aside += isAside ? 1 : 0;
        _keepless += HasKeep(view) ? 0 : 1;
        _good += isHidden || isAverted || isUnmet || isAside ? 0 : 1;
    }

    private bool HasKeep(CameraView view) =>
        _loop.Stage.Find<CompleteLevelTriggerZone>()?.LevelView.Transform.Position is { } keep
        && view.WorldToScreen(keep) is { Z: > 0 } seen && seen.X > 0 && seen.X < view.ScreenSize.X;

    private static Transform Head(CharacterView unit) => LookOf(unit, Figure.Head).Transform;

    /// <returns>Degrees over the ground.</returns>
    private static float Away(Transform head, Vector3 place)
    {
        var (way, forward) = (place - head.Position, head.Forward);
        return MathF.Abs(MathF.IEEERemainder(
            Rotations.Along(new Vector2(way.X, way.Z)) - Rotations.Along(new Vector2(forward.X, forward.Z)), 360));
    }

    private bool IsHidden(CharacterView unit)
    {
        var (head, chest) = (LookOf(unit, Figure.Head), LookOf(unit, Figure.Body));
        // Then he is drawn over those who stand before him.
        if (head.Ghost is { Strength: > 0.5f, Light: 0 })
            return false;
        var view = _loop.Module<MainCamera>().View;
        List<Vector3> points = [.. PointsOf(head, unit.Size, view), .. PointsOf(chest, unit.Size, view)];
        Span<bool> isHidden = stackalloc bool[points.Count];
        for (var i = 0; i < points.Count; i++)
            isHidden[i] = view.WorldToScreen(points[i]) is var seen && (seen.Z <= 0 || seen.X < 0 || seen.X > view.ScreenSize.X);
        var around = new SeenPlace(unit.Transform.Position, Width: 2);
        var (cover, most) = ("the picture's edge", 0);
        foreach (var thing in _things)
        {
            if (thing.Object.GetInParents<CharacterView>() != unit
                && thing.MarkHidden(isHidden, CollectionsMarshal.AsSpan(points), around, view.Position) is var hidden && hidden > most)
                (cover, most) = (thing.Mesh.Name, hidden);
        }

        if (isHidden[..Points.Length].Count(true) <= Points.Length * Much && isHidden.Count(true) <= points.Count * Much)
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
