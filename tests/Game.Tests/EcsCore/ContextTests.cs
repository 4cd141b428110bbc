/*
 * Checks the rules that entities and their contexts keep: unique flags, copying, the value of an
 * attribute, and the separation of worlds. The tests act directly on the contexts and never run a
 * frame, so what they check has to hold at once.
 */
using Engine.Entities;
using Game.Ecs.Attribute.Components;
using R3;

namespace Game.Tests.EcsCore;

public sealed class ContextTests : LevelWorld
{
    [Fact]
    public void A_unique_flag_goes_with_its_only_bearer()
    {
        Contexts.Offer.IsStatic = true;
        // Setting the flag again must not create a second entity.
        Contexts.Offer.IsStatic = true;
        Assert.Same(Assert.Single(Contexts.Offer.GetEntities()), Contexts.Offer.StaticEntity);
        Contexts.Offer.IsStatic = false;
        Assert.Empty(Contexts.Offer.GetEntities());

        var (gold, wood) = (AddOffer("gold"), AddOffer("wood"));
        (gold.IsOpen, wood.IsOpen) = (true, true);
        // With two bearers there is no single answer, so the question itself throws.
        Assert.Throws<EntityException>(() => Contexts.Offer.IsOpen);
        gold.IsOpen = false;
        Assert.Same(wood, Contexts.Offer.OpenEntity);
    }

    [Fact]
    public void Copies_take_what_belongs_to_their_world_and_get_lists_of_their_own()
    {
        var (source, copy) = (Contexts.Buff.CreateEntity(), Contexts.Buff.CreateEntity());
        source.AddVfx([Disposable.Empty]);
        source.IsLoaded = true;
        source.SubscribeDestroyed(_ => { }, invokeOnSubscribe: false);

        source.CopyTo(copy);
        copy.Vfx.List.Clear();
        // Neither a component of another context nor null may change the copy or throw.
        copy.CopyComponentTo(GameEntity.PlayerComponent);
        copy.CopyComponentTo(null);

        Assert.Single(source.Vfx.List);
        Assert.True(copy is { IsLoaded: true, HasBuffDestroyedListener: false });
    }

    [Fact]
    public void An_attribute_is_its_base_times_the_factor_plus_the_addition()
    {
        Contexts.Attribute.IsPlayer = true;
        var player = Contexts.Attribute.PlayerEntity!;
        player.AddObjectDamage(newBase: 2, newAdd: 0.5f, newMul: 1.5f);

        // 2 * 1.5 + 0.5 = 3.5. Adding before multiplying would give 3.75.
        Assert.Equal(3.5f, player.ObjectDamage.Value);
        Assert.Equal(1, new ObjectDamageComponent().Mul);
    }

    [Fact]
    public void Every_level_has_a_world_of_its_own()
    {
        var first = Contexts.CreateSharedInstance();
        first.Game.IsPlayer = true;
        var second = Contexts.CreateSharedInstance();

        // The shared instance is the one created last.
        Assert.Same(second, Contexts.SharedInstance);
        Assert.False(second.Game.IsPlayer);
        first.Reset();
        Assert.All(first.AllContexts, context => Assert.Equal(0, context.Count));
        // The player had been created here before, so index 0 shows that Reset also restarts the
        // count.
        Assert.Equal(0, first.Game.CreateEntity().CreationIndex);
    }
}
