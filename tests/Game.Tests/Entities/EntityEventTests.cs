namespace Game.Tests.Entities;

public sealed class EntityEventTests : LevelWorld
{
    [Fact]
    public void Listeners_hear_of_their_own_entity_or_of_all()
    {
        Contexts.Offer.IsStatic = true;
        var all = Contexts.Offer.StaticEntity!;
        all.SubscribeAnyOpen(offer => Said.Add($"{offer.Guid.Value} opens"), invokeOnSubscribe: true);
        all.SubscribeAnyOpenRemoved(offer => Said.Add($"{offer.Guid.Value} closes"), invokeOnSubscribe: false);
        var gold = AddOffer("gold");
        var wood = AddOffer("wood");
        gold.SubscribeOpen(_ => Said.Add("gold itself"), invokeOnSubscribe: true);

        gold.IsOpen = true;
        wood.IsOpen = true;
        RunFrame();
        Assert.Equal(["gold itself", "gold opens", "wood opens"], Said);

        Said.Clear();
        gold.IsOpen = false;
        wood.IsOpen = false;
        wood.IsOpen = true;
        RunFrame();
        Assert.Equal(["gold closes", "wood opens"], Said);
    }

    [Fact]
    public void A_value_is_told_at_once_and_then_once_a_frame()
    {
        var buff = Contexts.Buff.CreateEntity();
        buff.AddDuration(3);
        var handle = buff.SubscribeDuration((_, seconds) => Said.Add($"{seconds}"), invokeOnSubscribe: true);
        Assert.Equal(["3"], Said);

        buff.ReplaceDuration(2);
        buff.ReplaceDuration(1);
        RunFrame();
        Assert.Equal(["3", "1"], Said);

        handle.Dispose();
        handle.Dispose();
        Assert.False(buff.HasDurationListener);
    }

    [Fact]
    public void A_listener_may_leave_while_it_is_called()
    {
        var buff = Contexts.Buff.CreateEntity();
        IDisposable first = null!;
        first = buff.SubscribeDuration((_, _) => first.Dispose(), invokeOnSubscribe: false);
        buff.SubscribeDuration((_, seconds) => Said.Add($"{seconds}"), invokeOnSubscribe: false);

        buff.AddDuration(1);
        RunFrame();

        Assert.Equal(["1"], Said);
        Assert.True(buff.HasDurationListener);
    }

    [Fact]
    public void A_handle_that_outlived_its_entity_leaves_the_next_one_alone()
    {
        var buff = Contexts.Buff.CreateEntity();
        void Listen(BuffEntity entity) => Said.Add("gone");
        var late = buff.SubscribeDestroyed(Listen, invokeOnSubscribe: false);
        buff.Destroy();

        var next = Contexts.Buff.CreateEntity();
        Assert.Same(buff, next);

        next.SubscribeDestroyed(Listen, invokeOnSubscribe: false);
        late.Dispose();

        next.IsDestroyed = true;
        RunFrame();
        Assert.Equal(["gone"], Said);
    }

    [Fact]
    public void What_is_flagged_as_destroyed_can_be_read_until_the_frame_ends()
    {
        var gold = AddOffer("gold");
        gold.AddCategory("weekly");
        gold.SubscribeDestroyed(offer => Said.Add($"{offer.Guid.Value}, {offer.Category.Value}"), false);

        gold.IsDestroyed = true;
        Assert.Same(gold, Contexts.Offer.GetEntityWithGuid("gold"));

        RunFrame();

        Assert.Equal(["gold, weekly"], Said);
        Assert.Null(Contexts.Offer.GetEntityWithGuid("gold"));
        Assert.Empty(Contexts.Offer.GetEntitiesWithCategory("weekly"));
    }
}
