using Game.World;

namespace Content.Places;

/// <summary>
/// Determines which signs on the ground are hidden by buildings and trees, and which the hero is near to. Only one of the
/// signs with details shows them, so that they don't cover each other and the world.
/// </summary>
internal sealed class GroundSignChecks : SceneComponent
{
    /// <summary>Seconds between two searches for new signs.</summary>
    private const float SearchInterval = 1.5f;

    /// <summary>
    /// Distances from the hero to the centre of a sign at which he counts as near and as gone, in world units. They are
    /// short enough to exclude the neighbouring stone.
    /// </summary>
    public const float Comes = 2.4f, Leaves = 2.65f;

    /// <summary>Thirtieths of a second between two checks. PERF: each check tests a single sign.</summary>
    private const int CheckInterval = 2;

    /// <summary>Points that must be visible, as fractions of the sign's size.</summary>
    private static readonly Vector3[] TextPoints =
        [default, new(-0.6f, 0, -0.6f), new(0.6f, 0, -0.6f), new(-0.6f, 0, 0.6f), new(0.6f, 0, 0.6f)];

    private readonly List<GroundSign> _signs = [];
    private float _untilSearch;
    private int _lastIndex;

    protected override void OnUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0)
            FindSigns();
        _signs.RemoveAll(static sign => !sign.Exists());
        var hero = Loop.Module<HeroLocator>().Hero?.Transform.Position;
        var topic = Loop.Module<DetailSelector>();
        topic.Choose(hero, _signs);
        foreach (var sign in _signs)
        {
            sign.IsNear = hero is { } place && (sign.HasContent ? topic.Allows(sign)
                : Vector3.Distance(place, sign.Transform.Position) < (sign.IsNear ? Leaves : Comes));
        }

        if (Clock.EveryThirtieths(CheckInterval) && FindNext() is { } next)
            next.IsCovered = IsCovered(next);
    }

    private void FindSigns()
    {
        _untilSearch = SearchInterval;
        _signs.Clear();
        foreach (var sign in Loop.Module<GroundSigns>().All)
        {
            if (sign is GroundSign groundSign)
                _signs.Add(groundSign);
        }
    }

    private GroundSign? FindNext()
    {
        for (var i = 0; i < _signs.Count; i++)
        {
            _lastIndex = (_lastIndex + 1) % _signs.Count;
            if (_signs[_lastIndex].Exists() && !_signs[_lastIndex].Bounds.IsEmpty)
                return _signs[_lastIndex];
        }

        return null;
    }

    private bool IsCovered(GroundSign sign)
    {
        var place = sign.Transform.Position;
        Span<Vector3> writing = stackalloc Vector3[TextPoints.Length];
        for (var i = 0; i < writing.Length; i++)
            writing[i] = place + TextPoints[i] * sign.Reach;
        return Loop.Module<Occluders>().HideAny(writing, new SeenPlace(place, sign.Reach));
    }
}
