namespace Engine.Navigation;

/// <summary>What an agent wants in this frame, and then what comes of it.</summary>
internal struct Walker
{
    public Vector2 Position;
    public Vector2 Velocity;
    public Vector2 Wanted;

    /// <summary>Where his way ends.</summary>
    public Vector2 Goal;

    /// <summary>How much the velocity may change.</summary>
    public float Change;

    public float Radius;
    public int Priority;
    public bool Avoids;

    /// <summary>Stands still as long as somebody is in the way who is nearer to the goal.</summary>
    public bool IsPatient;

    /// <summary>On his way back to the ground.</summary>
    public bool IsOutside;

    /// <summary>Null for those that are not on the ground: nobody minds them.</summary>
    public WalkArea? Area;
}

/// <summary>
/// Lets walkers step aside for one another: early and a little when they are about to meet, and apart when they touch.
/// </summary>
internal sealed class Steering
{
    private const float Foresight = 1.2f;

    private readonly List<(Vector2 Middle, float Radius)> _spared = [];
    private Walker[] _walkers = new Walker[64];
    private int _count;

    public ref readonly Walker this[int index] => ref _walkers[index];

    public void Begin(int count)
    {
        _count = 0;
        _spared.Clear();
        if (_walkers.Length < count)
            _walkers = new Walker[2 * count];
    }

    public void Add(in Walker walker) => _walkers[_count++] = walker;

    /// <summary>Those who avoid others go round this place too, unless they want to get there.</summary>
    public void Spare(Vector2 middle, float radius) => _spared.Add((middle, radius));

    public void Run(float delta)
    {
        var walkers = _walkers.AsSpan(0, _count);
        for (var i = 0; i < walkers.Length; i++)
        {
            ref var walker = ref walkers[i];
            if (walker.Area is null)
                continue;
            var heading = walker.Wanted;
            if (walker.IsPatient && heading != Vector2.Zero && IsWayTaken(walkers, i))
                heading = Vector2.Zero;
            else if (walker.Avoids && heading != Vector2.Zero)
                heading = StepAside(walkers, i);
            var change = heading - walker.Velocity;
            var most = walker.Change;
            walker.Velocity += change.LengthSquared() <= most * most ? change : Vector2.Normalize(change) * most;
        }

        foreach (ref var walker in walkers)
            walker.Position += walker.Velocity * delta;
        // Twice, since in a crowd the first round pushes some into others.
        for (var round = 0; round < 2; round++)
        {
            for (var i = 0; i < walkers.Length; i++)
            {
                for (var j = i + 1; j < walkers.Length; j++)
                    PushApart(ref walkers[i], ref walkers[j]);
            }
        }
    }

    private static bool IsWayTaken(Span<Walker> walkers, int index)
    {
        ref var own = ref walkers[index];
        var direction = Vector2.Normalize(own.Wanted);
        var left = Vector2.DistanceSquared(own.Position, own.Goal);
        foreach (ref var other in walkers)
        {
            // Or all would wait for one another.
            if (Vector2.DistanceSquared(other.Position, own.Goal) >= left)
                continue;
            // Half a body of room is not worth a step.
            var apart = other.Position - own.Position;
            var reach = 1.6f * (own.Radius + other.Radius);
            var squared = apart.LengthSquared();
            if (other.Area == own.Area && squared < reach * reach && squared > 0
                && Vector2.Dot(apart, direction) > 0.4f * MathF.Sqrt(squared))
                return true;
        }

        return false;
    }

    private Vector2 StepAside(Span<Walker> walkers, int index)
    {
        ref var own = ref walkers[index];
        var speed = own.Wanted.Length();
        var aside = Vector2.Zero;
        for (var i = 0; i < walkers.Length; i++)
        {
            ref var other = ref walkers[i];
            if (i == index || other.Area != own.Area)
                continue;
            aside += Evade(own, other.Position, other.Velocity, own.Radius + other.Radius) * Share(own, other);
        }

        foreach (var (middle, radius) in _spared)
        {
            if (Vector2.DistanceSquared(middle, own.Goal) > radius * radius)
                aside += Evade(own, middle, Vector2.Zero, own.Radius + radius);
        }

        if (aside == Vector2.Zero)
            return own.Wanted;
        var wanted = own.Wanted + aside * speed;
        var length = wanted.Length();
        return length > speed ? wanted * (speed / length) : wanted;
    }

    /// <summary>Across the walker's way, and the more, the sooner and the fuller he would run into something.</summary>
    private static Vector2 Evade(in Walker own, Vector2 place, Vector2 velocity, float touch)
    {
        var apart = place - own.Position;
        var speed = own.Wanted.Length();
        var range = touch + 2 * speed * Foresight;
        if (apart.LengthSquared() > range * range)
            return Vector2.Zero;
        var closing = own.Wanted - velocity;
        var time = Vector2.Dot(apart, closing) / MathF.Max(closing.LengthSquared(), 1e-6f);
        if (time is <= 0 or > Foresight)
            return Vector2.Zero;
        var passing = apart - closing * time;
        var gap = passing.Length();
        if (gap >= touch)
            return Vector2.Zero;
        // Those who would meet head-on both keep to their right.
        var right = new Vector2(own.Wanted.Y, -own.Wanted.X) / speed;
        var side = gap < 0.1f * touch ? right : -passing / gap;
        return side * ((1 - gap / touch + 0.2f) * (1 - time / Foresight));
    }

    private static void PushApart(ref Walker first, ref Walker second)
    {
        if (first.Area != second.Area || first.Area is null || !first.Avoids && !second.Avoids)
            return;
        var apart = second.Position - first.Position;
        var touch = first.Radius + second.Radius;
        var squared = apart.LengthSquared();
        if (squared >= touch * touch)
            return;
        var distance = MathF.Sqrt(squared);
        var direction = distance > 1e-3f ? apart / distance : Vector2.UnitX;
        var push = direction * ((touch - distance) * 0.6f);
        var (ofFirst, ofSecond) = (first.Avoids ? Share(first, second) : 0, second.Avoids ? Share(second, first) : 0);
        first.Position -= push * ofFirst;
        second.Position += push * ofSecond;
    }

    /// <summary>How much of the trouble is the walker's own.</summary>
    private static float Share(in Walker own, in Walker other) =>
        !other.Avoids || own.Priority > other.Priority ? 1 : own.Priority == other.Priority ? 0.5f : 0.1f;
}
