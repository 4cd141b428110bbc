/*
 * Checks the life of an entity: how its components are replaced, which events it raises and in
 * which order, when its object is used again, what its errors say and how it is copied. The tests
 * work on animals from a FarmContext. xUnit creates the class anew for each test, so creation
 * numbers start at 0 every time, which the expected messages rely on.
 */
namespace Engine.Tests.Entities;

public sealed class EntityTests
{
    private readonly FarmContext _farm = new();

    [Fact]
    public void A_replaced_component_is_disposed_and_the_next_one_to_be_handed_out()
    {
        var cow = _farm.Add("cow");
        var light = cow.Weigh(300);
        // Takes the place of the first weight, which is disposed and kept for the next animal that
        // needs one.
        var heavy = cow.Weigh(500);

        Assert.NotSame(light, heavy);
        Assert.Equal(1, light.Disposals);
        // The calf gets the very object that the cow gave up, so whoever still holds it now reads
        // 80.
        Assert.Same(light, _farm.Add("calf").Weigh(80));
    }

    [Fact]
    public void Replacing_a_component_by_itself_only_says_that_it_changed()
    {
        var cow = _farm.Add("cow");
        var weight = cow.Weigh(300);
        var events = new List<string>();
        // Compares references: it is True when the same object was put back, whatever its value.
        cow.ComponentReplaced += (_, index, before, now) => events.Add($"replaced {index}, by itself: {before == now}");
        cow.ComponentAdded += (_, _, _) => events.Add("added");
        cow.ComponentRemoved += (_, _, _) => events.Add("removed");

        cow.ReplaceComponent(FarmContext.Weight, weight);

        Assert.Equal(["replaced 1, by itself: True"], events);
        // The component is still in use by the cow, so it must not be disposed.
        Assert.Equal(0, weight.Disposals);
    }

    [Fact]
    public void A_flag_that_is_set_twice_is_added_once()
    {
        var cow = _farm.Add("cow");
        var changes = 0;
        cow.ComponentAdded += (_, _, _) => changes++;
        cow.ComponentRemoved += (_, _, _) => changes++;

        // The flag isn't set yet, so this raises no event. The next line adds it, and the one
        // after finds it there: one change in all.
        cow.IsAsleep = false;
        cow.IsAsleep = true;
        cow.IsAsleep = true;

        Assert.Equal(1, changes);
    }

    [Fact]
    public void An_entity_is_whole_before_its_end_and_empty_after_it()
    {
        var cow = _farm.Add("cow", 300);
        var events = new List<string>();
        cow.BeforeDestroy += entity => events.Add($"before: {Describe(entity)}");
        cow.ComponentRemoved += (_, index, _) => events.Add($"removed {index}");
        cow.AfterDestroy += entity => events.Add($"after: {Describe(entity)}");

        cow.Destroy();

        // BeforeDestroy still sees the components, they are then removed in the order of their
        // indices, and AfterDestroy finds nothing left.
        Assert.Equal(["before: enabled True, named True", "removed 0", "removed 1", "after: enabled False, named False"], events);
        Assert.Empty(_farm.GetEntities());

        static string Describe(Entity animal) =>
            $"enabled {animal.IsEnabled}, named {animal.HasComponent(FarmContext.Name)}";
    }

    [Fact]
    public void An_entity_object_is_reused_when_nothing_holds_it_and_without_its_old_handlers()
    {
        var cow = _farm.Add("cow");
        // Has to be read now, as the same object will have another index when it is used again.
        var firstIndex = cow.CreationIndex;
        var callsOfOldHandler = 0;
        cow.ComponentAdded += (_, _, _) => callsOfOldHandler++;
        // As long as somebody retains the entity, its object can't be handed out again, even after
        // Destroy.
        cow.Retain(this);
        cow.Destroy();

        Assert.NotSame(cow, _farm.Add("pig"));

        cow.Release(this);
        // Naming the hen adds a component to the same object, which would call the old handler if
        // it were still attached.
        Assert.Same(cow, _farm.Add("hen"));
        Assert.NotEqual(firstIndex, cow.CreationIndex);
        Assert.Equal(0, callsOfOldHandler);
    }

    /// <summary>
    /// Pairs a mistake with its whole message. The arguments are a living cow, a destroyed pig and
    /// a living hen, each of which got a name but no weight. They are created in this order, hence
    /// Animal_0 to Animal_2, and the pig's brackets are empty because its components are gone.
    /// </summary>
    public static TheoryData<Action<Animal, Animal, Animal>, string> Mistakes() => new()
    {
        {
            (cow, _, _) => cow.GetComponent(FarmContext.Weight),
            "Cannot get component 'Weight' from Animal_0(Name)!\nEntity does not have a component at index 1!\n"
            + "You should check if an entity has the component before getting it."
        },
        {
            (cow, _, _) => cow.AddComponent(FarmContext.Name, new NameComponent()),
            "Cannot add component 'Name' to Animal_0(Name)!\nEntity already has a component at index 0!\n"
            + "You should check if an entity already has the component before adding it or use entity.ReplaceComponent()."
        },
        {
            (cow, _, _) => cow.RemoveComponent(FarmContext.Asleep),
            "Cannot remove component 'Asleep' from Animal_0(Name)!\nEntity does not have a component at index 2!\n"
            + "You should check if an entity has the component before removing it."
        },
        {
            (_, deadPig, _) => deadPig.Weigh(1),
            "Cannot replace component 'Weight' on Animal_1()!\nEntity is not enabled!\n"
            + "The entity has already been destroyed. You cannot modify destroyed entities."
        },
        {
            (_, deadPig, _) => deadPig.IsAsleep = true,
            "Cannot add component 'Asleep' to Animal_1()!\nEntity is not enabled!\n"
            + "The entity has already been destroyed. You cannot modify destroyed entities."
        },
        {
            (cow, _, hen) => cow.CopyTo(hen),
            "Cannot copy component 'Name' to Animal_2(Name)!\nEntity already has a component at index 0!\n"
            + "If replacement is intended, please call CopyTo() with `replaceExisting` set to true."
        },
    };

    [Theory]
    [MemberData(nameof(Mistakes))]
    public void A_mistake_is_named_with_a_hint(Action<Animal, Animal, Animal> mistake, string message)
    {
        var cow = _farm.Add("cow");
        var deadPig = _farm.Add("pig");
        var hen = _farm.Add("hen");
        deadPig.Destroy();

        // ThrowsAny also accepts exceptions derived from EntityException.
        Assert.Equal(message, Assert.ThrowsAny<EntityException>(() => mistake(cow, deadPig, hen)).Message);
    }

    [Fact]
    public void Copying_leaves_what_is_there_unless_it_is_told_to_replace()
    {
        var cow = _farm.Add("cow", 300);
        var hen = _farm.Add("hen");

        // An explicit false keeps the hen's name and copies just the missing weight. Without the
        // argument the same conflict is an error, as Mistakes shows.
        cow.CopyTo(hen, replaceExisting: false);
        Assert.Equal("hen", hen.Name);
        Assert.True(hen.HasComponent(FarmContext.Weight));

        // The list limits the copy to the name.
        cow.CopyTo(hen, replaceExisting: true, [FarmContext.Name]);
        Assert.Equal("cow", hen.Name);
        // An empty list copies nothing, not even the name.
        Assert.False(_farm.CloneEntity(cow, false, []).HasComponent(FarmContext.Name));
    }
}
