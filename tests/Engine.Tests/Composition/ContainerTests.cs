/*
 * Checks how a container finds, builds, starts, ticks and ends services, and how its signals
 * travel. Tests bind small private classes to _project, which lives on the persistent scene, or to
 * a level container on the active scene that has _project as its parent. Many of these classes
 * write what happens to them into the shared list _story, and TakeStory hands out and clears the
 * entries, so an assertion sees what came after the last take. The order of entries is what most
 * of these tests are about, so the order of bindings and subscriptions matters.
 */
namespace Engine.Tests.Composition;

public sealed class ContainerTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Container _project;
    private readonly List<string> _story = [];

    public ContainerTests()
    {
        _project = new Container(_loop.Stage.Persistent);
        // Binds the list object itself, so services that ask for a List<string> write into the one
        // the tests read. TakeStory must therefore clear this list and not replace it.
        _project.Bind(_story);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Steps_run_in_binding_order_shifted_by_order_values_until_the_scene_closes()
    {
        var level = CreateLevel();
        // Bound first, but the order value of 1000 moves it behind the other two, which keep their
        // binding order.
        level.Bind<Service>().With("late").Order(1000).WithId(1);
        level.Bind<Service>().With("first").WithId(2);
        level.Bind<Service>().With("second").WithId(3);

        level.Start();
        Assert.Equal(["first starts", "second starts", "late starts"], TakeStory());

        // Runs a single frame: all ticks come before the first late tick, and both rounds keep the
        // starting order.
        _loop.RunVirtual(1.0 / 30);
        Assert.Equal(
            ["first ticks", "second ticks", "late ticks", "first ticks late", "second ticks late", "late ticks late"],
            TakeStory());

        // Loading another scene closes the active one and with it the level container made on it.
        // Services end in the order in which they started, not in reverse.
        _loop.Stage.Catalog.Add("next", _ => { });
        _loop.Stage.Load("next");
        _loop.RunVirtual(1);
        Assert.Equal(["first ends", "second ends", "late ends"], TakeStory());
    }

    [Fact]
    public void Everything_bound_as_an_interface_comes_in_binding_order_and_may_be_nothing()
    {
        _project.Bind<Sword>();
        var level = CreateLevel();
        // Neither the story nor Sword is an IDisposable; asking for all of a kind gives an empty
        // result then, not an error.
        Assert.Empty(level.GetAll<IDisposable>());

        level.Bind<Bow>().Transient();
        level.Bind<Armoury>();

        var armoury = level.Get<Armoury>();
        // The parent's Sword comes before the level's own Bow.
        Assert.Collection(armoury.Weapons, weapon => Assert.IsType<Sword>(weapon), weapon => Assert.IsType<Bow>(weapon));
        Assert.Equal(2, armoury.LazyWeapons.Value.Length);
        // Sword is a single, so both collections hold the same one. Bow is transient, so the
        // factory function makes another than the one in the list.
        Assert.Same(armoury.Weapons[0], armoury.LazyWeapons.Value[0]);
        Assert.NotSame(armoury.Weapons[1], armoury.CreateBow());
        // Hen is not bound, and a nullable constructor parameter gets null instead of causing an
        // error.
        Assert.Null(armoury.UnboundHen);
    }

    [Fact]
    public void Singles_meet_in_a_circle_through_members_but_not_through_constructors()
    {
        _project.Bind<Hen>();
        _project.Bind<Egg>();
        // Egg needs its Hen in the constructor, but Hen receives its Egg through a member, so a
        // Hen can exist before its Egg does.
        Assert.Same(_project.Get<Hen>(), _project.Get<Egg>().Hen);
        Assert.Same(_project.Get<Egg>(), _project.Get<Hen>().Egg);

        _project.Bind<Chicken>();
        _project.Bind<Farm>();
        // Here each constructor needs the other's finished object, so neither can come first, and
        // the message shows the chain of requests.
        var error = Assert.Throws<CompositionException>(() => _project.Get<Farm>());
        Assert.Contains("Farm → Chicken", error.Message);
    }

    [Fact]
    public void An_error_names_all_services_that_asked()
    {
        _project.Bind<Knight>();
        _project.Bind<Castle>();
        var missingError = Assert.Throws<CompositionException>(() => _project.Get<Castle>());
        // The quoted name is that of Knight's constructor parameter, and the chain runs from the
        // service asked for down to the one whose need wasn't met.
        Assert.Contains("IWeapon ('weapon'); requested by Castle → Knight", missingError.Message);

        _project.Bind<Sword>();
        _project.Bind<Bow>();
        // The same request is tried again after its failure. Now two bindings fit IWeapon, and
        // neither is preferred.
        var doubledError = Assert.Throws<CompositionException>(() => _project.Get<Castle>());
        Assert.Contains("bound twice, to Sword and to Bow", doubledError.Message);

        // A binding made for Knight alone wins over the two general ones, which are still there.
        _project.Bind<Bow>().OnlyFor<Knight>();
        Assert.IsType<Bow>(_project.Get<Castle>().Knight.Weapon);
    }

    [Fact]
    public void Copies_have_their_services_base_class_first_before_they_wake_under_their_parent()
    {
        var canvas = _loop.Stage.Add(new SceneObject("canvas"));
        var template = new Template<Window>("shop", () => new SceneObject
        {
            Components = { new Window() },
            Children = { new SceneObject("hidden") { Active = false, Components = { new Part() } } },
        });
        _project.Bind<Sword>();
        _project.Bind<Window>().CopyOf(template, canvas);
        _project.Bind<Window.Factory>().With(template);

        // Starting does not make the copy yet; the first Get does.
        _project.Start();
        Assert.Empty(canvas.Children);

        Assert.Same(canvas, _project.Get<Window>().Object.Parent);
        // Panel.Construct has to run before Window.Construct, because it sets the list that the
        // latter writes to. The part is served although its object is inactive, and OnCreated
        // comes after the whole copy has its services.
        Assert.Equal(["base constructed", "window constructed", "part has its Sword", "window wakes"], TakeStory());
        Assert.NotSame(_project.Get<Window>(), _project.Get<Window.Factory>().Create(canvas));
        Assert.Equal(2, canvas.Children.Count);
    }

    [Fact]
    public void A_service_first_used_while_the_game_runs_is_ready_when_handed_out()
    {
        _project.Start();
        // Bound after Start, so Get itself must initialize the service before returning it. From
        // the next frame on it ticks like the others.
        _project.Bind<Service>().With("latecomer");
        _project.Get<Service>();
        Assert.Equal(["latecomer starts"], TakeStory());

        _loop.RunVirtual(1.0 / 30);
        Assert.Equal(["latecomer ticks", "latecomer ticks late"], TakeStory());
    }

    [Fact]
    public void A_service_that_is_first_used_during_disposal_does_not_keep_others_from_ending()
    {
        var level = CreateLevel();
        // Eager makes the Heir at Start without anyone asking for it. Heirloom is first requested
        // from Heir.Dispose, in the middle of the level's disposal, and so ends after "next".
        level.Bind<Heir>().Eager();
        level.Bind<Heirloom>();
        level.Bind<Service>().With("next");
        level.Start();
        // Drops the entry that "next" wrote when it started.
        _story.Clear();

        level.Dispose();
        Assert.Equal(["heir ends", "next ends", "heirloom ends"], TakeStory());
    }

    [Fact]
    public void Signals_reach_project_and_level_in_order_of_subscription_and_die_with_the_level()
    {
        var level = CreateLevel();
        // Nobody listens yet, so this signal must pass without an error or an entry.
        level.Signals.Fire(new Bell(0));

        level.Signals.Subscribe<Bell>(bell => _story.Add($"level {bell.Times}"));
        _project.Signals.Subscribe<Bell>(bell => _story.Add($"project {bell.Times}"));
        var once = level.Signals.Subscribe<Bell>(() => _story.Add("once"));

        level.Signals.Fire(new Bell(1));
        // Disposing the subscription ends it, so the second signal brings no "once".
        once.Dispose();
        _project.Signals.Fire(new Bell(2));
        // Handlers of both containers are called in the order they subscribed, whichever of the
        // two buses fires.
        Assert.Equal(["level 1", "project 1", "once", "level 2", "project 2"], TakeStory());

        // The level rings three times while it ends.
        level.Bind<Farewell>().Eager();
        level.Start();
        level.Dispose();
        _project.Signals.Fire(new Bell(4));
        // There is no "level 3": the level's handler is already gone when Farewell fires during
        // disposal, yet the signal still reaches the project.
        Assert.Equal(["project 3", "project 4"], TakeStory());
    }

    private Container CreateLevel() => new(_loop.Stage.Active, _project);

    /// <summary>Returns what has happened since the last call.</summary>
    private List<string> TakeStory()
    {
        var story = _story.ToList();
        _story.Clear();
        return story;
    }

    private readonly record struct Bell(int Times);

    private sealed class Farewell(SignalBus signals) : IDisposable
    {
        public void Dispose() => signals.Fire(new Bell(3));
    }

    private sealed class Heir(Container level, List<string> story) : IDisposable
    {
        public void Dispose()
        {
            story.Add("heir ends");
            level.Get<Heirloom>();
        }
    }

    private sealed class Heirloom(List<string> story) : IDisposable
    {
        public void Dispose() => story.Add("heirloom ends");
    }

    private interface IWeapon;

    private sealed class Sword : IWeapon;

    private sealed class Bow : IWeapon;

    private sealed class Armoury(IReadOnlyList<IWeapon> weapons, Lazy<IWeapon[]> lazyWeapons, Func<Bow> createBow, Hen? hen)
    {
        public IReadOnlyList<IWeapon> Weapons => weapons;

        public Lazy<IWeapon[]> LazyWeapons => lazyWeapons;

        public Func<Bow> CreateBow => createBow;

        public Hen? UnboundHen => hen;
    }

    private sealed class Hen
    {
        /// <summary>
        /// The attribute goes to the property's backing field, which the container fills after
        /// construction; until then it holds null.
        /// </summary>
        [field: Inject]
        public Egg Egg { get; private set; } = null!;
    }

    private sealed class Egg(Hen hen)
    {
        public Hen Hen => hen;
    }

    private sealed class Chicken(Farm farm)
    {
        public Farm Farm => farm;
    }

    private sealed class Farm(Chicken chicken)
    {
        public Chicken Chicken => chicken;
    }

    private sealed class Knight(IWeapon weapon)
    {
        public IWeapon Weapon => weapon;
    }

    private sealed class Castle(Knight knight)
    {
        public Knight Knight => knight;
    }

    private sealed class Service(string name, List<string> story) : IInitialize, ITick, ILateTick, IDisposable
    {
        public void Initialize() => story.Add($"{name} starts");

        public void Tick() => story.Add($"{name} ticks");

        public void LateTick() => story.Add($"{name} ticks late");

        public void Dispose() => story.Add($"{name} ends");
    }

    private abstract class Panel : SceneComponent
    {
        protected List<string> Story = [];

        /// <summary>
        /// Private here and in Window, so neither overrides the other; the container calls both,
        /// the base class's first.
        /// </summary>
        private void Construct(List<string> story)
        {
            Story = story;
            Story.Add("base constructed");
        }
    }

    private sealed class Window : Panel
    {
        private void Construct(IWeapon weapon) => Story.Add("window constructed");

        protected override void OnCreated() => Story.Add("window wakes");

        public sealed class Factory(Container container, Template<Window> template)
            : CopyFactory<Window>(container, template);
    }

    private sealed class Part : SceneComponent
    {
        [Inject]
        private readonly IWeapon _weapon = null!;

        /// <summary>
        /// Reads the injected field, so members must be filled before Construct is called.
        /// </summary>
        private void Construct(List<string> story) => story.Add($"part has its {_weapon.GetType().Name}");
    }
}
