using Engine.Scenes;

namespace Engine.Physics;

/// <summary>A body that trigger boxes notice and that rays hit. Its tag and layer are those of its object.</summary>
public abstract class Collider : SceneComponent
{
    /// <summary>Where its middle is, seen from the object.</summary>
    public Vector3 Center { get; set; }

    public string Tag => Object.Tag;

    public Vector3 WorldCenter => Transform.TransformPoint(Center);

    protected CollisionSpace Space => Loop.Module<CollisionSpace>();

    protected override void OnEnabled() => Space.Add(this);

    protected override void OnDisabled() => Space.Remove(this);
}
