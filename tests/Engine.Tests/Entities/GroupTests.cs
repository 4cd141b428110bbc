/*
 * Checks the ways to look up entities, by groups and by indices, and the pool of lists. Groups and
 * indices are fetched once and then watched while animals are named, weighed, put to sleep or
 * destroyed, since they have to follow such changes by themselves.
 */
namespace Engine.Tests.Entities;

public sealed class GroupTests
{
    private readonly FarmContext _farm = new();

    [Fact]
    public void A_group_follows_its_matcher_in_the_order_of_creation()
    {
        var cow = _farm.Add("cow");
        var hen = _farm.Add("hen", 2);
        var pig = _farm.Add("pig", 90);
        var awake = _farm.GetGroup(Matcher<Animal>.All(FarmContext.Name, FarmContext.Weight)
            .NoneOf(FarmContext.Has(FarmContext.Asleep)));
        // The cow has no weight yet and doesn't match.
        Assert.Equal([hen, pig], awake.GetEntities());

        cow.Weigh(300);
        // The cow joins last but was created first, so it comes first.
        Assert.Equal([cow, hen, pig], awake.GetEntities());

        hen.IsAsleep = true;
        pig.Destroy();
        // The hen fails the NoneOf part now, and the pig is gone.
        Assert.Equal([cow], awake.GetEntities());

        hen.IsAsleep = false;
        Assert.Equal([cow, hen], awake.GetEntities());
    }

    [Fact]
    public void Matchers_that_ask_for_the_same_share_a_group()
    {
        var name = FarmContext.Has(FarmContext.Name);
        var weight = FarmContext.Has(FarmContext.Weight);

        // Name is 0 and Weight is 1, so 1, 0, 1 asks for the same: neither order nor repetition
        // counts.
        Assert.Same(_farm.GetGroup(Matcher<Animal>.All(name, weight)), _farm.GetGroup(Matcher<Animal>.All(1, 0, 1)));
        Assert.NotEqual(Matcher<Animal>.All(name, weight), Matcher<Animal>.Any(name, weight));
        Assert.Equal("AllOf(Name).NoneOf(Weight)", name.NoneOf(weight).ToString());
        // A matcher with a NoneOf part can't be nested in Any.
        Assert.Throws<EntityException>(() => Matcher<Animal>.Any(name.NoneOf(weight)));
    }

    [Fact]
    public void A_group_has_a_single_entity_a_none_or_an_error()
    {
        var named = _farm.GetGroup(FarmContext.Has(FarmContext.Name));
        Assert.Null(named.GetSingleEntity());

        var cow = _farm.Add("cow");
        Assert.Same(cow, named.GetSingleEntity());

        _farm.Add("pig");
        // None gives null and one gives the entity, but two are an error rather than a choice of
        // either.
        Assert.Throws<EntityException>(named.GetSingleEntity);
    }

    [Fact]
    public void An_index_follows_the_keys()
    {
        var cow = _farm.Add("cow");
        var byName = new PrimaryEntityIndex<Animal, string>(FarmContext.Name, key => ((NameComponent)key).Value);
        // The cow was there before the index, which has to take in existing entities too.
        _farm.AddEntityIndex(byName);
        Assert.Same(cow, byName.GetEntity("cow"));

        cow.Rename("Bella");
        Assert.Null(byName.GetEntity("cow"));

        var thief = _farm.CreateEntity();
        // A primary index has one entity for a key, and the cow already has this one.
        Assert.Throws<EntityException>(() => thief.Rename("Bella"));

        thief.Destroy();
        // The failed thief must not take the cow's entry along when it is destroyed.
        Assert.Same(cow, byName.GetEntity("Bella"));

        cow.Destroy();
        Assert.Null(byName.GetEntity("Bella"));
    }

    [Fact]
    public void The_set_of_a_key_lives_on()
    {
        var byWeight = new MultiEntityIndex<Animal, float>(FarmContext.Weight, key => ((WeightComponent)key).Value);
        _farm.AddEntityIndex(byWeight);
        // Asked for before any animal weighs 2, so the set has to be created empty and filled
        // later.
        var light = byWeight.GetEntities(2);
        Assert.Empty(light);

        var hen = _farm.Add("hen", 2);
        var duck = _farm.Add("duck", 2);
        Assert.Equal([hen, duck], light);

        hen.Weigh(3);
        duck.Destroy();
        Assert.Empty(light);
        // The emptied set is kept for its key, so a caller may hold on to it.
        Assert.Same(light, byWeight.GetEntities(2));
    }

    [Fact]
    public void A_list_that_was_given_back_twice_has_one_next_owner()
    {
        var lease = ListPool<int>.Get(out var list);
        list.Add(1);
        lease.Dispose();

        using var first = ListPool<int>.Get(out var reused);
        // The list belongs to first by now. If this second return counted, second would get the
        // same list.
        lease.Dispose();
        using var second = ListPool<int>.Get(out var other);

        Assert.Same(list, reused);
        // The 1 that was added before is gone, as lists are emptied between owners.
        Assert.Empty(reused);
        Assert.NotSame(reused, other);
    }
}
