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
    /// Distance from the hero to the centre of a sign below which he counts as near, in world units. It is short enough to
    /// exclude the neighbouring stone.
    /// </summary>
    public const float NearDistance = 2.4f;

    /// <summary>Distance from the hero to the centre of a sign above which he counts as gone, in world units.</summary>
    public const float GoneDistance = 2.65f;

    /// <summary>Thirtieths of a second between two checks. PERF: each check tests a single sign.</summary>
    private const int CheckInterval = 2;

    /// <summary>Points that must be visible, as fractions of the sign's size.</summary>
    private static readonly Vector3[] TextPoints =
        [default, new(-0.6f, 0, -0.6f), new(0.6f, 0, -0.6f), new(-0.6f, 0, 0.6f), new(0.6f, 0, 0.6f)];

    private readonly List<GroundSign> _signs = [];
    private float _secondsToSearch;
    private int _lastIndex;

    protected override void OnUpdate()
    {
        _secondsToSearch -= Clock.UnscaledDelta;
        if (_secondsToSearch <= 0)
            FindSigns();
        _signs.RemoveAll(static sign => !sign.Exists());

        var heroPosition = Loop.Module<HeroLocator>().Hero?.Transform.Position;
        Loop.Module<DetailSelector>().Choose(heroPosition, _signs);
        foreach (var sign in _signs)
            sign.IsNear = IsNear(sign, heroPosition);

        if (Clock.EveryThirtieths(CheckInterval) && FindNextSign() is { } nextSign)
            nextSign.IsCovered = IsCovered(nextSign);
    }

    private bool IsNear(GroundSign sign, Vector3? hero)
    {
        if (hero is not { } heroPosition)
            return false;
        if (sign.HasContent)
            return Loop.Module<DetailSelector>().Allows(sign);

        return Vector3.Distance(heroPosition, sign.Transform.Position) < (sign.IsNear ? GoneDistance : NearDistance);
    }

    private void FindSigns()
    {
        _secondsToSearch = SearchInterval;
        _signs.Clear();
        foreach (var sign in Loop.Module<GroundSigns>().All)
        {
            if (sign is GroundSign groundSign)
                _signs.Add(groundSign);
        }
    }

    private GroundSign? FindNextSign()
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
        var position = sign.Transform.Position;
        Span<Vector3> textPositions = stackalloc Vector3[TextPoints.Length];
        for (var i = 0; i < textPositions.Length; i++)
            textPositions[i] = position + TextPoints[i] * sign.HalfSize;
        return Loop.Module<Occluders>().IsAnyHidden(textPositions, new ViewTarget(position, sign.HalfSize));
    }
}
