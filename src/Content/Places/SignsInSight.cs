using Game.Guide;
using Game.Units;

namespace Content.Places;

/// <summary>
/// Finds out which signs on the ground are partly hidden by houses and trees before them, and which the hero is beside.
/// Of all that have something to tell only one does, lest they hide each other and the world.
/// </summary>
internal sealed class SignsInSight : SceneComponent
{
    /// <summary>Seconds until signs that are new are known.</summary>
    private const float SearchEvery = 1.5f;

    /// <summary>
    /// Units of the world between the hero and the middle of a sign: from the stone beside it he doesn't ask what it says.
    /// </summary>
    public const float Comes = 2.4f, Leaves = 2.65f;

    /// <summary>PERF: one sign is looked at in so many frames.</summary>
    private const int Turns = 2;

    /// <summary>Where something is written, as shares of the sign's reach.</summary>
    private static readonly Vector3[] Writing =
        [default, new(-0.6f, 0, -0.6f), new(0.6f, 0, -0.6f), new(-0.6f, 0, 0.6f), new(0.6f, 0, 0.6f)];

    private readonly List<ShownWhole> _signs = [];
    private float _untilSearch;
    private int _last;

    protected override void OnUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0)
            Search();
        _signs.RemoveAll(static sign => !sign.Exists());
        var hero = Loop.Module<HeroOnStage>().Hero?.Transform.Position;
        var topic = Loop.Module<Topic>();
        topic.Choose(hero, _signs);
        foreach (var sign in _signs)
            sign.IsNear = hero is { } place && (sign.HasNews ? topic.Allows(sign)
                : Vector3.Distance(place, sign.Transform.Position) < (sign.IsNear ? Leaves : Comes));
        if (Clock.Frame % Turns == 0 && Next() is { } next)
            next.IsCovered = IsCovered(next);
    }

    private void Search()
    {
        _untilSearch = SearchEvery;
        _signs.Clear();
        foreach (var sign in Loop.Module<GroundSigns>().All)
        {
            if (sign is ShownWhole stone)
                _signs.Add(stone);
        }
    }

    private ShownWhole? Next()
    {
        for (var i = 0; i < _signs.Count; i++)
        {
            _last = (_last + 1) % _signs.Count;
            if (_signs[_last].Exists() && !_signs[_last].Place.IsEmpty)
                return _signs[_last];
        }

        return null;
    }

    private bool IsCovered(ShownWhole sign)
    {
        var place = sign.Transform.Position;
        Span<Vector3> writing = stackalloc Vector3[Writing.Length];
        for (var i = 0; i < writing.Length; i++)
            writing[i] = place + Writing[i] * sign.Reach;
        return Loop.Module<ThingsInTheWay>().HideAny(writing, new SeenPlace(place, sign.Reach));
    }
}
