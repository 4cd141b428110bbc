namespace Game.Buffs;

/// <summary>Marks the entity with the attributes of the player. The component that marks the hero is a different class.</summary>
public sealed class PlayerComponent : IComponent
{
    public override string ToString() => "IsPlayer";
}
