/*
 * Checks the rules of contexts and entities: unique flags, copying, the sum of effects on an
 * attribute, and the separation of worlds. The tests work on the contexts directly and run no
 * frames. Apart from the attributes, which need their initialize system, nothing has to be set up
 * first.
 */
using Game.Buffs;
using R3;

namespace Game.Tests.Entities;

public sealed class ContextTests : LevelWorld
{
    [Fact]
    public void A_unique_flag_goes_with_its_only_bearer()
    {
        Contexts.Offer.IsStatic = true;
        Contexts.Offer.IsStatic = true;
        Assert.Same(Assert.Single(Contexts.Offer.GetEntities()), Contexts.Offer.StaticEntity);

        // Clearing the flag also removes the entity that was created to bear it.
        Contexts.Offer.IsStatic = false;
        Assert.Empty(Contexts.Offer.GetEntities());

        var gold = AddOffer("gold");
        var wood = AddOffer("wood");
        gold.IsOpen = true;
        wood.IsOpen = true;
        // Two offers are open, so the context can't name a unique one.
        Assert.Throws<EntityException>(() => Contexts.Offer.IsOpen);

        gold.IsOpen = false;
        Assert.Same(wood, Contexts.Offer.OpenEntity);
    }

    [Fact]
    public void Copies_take_what_belongs_to_their_world_and_get_lists_of_their_own()
    {
        var source = Contexts.Buff.CreateEntity();
        var copy = Contexts.Buff.CreateEntity();
        source.AddVfx([Disposable.Empty]);
        source.IsLoaded = true;
        source.SubscribeDestroyed(_ => { }, invokeOnSubscribe: false);

        source.CopyTo(copy);
        // Clearing the copied list must leave the one of the source as it is.
        copy.Vfx.List.Clear();

        // Components of another context are ignored.
        copy.CopyComponentTo(GameEntity.PlayerComponent);
        copy.CopyComponentTo(null);

        Assert.Single(source.Vfx.List);
        Assert.True(copy.IsLoaded);
        Assert.False(copy.HasBuffDestroyedListener);
    }

    [Fact]
    public void Effects_on_an_attribute_add_up_and_leave_nothing_behind()
    {
        // Creates the player entity that the next line reads.
        new AttributeInitializeSystem(Contexts.Attribute).Initialize();
        var player = Contexts.Attribute.PlayerEntity!;
        var changes = 0;
        player.ComponentReplaced += (_, _, _, _) => changes++;

        player.SetBase(EAttributeType.ObjectDamage, 10);
        player.IncMul(EAttributeType.ObjectDamage, 2);
        player.IncMul(EAttributeType.ObjectDamage, 2);
        player.IncAdd(EAttributeType.ObjectDamage, 1);
        // Factors add up instead of multiplying each other: 10 * (1 + 2 + 2) + 1 = 51. Multiplying
        // them would give 41.
        Assert.Equal(51, player.GetFinal(EAttributeType.ObjectDamage));
        Assert.Equal("ObjectDamage: 51", player.ObjectDamage.ToString());

        // Takes back both factors in one step, so the factor is 1 again and the final value equals
        // the base.
        player.SubMul(EAttributeType.ObjectDamage, 4);
        player.SubAdd(EAttributeType.ObjectDamage, 1);
        Assert.Equal(10, player.GetFinal(EAttributeType.ObjectDamage));
        // One replacement for each of the six calls, including those that take an effect back.
        Assert.Equal(6, changes);
    }

    [Fact]
    public void Every_level_has_a_world_of_its_own()
    {
        var first = Contexts.CreateSharedInstance();
        first.Game.IsPlayer = true;
        var second = Contexts.CreateSharedInstance();

        // Creating a world replaces the shared instance, while the first world can still be used
        // through its own reference.
        Assert.Same(second, Contexts.SharedInstance);
        Assert.False(second.Game.IsPlayer);

        first.Reset();
        Assert.All(first.AllContexts, context => Assert.Equal(0, context.Count));
        Assert.Equal(0, first.Game.CreateEntity().CreationIndex);
    }
}
