/*
 * Leads a party of seven through a scene along a queue of goals. The constructor builds the people
 * and adds them to the scene, but they only walk while this component itself is updated. Each
 * frame sets the walking animation, and at intervals the goals advance and everyone gets a new
 * destination.
 */
using Content.Units;

namespace Content.Tests.Islands;

/// <summary>A hero who walks from one position to the next, followed by six soldiers.</summary>
internal sealed class Expedition : SceneComponent
{
    /// <summary>Seconds between two updates of the destinations.</summary>
    private const float UpdateInterval = 0.25f;

    private readonly Queue<Vector3> _goals;
    private readonly List<NavigationAgent> _people = [];
    private float _secondsLeft;

    public Expedition(Scene scene, Landscape land, Vector2 start, params IEnumerable<Vector2> goals)
    {
        _goals = new Queue<Vector3>(goals.Select(land.OnGround));
        for (var i = 0; i < 7; i++)
        {
            var position = start + (i == 0 ? Vector2.Zero : Place(i));
            var person = (i == 0 ? Figures.Warden : i % 2 == 0 ? Figures.Archer : Figures.Militia).Build();
            person.Transform.LocalPosition = land.OnGround(position);
            // Soldiers are faster than the hero so they can catch up, and each person has a
            // different avoidance priority, from 40 to 46.
            var agent = new NavigationAgent { Speed = i == 0 ? 4 : 5, Radius = 0.4f, AvoidancePriority = 40 + i };
            person.Add(agent);
            _people.Add(agent);
            scene.Add(person);
        }
    }

    public IReadOnlyList<NavigationAgent> People => _people;

    public NavigationAgent Hero => _people[0];

    /// <summary>
    /// Becomes true once the hero is within 1.5 units of the last goal, and is true from the start
    /// without goals.
    /// </summary>
    public bool HasArrived => _goals.Count == 0;

    protected override void OnUpdate()
    {
        foreach (var agent in _people)
            agent.Get<StateAnimator>()?.SetFloat(FigureAnimator.Speed, MathF.Min(1, agent.Velocity.Length() / 4));
        _secondsLeft -= Clock.Delta;
        if (_secondsLeft > 0)
            return;

        _secondsLeft = UpdateInterval;
        var position = Hero.Transform.Position;
        // Height is ignored, so slopes do not keep a goal from being reached.
        if (_goals.TryPeek(out var goal) && new Vector2(goal.X - position.X, goal.Z - position.Z).Length() < 1.5f)
            _goals.Dequeue();
        if (_goals.TryPeek(out goal))
            Hero.SetDestination(goal);
        for (var i = 1; i < _people.Count; i++)
        {
            // Integer division pairs the soldiers: 1 and 2 walk 1.5 behind the hero, 3 and 4 walk
            // 2.4 behind. His rotation then turns the offset, so the file follows his heading.
            var behind = Place(i);
            _people[i].SetDestination(position
                + Vector3.Transform(new Vector3(behind.X, 0, behind.Y), Hero.Transform.Rotation));
        }
    }

    /// <summary>Position relative to the hero: the soldiers follow him in pairs.</summary>
    private static Vector2 Place(int number) => new(number % 2 == 0 ? 0.55f : -0.55f, -0.6f - (number + 1) / 2 * 0.9f);
}
