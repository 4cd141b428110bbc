using Engine.Scenes;

namespace Engine.Physics;

/// <summary>Base class of colliders. They have the tag and layer of their object.</summary>
public abstract class Collider : SceneComponent
{
    /// <summary>Centre of the collider, in local coordinates of its object.</summary>
    public Vector3 Center { get; set; }

    public string Tag => Object.Tag;

    public Vector3 WorldCenter => Transform.TransformPoint(Center);

    protected CollisionSpace Space => Loop.Module<CollisionSpace>();

    protected override void OnEnabled() => Space.Add(this);

    protected override void OnDisabled() => Space.Remove(this);
}
