using Game.World;

namespace Content.Units;

/// <summary>Walks from one stop to the next in an endless loop.</summary>
/// <param name="pause">Time at each stop in seconds. 0 for people who chase each other.</param>
internal sealed class Patrol(IReadOnlyList<Vector3> stops, float pause) : SceneComponent
{
    /// <summary>Speed of the running animation, in world units per second.</summary>
    private const float RunningSpeed = 3.4f;

    /// <summary>Distance to a stop at which people who don't pause turn to the next one, in world units.</summary>
    private const float TurnDistance = 0.7f;

    /// <summary>Minimum distance between a waiting person and the line from the camera to the hero, in world units.</summary>
    private const float MinSideDistance = 0.9f;

    /// <summary>Distance in front of the hero within which a person would cover more than his boots, in world units.</summary>
    private const float MaxCoverDistance = 3;

    private const float StepLength = 0.6f;

    private int _nextStop;
    private float _secondsLeft;

    protected override void OnUpdate()
    {
        var agent = Get<NavigationAgent>()!;
        Get<StateAnimator>()?.SetFloat(FigureAnimator.Speed, agent.Velocity.Length() / RunningSpeed);

        // People who chase each other don't wait for the hero.
        agent.IsStopped = pause > 0 && agent.Path.Corners is [_, var corner, ..] && WouldStepBeforeHero(corner);
        if (agent.IsStopped)
            return;

        var arrivalDistance = pause > 0 ? 0.1f : TurnDistance;
        var isWalking = agent.HasPath && agent.RemainingDistance > arrivalDistance && !agent.IsCrowdedOut;
        if (agent.IsPathPending || isWalking)
            return;

        if (_secondsLeft > 0)
        {
            _secondsLeft -= Clock.Delta;
            return;
        }

        _secondsLeft = pause;
        _nextStop = (_nextStop + 1) % stops.Count;
        agent.SetDestination(stops[_nextStop]);
    }

    /// <summary>Whether the next step would cover the hero. People who already cover him walk on.</summary>
    private bool WouldStepBeforeHero(Vector3 corner)
    {
        if (Loop.Module<HeroLocator>().Hero is not { } hero)
            return false;

        var view = Loop.Module<MainCamera>().View;
        var position = Transform.Position;
        var nextPosition = position + Vector3.Normalize(corner - position) * StepLength;
        return IsBeforeHero(nextPosition) && !IsBeforeHero(position);

        bool IsBeforeHero(Vector3 checkedPosition)
        {
            var toHero = view.ToViewDirection(hero.Transform.Position - checkedPosition);
            return toHero.Z is > 0 and < MaxCoverDistance && MathF.Abs(toHero.X) < MinSideDistance;
        }
    }
}
