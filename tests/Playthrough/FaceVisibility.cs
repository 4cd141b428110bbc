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

    /// <summary>Height of the centre of a head above its origin.</summary>
    private const float HeadCenter = 0.3f;

    private const float HeadRadius = 0.36f;

    /// <summary>Sample points on a head: eyes, nose, mouth and cheeks.</summary>
    private static readonly Vector3[] FacePoints =
    [
        PointOnHead(-21, 1), PointOnHead(21, 1),
        PointOnHead(0, 11),
        PointOnHead(0, 26),
        PointOnHead(-38, 18), PointOnHead(38, 18),
    ];

    /// <summary>
    /// Sample points on a body, as offset to the side and height above the ground: boots, belt, chest and eyes.
    /// </summary>
    private static readonly Vector2[] BodyPoints =
    [
        new(-0.3f, 0.2f), new(0, 0.2f), new(0.3f, 0.2f),
        new(-0.3f, 0.65f), new(0, 0.65f), new(0.3f, 0.65f),
        new(-0.3f, 1.1f), new(0, 1.1f), new(0.3f, 1.1f),
        new(-0.3f, 1.5f), new(0, 1.5f), new(0.3f, 1.5f),
    ];

    private readonly HomePlayer _player;
    private readonly GameLoop _loop;
    private readonly List<MeshRenderer> _renderers = [];
    private readonly VisibleUi _ui = new();

    /// <summary>What hides the hero or workers, by what is hidden.</summary>
    private readonly SortedDictionary<string, OccluderCounts> _occluders = [];

    public FaceVisibility(HomePlayer player, GameLoop loop)
    {
        _player = player;
        _loop = loop;
        loop.On(LoopPhase.EndOfFrame, TakeSample);
    }

    public IEnumerable<string> Describe() => _occluders.Select(static pair => $"{pair.Key}, {pair.Value}");

    private void TakeSample()
    {
        if (_loop.Clock.Frame % FramesBetweenSamples != 0 || !_player.HasHero)
            return;

        _renderers.Clear();
        _loop.Stage.FindAll(_renderers);
        _renderers.RemoveAll(static renderer =>
            !renderer.IsMostlyVisible || renderer.Ground != GroundPart.None || renderer.Object.Layer == RenderLayers.Portrait);

        var view = _loop.Module<MainCamera>().View;
        var hero = _player.Hero;
        CheckFace(hero, hero.IsOnEnemyIsland ? "the hero on an enemy island" : "the hero", view);
        if (hero.IsOnEnemyIsland)
            return;

        foreach (var worker in _loop.Stage.FindAll<CcResourceHarvest>())
        {
            if (Vector3.Distance(worker.Transform.Position, view.Position) < MaxDistance)
                CheckFace(worker.Get<CharacterView>()!, "a worker", view);
        }

        Note("body of the hero", FindBodyOccluder(hero, view));
        if (_loop.Stage.Find<FocusScope>() is null)
            Note("UI elements over faces", FindUiOverFace(view));
    }

    /// <param name="occluder">What hides it, or null.</param>
    private void Note(string hidden, string? occluder)
    {
        if (!_occluders.TryGetValue(hidden, out var counts))
        {
            counts = new OccluderCounts();
            _occluders.Add(hidden, counts);
        }

        counts.Note(occluder, _loop.Clock.UnscaledTime);
    }

    private string? FindUiOverFace(CameraView view)
    {
        _ui.Refresh(_loop, view);
        foreach (var head in _renderers)
        {
            if (head.Object.Name != Figure.Head)
                continue;

            var screen = view.WorldToScreen(head.Transform.TransformPoint(new Vector3(0, HeadCenter, 0)));
            if (screen.Z < MaxDistance && IsOnScreen(screen, view) && _ui.FindInFrontOf(screen) is { } element)
                return element;
        }

        return null;
    }

    private static bool IsOnScreen(Vector3 point, CameraView view) =>
        point.Z > 0 && point.X > 0 && point.X < view.ScreenSize.X && point.Y > 0 && point.Y < view.ScreenSize.Y;

    /// <returns>The object that hides most of the hero, or null if less than a third of him is hidden.</returns>
    private string? FindBodyOccluder(CharacterView hero, CameraView view)
    {
        Span<Vector3> points = stackalloc Vector3[BodyPoints.Length];
        for (var i = 0; i < points.Length; i++)
        {
            points[i] = hero.Transform.Position + Vector3.Transform(new Vector3(BodyPoints[i].X, 0, 0), view.Heading)
                + Vector3.UnitY * BodyPoints[i].Y;
        }

        Span<bool> isHidden = stackalloc bool[points.Length];
        var around = new ViewTarget(hero.Transform.Position, HalfWidth: 1);
        string? mainOccluder = null;
        var maxHiddenPoints = 0;
        foreach (var renderer in _renderers)
        {
            if (renderer.Object.GetInParents<CharacterView>() == hero)
                continue;

            var hiddenPoints = renderer.MarkHidden(isHidden, points, around, view.Position);
            if (hiddenPoints > maxHiddenPoints)
            {
                mainOccluder = renderer.Mesh.Name;
                maxHiddenPoints = hiddenPoints;
            }
        }

        return isHidden.Count(true) * 3 >= points.Length ? mainOccluder : null;
    }

    private void CheckFace(CharacterView unit, string who, CameraView view)
    {
        var legs = GetState(FigureAnimator.Body);
        var hands = GetState(FigureAnimator.Hands);
        if (legs is null || hands is null || !IsOnScreen(view.WorldToScreen(unit.Transform.Position), view))
            return;

        var activity = hands == "free" || legs is "walk" or "run" ? legs : hands;
        Note($"face of {who}, {activity}", FindFaceOccluder(unit, view));

        string? GetState(string layer) => unit.Animator?.Layer(layer)?.Current?.Name;
    }

    /// <returns>The object that hides a third of the face, "turned away", or null.</returns>
    private string? FindFaceOccluder(CharacterView unit, CameraView view)
    {
        var head = Figure.PartOf(unit.Object, Figure.Head);
        var center = head.Transform.TransformPoint(new Vector3(0, HeadCenter, 0));
        var points = FacePoints.Select(head.Transform.TransformPoint)
            .Where(point => Vector3.Dot(Vector3.Normalize(point - center), Vector3.Normalize(view.Position - point)) > 0.25f)
            .ToList();
        if (points.Count < FacePoints.Length / 2)
            return "turned away";

        var around = new ViewTarget(unit.Transform.Position, HalfWidth: 2);
        Span<bool> isHidden = stackalloc bool[points.Count];
        foreach (var renderer in _renderers)
        {
            if (renderer.Object == head || renderer.Object.Parent == head)
                continue;

            var hiddenPoints = renderer.MarkHidden(isHidden, CollectionsMarshal.AsSpan(points), around, view.Position);
            if (hiddenPoints * 3 >= points.Count)
                return renderer.Mesh.Name;
        }

        return null;
    }

    /// <summary>Returns a point on the surface of a head, by angles in degrees from the direction in which it looks.</summary>
    private static Vector3 PointOnHead(float sideways, float down) =>
        new Vector3(0, HeadCenter, 0) + Vector3.Transform(new Vector3(0, 0, HeadRadius), Rotations.Euler(down, sideways, 0));
}
