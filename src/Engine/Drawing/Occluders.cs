using Engine.Cameras;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Finds objects that hide something from the player.</summary>
public sealed class Occluders : LoopModule
{
    /// <summary>Seconds after which a new object is found at the latest.</summary>
    private const double SearchInterval = 1.5;

    private readonly List<MeshRenderer> _found = [];
    private double _nextSearch;

    /// <summary>
    /// Everything that is tall enough to hide people. Some of it may have been destroyed since the last search.
    /// </summary>
    public List<MeshRenderer> All
    {
        get
        {
            if (Loop.Clock.UnscaledTime < _nextSearch)
                return _found;

            _nextSearch = Loop.Clock.UnscaledTime + SearchInterval;
            _found.Clear();
            foreach (var visual in Loop.Module<VisualList>().All)
            {
                if (visual is MeshRenderer { HidesPeople: true } renderer)
                    _found.Add(renderer);
            }

            return _found;
        }
    }

    /// <summary>Makes the next call search again, after a large object has appeared.</summary>
    public void SearchAnew() => _nextSearch = 0;

    /// <summary>Whether any object hides this point from the player.</summary>
    public bool IsHidden(Vector3 point) => IsAnyHidden([point], new ViewTarget(point, HalfWidth: 1));

    /// <summary>Whether any object hides at least one of the points.</summary>
    /// <param name="around">Contains all the points.</param>
    public bool IsAnyHidden(ReadOnlySpan<Vector3> points, ViewTarget around)
    {
        var view = Loop.Module<MainCamera>().View;
        var screen = view.WorldToScreen(around.Middle);
        var isInOpening = Loop.Module<Cutaways>().Contain(new Vector2(screen.X, screen.Y), view);
        Span<bool> isHidden = stackalloc bool[points.Length];
        foreach (var renderer in All)
        {
            if (!renderer.Exists())
                continue;

            var isOpaque = renderer.IsMostlyVisible || (renderer.IsCutOpen && !isInOpening);
            if (isOpaque && renderer.MarkHidden(isHidden, points, around, view.Position) > 0)
                return true;
        }

        return false;
    }
}
