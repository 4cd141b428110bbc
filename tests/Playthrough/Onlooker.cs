using System.Numerics;
using System.Runtime.InteropServices;
using Content.Tests.Play;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Game.UiViews;
using Game.Units;

namespace Playthrough;

/// <summary>Looks over the player's shoulder, and counts how often he can't see the hero, or whom he fights.</summary>
internal sealed class Onlooker
{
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
    private int _looks, _hidden;

    public Onlooker(HomePlayer player, GameLoop loop)
    {
        (_player, _loop) = (player, loop);
        loop.On(LoopPhase.EndOfFrame, Look);
    }

    /// <summary>Share of the moments in which the hero fights.</summary>
    public float Hidden => (float)_hidden / Math.Max(1, _looks);

    private void Look()
    {
        if (_loop.Clock.Frame % FramesBetweenLooks != 0 || !_player.HasHero || _player.Hero is not { IsFighting: true } hero
            || _player.Shown<UiBattleResultBase>() is not null || _player.Has("Marker"))
            return;
        _things.Clear();
        _loop.Stage.FindAll(_things);
        _things.RemoveAll(static thing =>
            !thing.IsThere || thing.Ground != GroundPart.None || thing.Object.Layer == RenderLayers.Portrait);
        _looks++;
        if (IsHidden(hero) || (hero.Rival is { } rival
            && Vector3.Distance(rival.Transform.Position, hero.Transform.Position) < Near && IsHidden(rival)))
            _hidden++;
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
        foreach (var thing in _things)
        {
            if (thing.Object.GetInParents<CharacterView>() != unit)
                thing.MarkHidden(isHidden, CollectionsMarshal.AsSpan(points), around, view.Position);
        }

        return isHidden[..Points.Length].Count(true) > Points.Length * Much || isHidden.Count(true) > points.Count * Much;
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
