// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

public sealed class AttributeContext()
    : Context<AttributeEntity>(Description, static id => new AttributeEntity(id))
{
    /// <summary>
    /// Static, because it is passed to the base constructor, before instance members can be used.
    /// </summary>
    private static readonly ContextInfo Description =
        new("Attribute", AttributeComponentsLookup.ComponentNames, AttributeComponentsLookup.ComponentTypes);

    public AttributeEntity? PlayerEntity =>
        GetGroup(AttributeMatcher.Player).GetSingleEntity();

    public bool IsPlayer
    {
        get => PlayerEntity is not null;
        // SetUnique gets the present holder, the wanted state and the step that marks an entity.
        set => SetUnique(PlayerEntity, value, static entity => entity.IsPlayer = true);
    }
}
