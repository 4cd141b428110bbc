/*
 * EntityPresent adds the transform before the features, whose initialization can therefore read
 * it.
 */
namespace Game.Entities;

public sealed class TransformComponent : IComponent
{
    public Transform Value = null!;

    public override string ToString() => $"Transform: {Value}";
}
