namespace Game.Buffs;

/// <summary>
/// Creates the attributes of the player. They aren't saved, since running buffs are applied again after loading.
/// </summary>
public sealed class AttributeInitializeSystem(AttributeContext attributeContext) : IInitializeSystem
{
    public void Initialize()
    {
        var player = attributeContext.CreateEntity();
        player.IsPlayer = true;
        // The base value isn't used: the damage of the current tool takes its place.
        player.Add(EAttributeType.ObjectDamage, baseValue: 0);
    }
}
