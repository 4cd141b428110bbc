namespace Engine.Tests.Entities;

public sealed class SystemTests
{
    private readonly FarmContext _farm = new();
    private readonly List<string> _said = [];

    [Fact]
    public void Changed_entities_are_handed_over_once_if_they_still_qualify()
    {
        var scale = new Scale(_farm, _said);
        var cow = _farm.Add("cow", 300);
        var hen = _farm.Add("hen", 2);
        var pig = _farm.Add("pig", 90);
        cow.Weigh(310);
        hen.RemoveComponent(FarmContext.Weight);
        pig.Destroy();

        scale.Update();
        scale.Update();
        Assert.Equal(["cow"], _said);

        scale.Deactivate();
        cow.Weigh(320);
        scale.Activate();
        scale.Update();
        Assert.Equal(["cow"], _said);
    }

    [Fact]
    public void An_entity_isnt_used_again_while_a_system_deals_with_it()
    {
        var scale = new Scale(_farm, _said);
        var cow = _farm.Add("cow", 300);
        scale.OnExecute = () =>
        {
            cow.Destroy();
            Assert.NotSame(cow, _farm.CreateEntity());
            throw new InvalidOperationException();
        };

        Assert.Throws<InvalidOperationException>(scale.Update);
        Assert.Same(cow, _farm.CreateEntity());
    }

    [Fact]
    public void Removals_are_collected_but_not_those_of_a_destruction()
    {
        var gone = _farm.CreateCollector(FarmContext.Has(FarmContext.Weight), ComponentChange.Removed);
        var cow = _farm.Add("cow", 300);
        var hen = _farm.Add("hen", 2);
        cow.Weigh(310);
        hen.Destroy();
        Assert.Equal(0, gone.Count);
        cow.RemoveComponent(FarmContext.Weight);
        Assert.Equal(1, gone.Count);
    }

    [Fact]
    public void A_group_runs_its_systems_phase_by_phase_in_their_order()
    {
        var group = new SystemGroup();
        var nested = new SystemGroup().Add(new Speaker("b", _said));
        group.Add(new Speaker("a", _said)).Add(nested).Add(new Speaker("c", _said));

        group.Initialize();
        group.Update();
        group.FixedUpdate();
        group.Cleanup();

        Assert.Equal(["a starts", "b starts", "c starts", "a works", "b works", "c works"], _said);
    }

    [Fact]
    public void A_system_that_fails_doesnt_stop_those_behind_it()
    {
        var scale = new Scale(_farm, _said) { OnExecute = static () => throw new InvalidOperationException("too heavy") };
        var group = new SystemGroup().Add(scale).Add(new Speaker("b", _said));
        _farm.Add("cow", 300);

        Log.ToConsole = false;
        group.Update();

        Assert.Equal(["b works"], _said);
    }

    [Fact]
    public void Commands_are_carried_out_in_their_order_and_then_forgotten()
    {
        var buffer = new CommandBuffer();
        var feeder = new Feeder(buffer, _said);
        buffer.Create<Feed>().What = "hay";
        buffer.Create<Feed>().What = "twice";

        feeder.Update();
        feeder.Update();

        Assert.Equal(["hay", "twice", "again"], _said);
    }

    [Fact]
    public void Listeners_are_not_told_of_a_value_that_an_earlier_callback_has_removed()
    {
        var cow = _farm.Add("cow");
        _farm.Add("first").IsAsleep = true;
        _farm.Add("second").IsAsleep = true;
        var news = new WeightNews(_farm, (hearer, changed) =>
        {
            _said.Add($"{hearer.Name} hears of {changed.Name}");
            changed.Destroy();
        });
        cow.Weigh(300);

        news.Update();
        Assert.Equal(["first hears of cow"], _said);
    }

    private sealed class WeightNews(FarmContext farm, Action<Animal, Animal> tell)
        : AnyEventSystem<Animal>(farm, FarmContext.Weight, ComponentChange.Added, FarmContext.Asleep)
    {
        protected override void Call(Animal listener, Animal changed, IComponent? watched)
        {
            Assert.NotNull(watched);
            tell(listener, changed);
        }
    }

    private sealed class Scale(FarmContext farm, List<string> said) : ReactiveSystem<Animal>(farm)
    {
        public Action? OnExecute { get; set; }

        protected override Collector<Animal> GetTrigger(Context<Animal> context) =>
            context.CreateCollector(FarmContext.Has(FarmContext.Weight));

        protected override bool Filter(Animal entity) => entity.HasComponent(FarmContext.Weight);

        protected override void Execute(List<Animal> entities)
        {
            OnExecute?.Invoke();
            said.AddRange(entities.Select(animal => animal.Name));
        }
    }

    private sealed class Speaker(string name, List<string> said) : IInitializeSystem, IUpdateSystem
    {
        public void Initialize() => said.Add($"{name} starts");

        public void Update() => said.Add($"{name} works");
    }

    private sealed class Feed
    {
        public string What { get; set; } = "";
    }

    private sealed class Feeder(CommandBuffer buffer, List<string> said) : CommandSystem<Feed>(buffer)
    {
        private readonly CommandBuffer _buffer = buffer;

        protected override void Execute(Feed command)
        {
            said.Add(command.What);
            if (command.What == "twice")
                _buffer.Create<Feed>().What = "again";
        }
    }
}
