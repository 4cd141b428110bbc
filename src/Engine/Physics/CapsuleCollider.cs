namespace Engine.Physics;

/// <summary>The upright body of a unit. It doesn't block rays.</summary>
public sealed class CapsuleCollider : Collider
{
    public float Radius { get; set; } = 0.4f;

    public float Height { get; set; } = 2;
}
