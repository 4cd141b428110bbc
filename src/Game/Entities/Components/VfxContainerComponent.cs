/*
 * Lets code that has only the entity reach its effect attachment points.
 */
using Game.Effects;

namespace Game.Entities;

public sealed class VfxContainerComponent : IComponent
{
    public VfxContainerView Value = null!;

    public override string ToString() => $"VfxContainer: {Value}";
}
