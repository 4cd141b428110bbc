using System.Runtime.InteropServices;
using Content.Tests.Play;
using Content.Units;
using Game.Harvest;
using Game.Units;

namespace Playthrough;

/// <summary>
/// Measures how often the faces of the hero and of workers can't be seen, and why: hidden by their own tools or other
/// objects, or turned away from the camera. Also reports what hides a third of the hero, and which UI elements cover faces.
/// </summary>
internal sealed class FaceVisibility
{
    private const int FramesBetweenSamples = 7;

    /// <summary>Maximum distance at which a face can be recognized, in world units.</summary>
    private const float MaxDistance = 30;

    private const float HeadMiddle = 0.3f, HeadRadius = 0.36f;

    /// <summary>Sample points on a head: eyes, nose, mouth and cheeks.</summary>
    private static readonly Vector3[] FacePoints = [On(-21, 1), On(21, 1), On(0, 11), On(0, 26), On(-38, 18), On(38, 18)];

    /// <summary>
    /// Sample points on a body, as offset to the side and height above the ground: boots, belt, chest and eyes.
    /// </summary>
    private static readonly Vector2[] BodyPoints =
        [.. from height in (float[])[0.2f, 0.65f, 1.1f, 1.5f] from aside in (float[])[-0.3f, 0, 0.3f] select new Vector2(aside, height)];

    private readonly HomePlayer _player;
    private readonly GameLoop _loop;
    private readonly List<MeshRenderer> _things = [];
    private readonly VisibleUi _signs = new();
    private readonly SortedDictionary<string, OccluderCounts> _looks = [];

    public FaceVisibility(HomePlayer player, GameLoop loop)
    {
        _player = player;
        _loop = loop;
        loop.On(LoopPhase.EndOfFrame, Look);
    }

    public IEnumerable<string> Tell() => _looks.Select(static looks => $"{looks.Key}, {looks.Value}");

    private void Look()
    {
        if (_loop.Clock.Frame % FramesBetweenSamples != 0 || !_player.HasHero)
            return;

        _things.Clear();
        _loop.Stage.FindAll(_things);
        _things.RemoveAll(static thing =>
            !thing.IsThere || thing.Ground != GroundPart.None || thing.Object.Layer == RenderLayers.Portrait);
        var view = _loop.Module<MainCamera>().View;
        var hero = _player.Hero;
        Look(hero, hero.IsOnEnemyIsland ? "the hero on an enemy island" : "the hero", view);
        if (hero.IsOnEnemyIsland)
            return;

        foreach (var worker in _loop.Stage.FindAll<CcResourceHarvest>())
        {
            if (Vector3.Distance(worker.Transform.Position, view.Position) < MaxDistance)
                Look(worker.Get<CharacterView>()!, "a worker", view);
        }

        Note("body of the hero", FindCover(hero, view));
        if (_loop.Stage.Find<FocusScope>() is null)
            FindCoveringUi(view);
    }

    private void Note(string of, string? hindrance)
    {
        if (!_looks.TryGetValue(of, out var looks))
            _looks.Add(of, looks = new OccluderCounts());
        looks.Note(hindrance, _loop.Clock.UnscaledTime);
    }

    private void FindCoveringUi(CameraView view)
    {
        _signs.Look(_loop, view);
        string? covered = null;
        foreach (var head in _things)
        {
            if (head.Object.Name != Figure.Head)
                continue;

            var seen = view.WorldToScreen(head.Transform.TransformPoint(new Vector3(0, HeadMiddle, 0)));
            if (seen.Z < MaxDistance && IsOnScreen(seen, view))
                covered ??= _signs.Over(seen);
        }

        Note("UI elements over faces", covered);
    }

    private static bool IsOnScreen(Vector3 seen, CameraView view) =>
        seen.Z > 0 && seen.X > 0 && seen.X < view.ScreenSize.X && seen.Y > 0 && seen.Y < view.ScreenSize.Y;

    /// <returns>The object that hides most of the hero, or null if less than a third of him is hidden.</returns>
    private string? FindCover(CharacterView hero, CameraView view)
    {
        Span<Vector3> points = stackalloc Vector3[BodyPoints.Length];
        for (var i = 0; i < points.Length; i++)
        {
            points[i] = hero.Transform.Position + Vector3.Transform(new Vector3(BodyPoints[i].X, 0, 0), view.Heading)
                + Vector3.UnitY * BodyPoints[i].Y;
        }

        Span<bool> isHidden = stackalloc bool[points.Length];
        var cover = (string?)null;
        var most = 0;
        foreach (var thing in _things)
        {
            if (thing.Object.GetInParents<CharacterView>() != hero
                && thing.MarkHidden(isHidden, points, new ViewTarget(hero.Transform.Position, Width: 1), view.Position) is var hidden
                && hidden > most)
            {
                cover = thing.Mesh.Name;
                most = hidden;
            }
        }

        return isHidden.Count(true) * 3 >= points.Length ? cover : null;
    }

    private void Look(CharacterView unit, string who, CameraView view)
    {
        var legs = Does(FigureAnimator.Body);
        var hands = Does(FigureAnimator.Hands);
        if (legs is null || hands is null || !IsOnScreen(view.WorldToScreen(unit.Transform.Position), view))
            return;

        Note($"face of {who}, {(hands == "free" || legs is "walk" or "run" ? legs : hands)}", FindHindrance(unit, view));

        string? Does(string layer) => unit.Animator?.Layer(layer)?.Current?.Name;
    }

    private string? FindHindrance(CharacterView unit, CameraView view)
    {
        var head = Figure.PartOf(unit.Object, Figure.Head);
        var middle = head.Transform.TransformPoint(new Vector3(0, HeadMiddle, 0));
        var points = FacePoints.Select(head.Transform.TransformPoint)
            .Where(point => Vector3.Dot(Vector3.Normalize(point - middle), Vector3.Normalize(view.Position - point)) > 0.25f)
            .ToList();
        if (points.Count < FacePoints.Length / 2)
            return "turned away";

        var around = new ViewTarget(unit.Transform.Position, Width: 2);
        Span<bool> isHidden = stackalloc bool[points.Count];
        foreach (var thing in _things)
        {
            if (thing.Object != head && thing.Object.Parent != head
                && thing.MarkHidden(isHidden, CollectionsMarshal.AsSpan(points), around, view.Position) * 3 >= points.Count)
            {
                return thing.Mesh.Name;
            }
        }

        return null;
    }

    private static Vector3 On(float aside, float down) =>
        new Vector3(0, HeadMiddle, 0) + Vector3.Transform(new Vector3(0, 0, HeadRadius), Rotations.Euler(down, aside, 0));
}
