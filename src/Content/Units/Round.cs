using System.Numerics;
using Engine.Animation;
using Engine.Navigation;
using Engine.Scenes;

namespace Content.Units;

/// <summary>Goes from one place to the next, for ever.</summary>
/// <param name="pause">Seconds at each.</param>
internal sealed class Round(IReadOnlyList<Vector3> stops, float pause) : SceneComponent
{
    /// <summary>Units a second at which legs run.</summary>
    private const float Fastest = 3.4f;

    /// <summary>Whoever doesn't stop turns so early.</summary>
    private const float Corner = 0.7f;

    private int _next;
    private float _left;

    protected override void OnUpdate()
    {
        var agent = Get<NavigationAgent>()!;
        Get<StateAnimator>()?.SetFloat(FigureAnimator.Speed, agent.Velocity.Length() / Fastest);
        if (agent.IsPathPending || (agent.HasPath && agent.RemainingDistance > (pause > 0 ? 0.1f : Corner) && !agent.IsCrowdedOut))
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
}
