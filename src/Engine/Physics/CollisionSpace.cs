using Engine.Logging;
using Engine.Loop;

namespace Engine.Physics;

/// <summary>All enabled colliders. Updates the triggers once per frame, and checks whether something blocks a line.</summary>
public sealed class CollisionSpace : LoopModule
{
    private readonly List<BoxCollider> _boxes = [];
    private readonly List<BoxCollider> _triggers = [];
    private readonly List<CapsuleCollider> _bodies = [];

    /// <summary>Whether a solid box on one of the layers lies between two points. Triggers and units are ignored.</summary>
    /// <param name="layers">Layer masks, combined with |.</param>
    public bool IsBlocked(Vector3 from, Vector3 to, uint layers)
    {
        foreach (var box in _boxes)
        {
            if (!box.IsTrigger && (box.Object.Layer.Mask & layers) != 0 && box.IsEnteredBy(from, to))
                return true;
        }

        return false;
    }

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

    protected override void OnAttached() => Loop.On(LoopPhase.Zones, UpdateTriggers);

    private void UpdateTriggers()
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
                trigger.RaiseEvents();
            }
            catch (Exception exception)
            {
                Log.Exception(exception, trigger);
            }
        }
    }
}
