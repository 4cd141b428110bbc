using Engine.Cameras;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Knows what may stand between the player and what he wants to see.</summary>
public sealed class ThingsInTheWay : LoopModule
{
    /// <summary>Seconds until things that are new are known.</summary>
    private const double SearchEvery = 1.5;

    private readonly List<MeshRenderer> _found = [];
    private double _nextSearch;

    /// <summary>Some may be gone by now.</summary>
    public List<MeshRenderer> All
    {
        get
        {
            if (Loop.Clock.UnscaledTime < _nextSearch)
                return _found;
            _nextSearch = Loop.Clock.UnscaledTime + SearchEvery;
            _found.Clear();
            foreach (var visual in Loop.Module<VisualList>().All)
            {
                if (visual is MeshRenderer { HidesPeople: true } thing)
                    _found.Add(thing);
            }

            return _found;
        }
    }

    /// <summary>Something large has just come.</summary>
    public void SearchAnew() => _nextSearch = 0;

    /// <summary>Whether one of them hides this point from the player.</summary>
    public bool Hide(Vector3 point) => HideAny([point], new SeenPlace(point, 1));

    /// <summary>The same for several: one hidden point is enough.</summary>
    /// <param name="around">Holds all of them.</param>
    public bool HideAny(ReadOnlySpan<Vector3> points, SeenPlace around)
    {
        var view = Loop.Module<MainCamera>().View;
        var seen = view.WorldToScreen(around.Middle);
        var isInOpening = Loop.Module<CutOpenings>().Contain(new Vector2(seen.X, seen.Y), view);
        Span<bool> isHidden = stackalloc bool[points.Length];
        foreach (var thing in All)
        {
            if (thing.Exists() && (thing.IsThere || (thing.IsCutOpen && !isInOpening))
                && thing.MarkHidden(isHidden, points, around, view.Position) > 0)
                return true;
        }

        return false;
    }
}
