namespace Game.Buffs;

/// <summary>Marks the entity that holds the listeners to all buffs.</summary>
public sealed class SingletonComponent : IComponent
{
    public override string ToString() => "IsSingleton";
}
