using Engine.Drawing;

namespace Engine.Effects;

/// <summary>A band that the object leaves behind it: arrows, swords, loot in flight.</summary>
public sealed class Trail : Visual
{
    /// <summary>Points closer to the last one than this part of the width would only cost time.</summary>
    private const float Step = 0.25f;

    private readonly Queue<(Vector3 Place, double Time)> _points = new();
    private Vector3 _last;

    /// <summary>How long a point of the trail can be seen.</summary>
    public float Seconds { get; init; } = 0.35f;

    /// <summary>At the object.</summary>
    public float Width { get; init; } = 0.25f;

    /// <summary>Where the trail fades: arrows end in a point, wakes spread.</summary>
    public float EndWidth { get; init; }

    public Color Color { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.Clear;

    public float Softness { get; init; } = 0.6f;

    public float Shine { get; init; }

    /// <summary>Forgets the way so far, after the object has jumped.</summary>
    public void Clear() => _points.Clear();

    public override void Draw(FrameContent frame)
    {
        var ribbon = new Ribbon(frame, new SoftRim(Softness, Shine, 0));
        var now = Clock.Time;
        var before = Vector3.Zero;
        var hasBefore = false;
        foreach (var (place, time) in _points)
        {
            if (hasBefore)
                Add(before, place - before, time);
            (before, hasBefore) = (place, true);
        }

        if (hasBefore)
            Add(Transform.Position, Transform.Position - before, now);

        void Add(Vector3 place, Vector3 direction, double time)
        {
            var age = Math.Clamp((float)(now - time) / Seconds, 0, 1);
            ribbon.Add(place, direction, float.Lerp(Width, EndWidth, age), Color.Lerp(Color, EndColor, age));
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        var place = Transform.Position;
        while (_points.TryPeek(out var oldest) && Clock.Time - oldest.Time > Seconds)
            _points.Dequeue();
        if (_points.Count > 0 && Vector3.Distance(place, _last) < Width * Step)
            return;
        _points.Enqueue((place, Clock.Time));
        _last = place;
    }
}
