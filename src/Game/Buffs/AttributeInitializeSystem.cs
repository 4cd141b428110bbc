namespace Game.Buffs;

/// <summary>Gives the player his attributes. They aren't saved: running buffs bring their shares again.</summary>
public sealed class AttributeInitializeSystem(AttributeContext context) : IInitializeSystem
{
    public void Initialize()
    {
        var player = context.CreateEntity();
        player.IsPlayer = true;
        player.Add(EAttributeType.ObjectDamage, baseValue: 0);
    }
}
