using Engine.Tweens;

namespace Engine.Navigation;

/// <summary>What an agent wants to do in this frame, and afterwards what it really does.</summary>
internal struct Walker
{
    public Vector2 Position;
    public Vector2 Velocity;
    public Vector2 DesiredVelocity;

    /// <summary>The next corner of its path, or the nearest ground if it is off the ground.</summary>
    public Vector2 NextPoint;

    public Vector2 Goal;

    /// <summary>Whether it is less than its radius away from its goal.</summary>
    public bool IsAtGoal;

    /// <summary>Largest change of its velocity in this frame.</summary>
    public float MaxVelocityChange;

    /// <summary>Velocity change to avoid others, relative to its speed.</summary>
    public Vector2 Evasion;

    public float Radius;
    public int Priority;
    public bool Avoids;

    /// <summary>Whether it waits while another agent that is nearer to the goal is in the way.</summary>
    public bool IsPatient;

    /// <summary>Whether it is off the ground, and on its way back.</summary>
    public bool IsOutside;

    /// <summary>The ground on which the agent walks. Null if it isn't on any; others ignore it then.</summary>
    public WalkArea? Area;
}

/// <summary>Local avoidance: agents that are about to meet turn aside early, and those that touch are pushed apart.</summary>
internal sealed class Steering
{
    private const float LookAheadSeconds = 1.2f;

    /// <summary>
    /// Time constant with which an evasion begins and ends, in seconds. Without it, two agents that avoid each other would
    /// change their direction in every frame.
    /// </summary>
    private const float EvasionTimeConstant = 0.1f;

    /// <summary>Fraction of their overlap by which two agents are pushed apart in each iteration.</summary>
    private const float PushFraction = 0.6f;

    private readonly List<(Vector2 Middle, float Radius)> _avoidedAreas = [];
    private Walker[] _walkers = new Walker[64];
    private int _count;

    public ref readonly Walker this[int index] => ref _walkers[index];

    public void Begin(int count)
    {
        _count = 0;
        _avoidedAreas.Clear();
        if (_walkers.Length < count)
            _walkers = new Walker[2 * count];
    }

    public void Add(in Walker walker) => _walkers[_count++] = walker;

    /// <summary>Agents that avoid others go round this place, too, unless their goal lies there.</summary>
    public void AddAvoidedArea(Vector2 middle, float radius) => _avoidedAreas.Add((middle, radius));

    public void Run(float delta)
    {
        var walkers = _walkers.AsSpan(0, _count);
        for (var i = 0; i < walkers.Length; i++)
        {
            ref var walker = ref walkers[i];
            if (walker.Area is null)
                continue;

            var heading = walker.DesiredVelocity;
            if (walker.IsPatient && heading != Vector2.Zero && IsPathBlocked(walkers, i))
                heading = Vector2.Zero;
            else if (walker.Avoids && heading != Vector2.Zero)
                heading = StepAside(walkers, i, delta);

            var change = heading - walker.Velocity;
            var maxChange = walker.MaxVelocityChange;
            walker.Velocity += change.LengthSquared() <= maxChange * maxChange ? change : Vector2.Normalize(change) * maxChange;
        }

        foreach (ref var walker in walkers)
            walker.Position += walker.Velocity * delta;

        // Two iterations: after one, dense crowds still overlap.
        for (var round = 0; round < 2; round++)
        {
            for (var i = 0; i < walkers.Length; i++)
            {
                for (var j = i + 1; j < walkers.Length; j++)
                    PushApart(ref walkers[i], ref walkers[j]);
            }
        }
    }

    private static bool IsPathBlocked(Span<Walker> walkers, int index)
    {
        ref var own = ref walkers[index];
        var direction = Vector2.Normalize(own.DesiredVelocity);
        var squaredRemaining = Vector2.DistanceSquared(own.Position, own.Goal);
        foreach (ref var other in walkers)
        {
            if (AreSideBySide(own, other))
                continue;

            // Only those nearer to the goal count, or all would wait for one another. An agent that has almost arrived also
            // waits for those who stand beside its goal, such as the hero.
            var isNearer = Vector2.DistanceSquared(other.Position, own.Goal) < squaredRemaining;
            if (!isNearer && (!own.IsAtGoal || other.Goal == own.Goal))
                continue;

            // Behind others, a gap of half a body isn't worth a step forward.
            var offset = other.Position - own.Position;
            var blockedDistance = (isNearer ? 1.6f : 1.05f) * (own.Radius + other.Radius);
            var squaredDistance = offset.LengthSquared();
            var isClose = squaredDistance < blockedDistance * blockedDistance && squaredDistance > 0;
            var isAhead = Vector2.Dot(offset, direction) > 0.4f * MathF.Sqrt(squaredDistance);
            if (other.Area == own.Area && isClose && isAhead)
                return true;
        }

        return false;
    }

    private Vector2 StepAside(Span<Walker> walkers, int index, float delta)
    {
        ref var own = ref walkers[index];
        var speed = own.DesiredVelocity.Length();
        var evasion = Vector2.Zero;
        for (var i = 0; i < walkers.Length; i++)
        {
            ref var other = ref walkers[i];
            if (i == index || other.Area != own.Area)
                continue;

            var fullEvasion = GetEvasion(own, other.Position, other.Velocity, own.Radius + other.Radius);
            evasion += fullEvasion * GetEvasionFraction(own, other);
        }

        foreach (var (middle, radius) in _avoidedAreas)
        {
            if (Vector2.DistanceSquared(middle, own.Goal) > radius * radius)
                evasion += GetEvasion(own, middle, Vector2.Zero, own.Radius + radius);
        }

        own.Evasion += (evasion - own.Evasion) * Eases.SmoothingFactor(delta, EvasionTimeConstant);
        var velocity = own.DesiredVelocity + own.Evasion * speed;
        var velocityLength = velocity.Length();
        return velocityLength > speed ? velocity * (speed / velocityLength) : velocity;
    }

    /// <summary>
    /// Velocity change across the agent's path, relative to its speed. The sooner and the more
    /// directly it would hit something, the larger it is.
    /// </summary>
    private static Vector2 GetEvasion(in Walker own, Vector2 position, Vector2 velocity, float touchDistance)
    {
        var offset = position - own.Position;
        var speed = own.DesiredVelocity.Length();

        // The other one may come towards it at the same speed.
        var range = touchDistance + 2 * speed * LookAheadSeconds;
        if (offset.LengthSquared() > range * range)
            return Vector2.Zero;

        var closingVelocity = own.DesiredVelocity - velocity;
        var time = Vector2.Dot(offset, closingVelocity) / MathF.Max(closingVelocity.LengthSquared(), 1e-6f);
        if (time is <= 0 or > LookAheadSeconds)
            return Vector2.Zero;

        var passingOffset = offset - closingVelocity * time;
        var gap = passingOffset.Length();
        if (gap >= touchDistance)
            return Vector2.Zero;

        // In a head-on encounter, both agents keep to their right.
        var right = new Vector2(own.DesiredVelocity.Y, -own.DesiredVelocity.X) / speed;
        var side = gap < 0.1f * touchDistance ? right : -passingOffset / gap;
        var directness = 1 - gap / touchDistance + 0.2f;
        var urgency = 1 - time / LookAheadSeconds;
        return side * (directness * urgency);
    }

    private static void PushApart(ref Walker first, ref Walker second)
    {
        if (first.Area != second.Area || first.Area is null || (!first.Avoids && !second.Avoids))
            return;

        var offset = second.Position - first.Position;
        var touchDistance = first.Radius + second.Radius;
        var squaredDistance = offset.LengthSquared();
        if (squaredDistance >= touchDistance * touchDistance || AreSideBySide(first, second))
            return;

        var distance = MathF.Sqrt(squaredDistance);
        var direction = distance > 1e-3f ? offset / distance : Vector2.UnitX;
        var push = direction * ((touchDistance - distance) * PushFraction);

        var firstFraction = first.Avoids ? GetEvasionFraction(first, second) : 0;
        var secondFraction = second.Avoids ? GetEvasionFraction(second, first) : 0;
        first.Position -= push * firstFraction;
        second.Position += push * secondFraction;
    }

    /// <summary>
    /// Whether both have reached neighbouring positions. These can be a little closer together than the radii, so the agents
    /// would push each other for ever.
    /// </summary>
    private static bool AreSideBySide(in Walker one, in Walker other) => one.IsAtGoal && other.IsAtGoal
        && Vector2.Distance(one.Goal, other.Goal) > (one.Radius + other.Radius) / 2;

    /// <summary>How much of the evasion is up to this agent, from 0 to 1.</summary>
    private static float GetEvasionFraction(in Walker own, in Walker other)
    {
        if (!other.Avoids || own.Priority > other.Priority)
            return 1;

        return own.Priority == other.Priority ? 0.5f : 0.1f;
    }
}
