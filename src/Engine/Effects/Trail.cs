using Engine.Drawing;

namespace Engine.Effects;

/// <summary>A ribbon that a moving object leaves behind, such as an arrow, a sword or flying loot.</summary>
public sealed class Trail : Visual
{
    /// <summary>Minimum distance between two points, as a fraction of the width.</summary>
    private const float MinPointDistance = 0.25f;

    private readonly Queue<(Vector3 Position, double Time)> _points = new();
    private Vector3 _lastPosition;

    /// <summary>Seconds for which a point of the trail is visible.</summary>
    public float Seconds { get; init; } = 0.35f;

    /// <summary>Width at the object.</summary>
    public float Width { get; init; } = 0.25f;

    /// <summary>Width at the faded end. The trail of an arrow gets narrower, the wake of a boat wider.</summary>
    public float EndWidth { get; init; }

    public Color Color { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.Clear;

    public float Softness { get; init; } = 0.6f;

    /// <summary>From 0, normal transparency, to 1, additive blending.</summary>
    public float Shine { get; init; }

    /// <summary>Removes the trail. Needed after the object has jumped.</summary>
    public void Clear() => _points.Clear();

    public override void Draw(FrameContent frame)
    {
        var ribbon = new Ribbon(frame, new SoftRim(Softness, Shine, Star: 0));
        var now = Clock.Time;
        var previousPosition = Vector3.Zero;
        var hasPrevious = false;
        foreach (var (position, time) in _points)
        {
            if (hasPrevious)
                Add(previousPosition, position - previousPosition, time);

            previousPosition = position;
            hasPrevious = true;
        }

        if (hasPrevious)
            Add(Transform.Position, Transform.Position - previousPosition, now);

        void Add(Vector3 position, Vector3 direction, double time)
        {
            var age = Math.Clamp((float)(now - time) / Seconds, 0, 1);
            ribbon.Add(position, direction, float.Lerp(Width, EndWidth, age), Color.Lerp(Color, EndColor, age));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        var position = Transform.Position;
        while (_points.TryPeek(out var oldest) && Clock.Time - oldest.Time > Seconds)
            _points.Dequeue();

        if (_points.Count > 0 && Vector3.Distance(position, _lastPosition) < Width * MinPointDistance)
            return;

        _points.Enqueue((position, Clock.Time));
        _lastPosition = position;
    }
}
