namespace Game.Buffs;

/// <summary>
/// Creates the attributes of the player. They aren't saved, since running buffs are applied again after loading.
/// </summary>
public sealed class AttributeInitializeSystem(AttributeContext context) : IInitializeSystem
{
    public void Initialize()
    {
        var player = context.CreateEntity();
        player.IsPlayer = true;
        player.Add(EAttributeType.ObjectDamage, baseValue: 0);
    }
}
