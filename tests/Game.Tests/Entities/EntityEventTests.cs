/*
 * Checks when listeners of entities are called, and how long they and their entities live. A test
 * subscribes, changes components and calls RunFrame, which tells the listeners and then removes
 * the entities flagged as destroyed. Callbacks write into a list, so both their number and their
 * order are compared.
 */
namespace Game.Tests.Entities;

public sealed class EntityEventTests : LevelWorld
{
    [Fact]
    public void Listeners_hear_of_their_own_entity_or_of_all()
    {
        Contexts.Offer.IsStatic = true;
        var anyOffer = Contexts.Offer.StaticEntity!;
        // Listeners for any offer are held by an entity too, here the static one. No offer is open
        // yet, so subscribing calls nothing.
        anyOffer.SubscribeAnyOpen(offer => Events.Add($"{offer.Guid.Value} opens"), invokeOnSubscribe: true);
        anyOffer.SubscribeAnyOpenRemoved(offer => Events.Add($"{offer.Guid.Value} closes"), invokeOnSubscribe: false);
        var gold = AddOffer("gold");
        var wood = AddOffer("wood");
        gold.SubscribeOpen(_ => Events.Add("gold itself"), invokeOnSubscribe: true);

        gold.IsOpen = true;
        wood.IsOpen = true;
        RunFrame();
        // The listener of the entity itself comes before the one for all offers.
        Assert.Equal(["gold itself", "gold opens", "wood opens"], Events);

        Events.Clear();
        gold.IsOpen = false;
        // Wood closes and opens again within one frame. Only the state at the time of the frame
        // counts, so its closing isn't told.
        wood.IsOpen = false;
        wood.IsOpen = true;
        RunFrame();
        Assert.Equal(["gold closes", "wood opens"], Events);
    }

    [Fact]
    public void A_value_is_told_at_once_and_then_once_a_frame()
    {
        var buff = Contexts.Buff.CreateEntity();
        buff.AddDuration(3);
        var subscription = buff.SubscribeDuration((_, seconds) => Events.Add($"{seconds}"), invokeOnSubscribe: true);
        Assert.Equal(["3"], Events);

        buff.ReplaceDuration(2);
        // Only the last value of a frame is told, so 2 never appears.
        buff.ReplaceDuration(1);
        RunFrame();
        Assert.Equal(["3", "1"], Events);

        // Ending a subscription twice does no harm.
        subscription.Dispose();
        subscription.Dispose();
        Assert.False(buff.HasDurationListener);
    }

    [Fact]
    public void A_listener_may_leave_while_it_is_called()
    {
        var buff = Contexts.Buff.CreateEntity();
        // The callback uses this variable before it is assigned. That works because subscribing
        // doesn't invoke it.
        IDisposable first = null!;
        first = buff.SubscribeDuration((_, _) => first.Dispose(), invokeOnSubscribe: false);
        buff.SubscribeDuration((_, seconds) => Events.Add($"{seconds}"), invokeOnSubscribe: false);

        buff.AddDuration(1);
        RunFrame();

        // The second listener must not be skipped when the first one leaves during the same call.
        Assert.Equal(["1"], Events);
        Assert.True(buff.HasDurationListener);
    }

    [Fact]
    public void A_subscription_that_outlived_its_entity_leaves_the_next_one_alone()
    {
        var buff = Contexts.Buff.CreateEntity();
        var oldSubscription = buff.SubscribeDestroyed(AddEvent, invokeOnSubscribe: false);
        buff.Destroy();

        var reusedBuff = Contexts.Buff.CreateEntity();
        // Destroyed entities are reused, so the old subscription now refers to an object with a
        // new life.
        Assert.Same(buff, reusedBuff);

        reusedBuff.SubscribeDestroyed(AddEvent, invokeOnSubscribe: false);
        // Both subscriptions use the same callback on the same object, yet the old one must not
        // remove the new one.
        oldSubscription.Dispose();

        reusedBuff.IsDestroyed = true;
        RunFrame();
        // Destroying the first buff directly told nobody. Only the flag on the second one did.
        Assert.Equal(["gone"], Events);

        void AddEvent(BuffEntity entity) => Events.Add("gone");
    }

    [Fact]
    public void What_is_flagged_as_destroyed_can_be_read_until_the_frame_ends()
    {
        var gold = AddOffer("gold");
        gold.AddCategory("weekly");
        gold.SubscribeDestroyed(offer => Events.Add($"{offer.Guid.Value}, {offer.Category.Value}"), invokeOnSubscribe: false);

        gold.IsDestroyed = true;
        // The flag alone doesn't remove anything, so the offer can still be found by its id.
        Assert.Same(gold, Contexts.Offer.GetEntityWithGuid("gold"));

        RunFrame();

        Assert.Equal(["gold, weekly"], Events);
        Assert.Null(Contexts.Offer.GetEntityWithGuid("gold"));
        Assert.Empty(Contexts.Offer.GetEntitiesWithCategory("weekly"));
    }
}
