// Written by tools/EcsGen from components.txt: change it there.
#nullable enable
using Engine.Entities;

public sealed class BuffContext()
    : Context<BuffEntity>(Description, static id => new BuffEntity(id))
{
    private static readonly ContextInfo Description =
        new("Buff", BuffComponentsLookup.ComponentNames, BuffComponentsLookup.ComponentTypes);

    /// <summary>
    /// Looks the entity up in the group at each call, so it is null as long as no entity carries
    /// the flag.
    /// </summary>
    public BuffEntity? SingletonEntity =>
        GetGroup(BuffMatcher.Singleton).GetSingleEntity();

    public bool IsSingleton
    {
        get => SingletonEntity is not null;
        // GameEcsInstaller sets this to true to get the entity on which listeners are kept.
        set => SetUnique(SingletonEntity, value, static entity => entity.IsSingleton = true);
    }
}
