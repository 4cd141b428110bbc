using Game.Units;

namespace Content.Units;

/// <summary>Goes from one place to the next, for ever.</summary>
/// <param name="pause">Seconds at each.</param>
internal sealed class Round(IReadOnlyList<Vector3> stops, float pause) : SceneComponent
{
    /// <summary>Units a second at which legs run.</summary>
    private const float Fastest = 3.4f;

    /// <summary>Whoever doesn't stop turns so early.</summary>
    private const float Corner = 0.7f;

    /// <summary>Units between him and the line from the player to the hero where he waits.</summary>
    private const float Manners = 0.9f;

    /// <summary>Units before the hero: farther off he hides no more than boots.</summary>
    private const float InWay = 3;

    private const float Step = 0.6f;

    private int _next;
    private float _left;

    protected override void OnUpdate()
    {
        var agent = Get<NavigationAgent>()!;
        Get<StateAnimator>()?.SetFloat(FigureAnimator.Speed, agent.Velocity.Length() / Fastest);
        // A chase goes on.
        agent.IsStopped = pause > 0 && agent.Path.Corners is [_, var corner, ..] && WouldStepBeforeHero(corner);
        if (agent.IsStopped)
            return;
        var isOnWay = agent.HasPath && agent.RemainingDistance > (pause > 0 ? 0.1f : Corner) && !agent.IsCrowdedOut;
        if (agent.IsPathPending || isOnWay)
            return;
        if (_left > 0)
        {
            _left -= Clock.Delta;
            return;
        }

        _left = pause;
        _next = (_next + 1) % stops.Count;
        agent.SetDestination(stops[_next]);
    }

    /// <summary>Whoever is there already goes on.</summary>
    private bool WouldStepBeforeHero(Vector3 corner)
    {
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return false;
        var (view, place) = (Loop.Module<MainCamera>().View, Transform.Position);
        return IsBefore(place + Vector3.Normalize(corner - place) * Step) && !IsBefore(place);

        bool IsBefore(Vector3 at) => view.Seen(hero.Transform.Position - at) is { Z: > 0 and < InWay } before
            && MathF.Abs(before.X) < Manners;
    }
}
