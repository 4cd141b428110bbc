namespace Engine.Physics;

/// <summary>An upright body: a unit. Rays pass it.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = 0.4f;

    public float Height { get; set; } = 2;
}
