/*
 * Samples, at the end of every seventh frame, what covers the faces of the hero and of nearby
 * harvesters while the hero is at home. Constructing the object hooks it to the loop. Each sample
 * first gathers the renderers that could cover something, then files one finding per visible
 * person under who he is and what he does. Tell turns the findings into lines of text, so it
 * belongs after the frames to be judged.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Content.Tests.Play;
using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Game.Harvest;
using Game.Units;

namespace Playthrough;

/// <summary>
/// Looks over the player's shoulder at home, and finds out what lies over the faces of the hero and of those who harvest:
/// their own tools, other things, or their backs.
/// </summary>
internal sealed class FaceWatch
{
    private const int FramesBetweenLooks = 7, MostHindrances = 4;

    /// <summary>Units: farther away nobody can tell a face.</summary>
    private const float Near = 30;

    private const float HeadMiddle = 0.3f, HeadRadius = 0.36f;

    /// <summary>Both eyes, the nose, the mouth and the cheeks.</summary>
    private static readonly Vector3[] Face = [On(-21, 1), On(21, 1), On(0, 11), On(0, 26), On(-38, 18), On(38, 18)];

    private readonly HomePlayer _player;
    private readonly GameLoop _loop;
    private readonly List<MeshRenderer> _things = [];

    /// <summary>For each that somebody does what lay over his face.</summary>
    private readonly SortedDictionary<string, List<string>> _looks = [];

    public FaceWatch(HomePlayer player, GameLoop loop)
    {
        (_player, _loop) = (player, loop);
        loop.On(LoopPhase.EndOfFrame, Look);
    }

    /// <summary>
    /// Shares are of all looks at that activity, "nothing" included. As the list is cut to the most
    /// frequent findings, they may add up to less than 100%.
    /// </summary>
    public IEnumerable<string> Tell() => _looks.Select(static doing =>
        FormattableString.Invariant($"face of {doing.Key}, {doing.Value.Count} looks: ") + string.Join(", ", doing.Value
            .CountBy(static thing => thing).OrderByDescending(static thing => thing.Value).Take(MostHindrances)
            .Select(thing => FormattableString.Invariant(
                $"{thing.Key} {(float)thing.Value / doing.Value.Count:0.0%}"))));

    private void Look()
    {
        if (_loop.Clock.Frame % FramesBetweenLooks != 0 || !_player.HasHero || _player.Hero is not { IsAbroad: false } hero)
            return;
        // The list is refilled once per sample, before anybody is looked at, because FindHindrance
        // reads it for the hero and for each worker.
        _things.Clear();
        _loop.Stage.FindAll(_things);
        _things.RemoveAll(static thing =>
            !thing.IsThere || thing.Ground != GroundPart.None || thing.Object.Layer == RenderLayers.Portrait);
        var view = _loop.Module<MainCamera>().View;
        Look(hero, "the hero", view);
        foreach (var worker in _loop.Stage.FindAll<CcResourceHarvest>())
        {
            if (Vector3.Distance(worker.Transform.Position, view.Position) < Near)
                Look(worker.Get<CharacterView>()!, "a neighbour", view);
        }
    }

    private void Look(CharacterView unit, string who, CameraView view)
    {
        var (legs, hands) = (Does(FigureAnimator.Body), Does(FigureAnimator.Hands));
        if (legs is null || hands is null || view.WorldToScreen(unit.Transform.Position) is var seen
            && (seen.Z <= 0 || seen.X < 0 || seen.X > view.ScreenSize.X || seen.Y < 0 || seen.Y > view.ScreenSize.Y))
            return;
        // Walking or running outweighs whatever the hands do. Legs on "walk" with busy hands give
        // "the hero, walk"; with legs on anything else, the clip of the hands is the key.
        var doing = $"{who}, {(hands == "free" || legs is "walk" or "run" ? legs : hands)}";
        if (!_looks.TryGetValue(doing, out var looks))
            _looks.Add(doing, looks = []);
        looks.Add(FindHindrance(unit, view));

        string? Does(string layer) => unit.Animator?.Layer(layer)?.Current?.Name;
    }

    private string FindHindrance(CharacterView unit, CameraView view)
    {
        var head = Figure.PartOf(unit.Object, Figure.Head);
        var middle = head.Transform.TransformPoint(new Vector3(0, HeadMiddle, 0));
        // Keeps the points whose outward direction from the middle of the head lies within about
        // 75 degrees of the direction to the camera, as the cosine must exceed 0.25.
        var points = Face.Select(head.Transform.TransformPoint)
            .Where(point => Vector3.Dot(Vector3.Normalize(point - middle), Vector3.Normalize(view.Position - point)) > 0.25f)
            .ToList();
        // With six face points, fewer than three turned to the camera count as a back view.
        if (points.Count < Face.Length / 2)
            return "his back";
        var around = new SeenPlace(unit.Transform.Position, Width: 2);
        Span<bool> isHidden = stackalloc bool[points.Count];
        foreach (var thing in _things)
        {
            // The head and its direct children can't count as covering it. A third of the points
            // is enough: 2 of 6, 2 of 4 or 1 of 3. The first thing in list order to reach that is
            // named, even if a later one hides more.
            if (thing.Object != head && thing.Object.Parent != head
                && thing.MarkHidden(isHidden, CollectionsMarshal.AsSpan(points), around, view.Position) * 3 >= points.Count)
                return thing.Mesh.Name;
        }

        return "nothing";
    }

    private static Vector3 On(float aside, float down) =>
        new Vector3(0, HeadMiddle, 0) + Vector3.Transform(new Vector3(0, 0, HeadRadius), Rotations.Euler(down, aside, 0));
}
