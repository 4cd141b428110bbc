namespace Game.Buffs;

/// <summary>Marks the attributes of the player. The hero's own flag is another class.</summary>
public sealed class PlayerComponent : IComponent
{
    public override string ToString() => "IsPlayer";
}
