using System.Numerics;
using Engine.Logging;
using Engine.Loop;

namespace Engine.Physics;

public readonly record struct RayHit(BoxCollider Box, Vector3 Point, float Distance);

/// <summary>All colliders that are switched on: compares once a frame who is in which trigger, and answers rays.</summary>
public sealed class CollisionSpace : LoopModule
{
    private readonly List<BoxCollider> _boxes = [];
    private readonly List<BoxCollider> _triggers = [];
    private readonly List<CapsuleCollider> _bodies = [];

    /// <summary>The first solid box on the layers that a ray hits. Triggers and units let it pass.</summary>
    /// <param name="layers">Masks of layers, joined with |.</param>
    public bool TryHit(Vector3 from, Vector3 to, uint layers, out RayHit hit)
    {
        hit = default;
        var length = Vector3.Distance(from, to);
        if (!(length > 0))
            return false;
        var direction = (to - from) / length;
        var nearest = length;
        foreach (var box in _boxes)
        {
            if (box.IsTrigger || (box.Object.Layer.Mask & layers) == 0
                || !box.IsHit(from, direction, out var distance) || distance > nearest)
                continue;
            nearest = distance;
            hit = new RayHit(box, from + direction * distance, distance);
        }

        return hit.Box is not null;
    }

    public bool IsBlocked(Vector3 from, Vector3 to, uint layers) => TryHit(from, to, layers, out _);

    internal void Add(Collider collider)
    {
        if (collider is BoxCollider box)
            _boxes.Add(box);
        else if (collider is CapsuleCollider body)
            _bodies.Add(body);
    }

    internal void Remove(Collider collider)
    {
        if (collider is BoxCollider box)
            _boxes.Remove(box);
        else if (collider is CapsuleCollider body)
            _bodies.Remove(body);
    }

    protected override void OnAttached() => Loop.On(LoopPhase.Zones, CompareTriggers);

    private void CompareTriggers()
    {
        _triggers.Clear();
        foreach (var box in _boxes)
        {
            if (!box.IsTrigger)
                continue;
            box.FindInside(_bodies);
            _triggers.Add(box);
        }

        foreach (var trigger in _triggers)
        {
            try
            {
                trigger.TellChanges();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, trigger);
            }
        }
    }
}
