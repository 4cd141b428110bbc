/*
 * Checks the systems that work on entities: reactive ones, collectors, groups of systems, commands
 * and event listeners. Small systems at the end of the class write what they do into a shared
 * diary, and the tests compare it with the expected order. A system or collector has to exist
 * before the changes that it should notice, so the tests create it first where that matters.
 */
namespace Engine.Tests.Entities;

public sealed class SystemTests
{
    private readonly FarmContext _farm = new();
    private readonly List<string> _diary = [];

    [Fact]
    public void Changed_entities_are_handed_over_once_if_they_still_qualify()
    {
        var scale = new Scale(_farm, _diary);
        var cow = _farm.Add("cow", 300);
        var hen = _farm.Add("hen", 2);
        var pig = _farm.Add("pig", 90);

        // All three have been collected by now. The cow changes twice but is noted once, the hen
        // no longer passes the filter, and the pig is destroyed.
        cow.Weigh(310);
        hen.RemoveComponent(FarmContext.Weight);
        pig.Destroy();

        scale.Update();
        // The first update has used up what was collected, so this one adds nothing.
        scale.Update();
        Assert.Equal(["cow"], _diary);

        scale.Deactivate();
        // Changes while the system is inactive are not made up for later.
        cow.Weigh(320);
        scale.Activate();
        scale.Update();
        Assert.Equal(["cow"], _diary);
    }

    [Fact]
    public void An_entity_isnt_used_again_while_a_system_deals_with_it()
    {
        var scale = new Scale(_farm, _diary);
        var cow = _farm.Add("cow", 300);
        scale.OnExecute = () =>
        {
            cow.Destroy();
            // The system still holds the cow during Execute, so a new entity needs another object.
            Assert.NotSame(cow, _farm.CreateEntity());
            throw new InvalidOperationException();
        };

        Assert.Throws<InvalidOperationException>(scale.Update);
        // The cow has been released although Execute threw, so its object is free again.
        Assert.Same(cow, _farm.CreateEntity());
    }

    [Fact]
    public void Removals_are_collected_but_not_those_of_a_destruction()
    {
        var removals = _farm.CreateCollector(FarmContext.Has(FarmContext.Weight), ComponentChange.Removed);
        var cow = _farm.Add("cow", 300);
        var hen = _farm.Add("hen", 2);

        // Replaces the weight, which doesn't count as a removal.
        cow.Weigh(310);
        hen.Destroy();
        Assert.Equal(0, removals.Count);

        cow.RemoveComponent(FarmContext.Weight);
        Assert.Equal(1, removals.Count);
    }

    [Fact]
    public void A_group_runs_its_systems_phase_by_phase_in_their_order()
    {
        var group = new SystemGroup();
        // The nested group takes one place in the outer one, so b comes between a and c in each
        // phase.
        var nested = new SystemGroup().Add(new Speaker("b", _diary));
        group.Add(new Speaker("a", _diary)).Add(nested).Add(new Speaker("c", _diary));

        group.Initialize();
        group.Update();
        group.FixedUpdate();
        group.Cleanup();

        // The speakers take no part in the fixed update and the cleanup, so these phases leave no
        // entry.
        Assert.Equal(["a starts", "b starts", "c starts", "a works", "b works", "c works"], _diary);
    }

    [Fact]
    public void A_system_that_fails_doesnt_stop_those_behind_it()
    {
        var scale = new Scale(_farm, _diary) { OnExecute = static () => throw new InvalidOperationException("too heavy") };
        var group = new SystemGroup().Add(scale).Add(new Speaker("b", _diary));
        _farm.Add("cow", 300);

        Log.ToConsole = false;
        // The group catches the exception, whereas a system that is updated directly lets it
        // through, as an earlier test shows.
        group.Update();

        // Scale fails before it writes to the diary, so the only entry comes from the system
        // behind it.
        Assert.Equal(["b works"], _diary);
    }

    [Fact]
    public void Commands_are_carried_out_in_their_order_and_then_forgotten()
    {
        var buffer = new CommandBuffer();
        var feeder = new Feeder(buffer, _diary);
        buffer.Create<Feed>().What = "hay";
        // Makes the feeder create another command while it carries out this one.
        buffer.Create<Feed>().What = "twice";

        feeder.Update();
        // A second update shows that hay and twice are not carried out again.
        feeder.Update();

        Assert.Equal(["hay", "twice", "again"], _diary);
    }

    [Fact]
    public void Listeners_are_not_told_of_a_value_that_an_earlier_callback_has_removed()
    {
        var cow = _farm.Add("cow");
        // Being asleep is what makes an animal a listener here.
        _farm.Add("first").IsAsleep = true;
        _farm.Add("second").IsAsleep = true;
        var news = new WeightNews(_farm, (listener, changed) =>
        {
            _diary.Add($"{listener.Name} hears of {changed.Name}");
            // Destroys the cow after the first listener has heard of it, so its weight is gone
            // when the second one's turn comes.
            changed.Destroy();
        });
        cow.Weigh(300);

        news.Update();
        Assert.Equal(["first hears of cow"], _diary);
    }

    private sealed class WeightNews(FarmContext farm, Action<Animal, Animal> onNews)
        : AnyEventSystem<Animal>(farm, FarmContext.Weight, ComponentChange.Added, FarmContext.Asleep)
    {
        protected override void Call(Animal listener, Animal changed, IComponent? watched)
        {
            // The watched weight must still be there whenever a listener is called.
            Assert.NotNull(watched);
            onNews(listener, changed);
        }
    }

    /// <summary>Notes the animals whose weight has changed.</summary>
    private sealed class Scale(FarmContext farm, List<string> diary) : ReactiveSystem<Animal>(farm)
    {
        public Action? OnExecute { get; set; }

        protected override Collector<Animal> GetTrigger(Context<Animal> context) =>
            context.CreateCollector(FarmContext.Has(FarmContext.Weight));

        /// <summary>
        /// Asked at the update and not at the change, as the weight may be gone by then.
        /// </summary>
        protected override bool Filter(Animal entity) => entity.HasComponent(FarmContext.Weight);

        protected override void Execute(List<Animal> entities)
        {
            // Runs before the diary is written, so an exception from here leaves no entry.
            OnExecute?.Invoke();
            diary.AddRange(entities.Select(animal => animal.Name));
        }
    }

    private sealed class Speaker(string name, List<string> diary) : IInitializeSystem, IUpdateSystem
    {
        public void Initialize() => diary.Add($"{name} starts");

        public void Update() => diary.Add($"{name} works");
    }

    private sealed class Feed
    {
        public string What { get; set; } = "";
    }

    private sealed class Feeder(CommandBuffer buffer, List<string> diary) : CommandSystem<Feed>(buffer)
    {
        private readonly CommandBuffer _buffer = buffer;

        protected override void Execute(Feed command)
        {
            diary.Add(command.What);
            if (command.What == "twice")
                _buffer.Create<Feed>().What = "again";
        }
    }
}
