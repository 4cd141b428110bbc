using Content.Units;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Game.Units;

namespace Content.Levels;

/// <summary>The hero shows through whatever hides him, and steps before people who do.</summary>
internal sealed class HeroInSight(Belongings belongings) : SceneComponent
{
    /// <summary>Until he shows, and until he is as usual again: an outline before nothing looks like a fault.</summary>
    private const float Seconds = 0.12f;

    /// <summary>Seconds until people who are new are known.</summary>
    private const float SearchEvery = 1.5f;

    /// <summary>PERF: he is looked for once in so many frames.</summary>
    private const int Turns = 2;

    /// <summary>More hidden points show him, so few hide him again: nothing blinks while he walks along an edge.</summary>
    private const int Many = 2, Few = 1;

    /// <summary>As many as a lamp post hides: it is so thin that he seems to pass before it.</summary>
    private const int Post = 3;

    private readonly SeenBody _body = new();
    private readonly Ghost _behindThings = new() { Cover = 0.92f };

    /// <summary>Before people he just steps, and at once: two who are mixed look like a fault.</summary>
    private readonly Ghost _amongPeople = new() { Cover = 1, Light = 0 };

    /// <summary>All that is seen of those who march and fight. Citizens make room.</summary>
    private readonly List<MeshRenderer> _people = [];
    private readonly List<MeshRenderer> _parts = [];
    private Ghost? _ghost;
    private bool _isHidden;
    private float _untilSearch;

    protected override void OnUpdate()
    {
        _untilSearch -= Clock.UnscaledDelta;
        if (_untilSearch <= 0)
            FindPeople();
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        if (Clock.Frame % Turns == 0)
            Look(hero);
        if (_ghost is null)
            return;
        var step = _ghost == _amongPeople ? 1 : Clock.UnscaledDelta / Seconds;
        _ghost.Strength = Math.Clamp(_ghost.Strength + (_isHidden ? step : -step), 0, 1);
        // Tools and loads come and go.
        foreach (var part in _parts)
            part.Ghost = null;
        _parts.Clear();
        if (_ghost.Strength <= 0)
            _ghost = null;
        else
            hero.GetInChildren<Posture>()?.Object.GetAllInChildren(_parts);
        foreach (var part in _parts)
            part.Ghost = _ghost;
    }

    private void Look(SceneObject hero)
    {
        _body.Update(Posture.PlaceOf(hero), Loop.Module<MainCamera>().View);
        var byThings = _body.CountBehind(Loop.Module<ThingsInTheWay>().All, withGone: false);
        var most = _isHidden ? Few : Many;
        _isHidden = byThings + _body.CountBehind(_people, withGone: false) > most;
        if (_isHidden)
            _ghost ??= byThings > Post ? _behindThings : _amongPeople;
    }

    private void FindPeople()
    {
        _untilSearch = SearchEvery;
        _people.Clear();
        foreach (var visual in Loop.Module<VisualList>().All)
        {
            if (visual is MeshRenderer { Roams: true } part && belongings.Of(part).Person is { } person
                && (person.Get<CharacterView>() is { } unit ? unit is { IsBot: false, IsMainPlayer: false }
                    : part.Object.GetInParents<StandardBearer>() is not null))
                _people.Add(part);
        }
    }
}
