/*
 * Carries no data, so only its presence on an object counts.
 */
namespace Game.Units;

/// <summary>Marks the hero.</summary>
public sealed class PlayerComponent : IComponent
{
    public override string ToString() => "IsPlayer";
}
