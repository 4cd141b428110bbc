/*
 * Starts the main level once for each test and checks its container by reflection. A visitor
 * object that outlives scene changes picks up the level's container, and the tests compare the
 * types bound there with the classes found in three assemblies. One test looks for classes that
 * were never bound, one for dependencies that nothing provides, and one for systems bound in the
 * wrong order. Problems are collected as text and handed to Faults.None, so one run can name
 * several of them.
 */
using System.Reflection;
using Content.Scenes;
using Game.App;
using Game.Buildings;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Ui;
using Game.UiViews;
using Game.World;

namespace Content.Tests;

/// <summary>Every class with a role in the game is bound, and all its dependencies can be resolved.</summary>
public sealed class WiringTests : IDisposable
{
    /// <summary>
    /// A class has a role if it can be assigned to one of these types, whether directly or through
    /// a base class.
    /// </summary>
    private static readonly Type[] Roles =
    [
        typeof(ISystem), typeof(UiPresenter), typeof(Mission), typeof(IInitialize), typeof(ITick), typeof(ILateTick),
        typeof(ISceneDataLoad), typeof(ISetLoadedData),
    ];

    /// <summary>
    /// Endings of class names. They count only together with an interface of the same name, see
    /// IsService.
    /// </summary>
    private static readonly string[] Services = ["Controller", "Provider", "Service", "Database"];

    private static readonly Assembly[] Layers =
        [typeof(Mission).Assembly, typeof(GameUiInstaller).Assembly, typeof(GameScenes).Assembly];

    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly Container _level;

    /// <summary>
    /// xUnit creates a new instance for each test, so this runs before each of them. The visitor
    /// has to be on the stage before the level begins, or it would miss the injection.
    /// </summary>
    public WiringTests()
    {
        var visitor = new Visitor();
        _loop.Stage.MakePersistent(new SceneObject("Visitor") { Components = { visitor } });
        var errors = new List<string>();
        // The event is static and outlives this instance, so the handler is removed again once the
        // level has run.
        Log.Written += AddError;
        GameScenes.Begin(_loop, PrefsKeys.MainLevelScene, isDebug: true);
        _loop.RunVirtual(1);
        Log.Written -= AddError;
        // A level that fails to start only logs its errors and leaves the visitor without
        // services. The logged texts then become the message of the exception.
        _level = visitor.Services ?? throw new InvalidOperationException(string.Join('\n', errors));
        _level.Install(new ScreensWithoutLevel());

        void AddError(LogRecord record)
        {
            if (record.Level >= LogLevel.Error)
                errors.Add(record.Text);
        }
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Every_class_with_a_role_in_the_game_is_bound()
    {
        // Samples are only bound if the settings ask for them.
        var bound = _level.BoundTypes.Append(typeof(SampleQuorvoKit)).ToHashSet();
        Faults.None(Classes().Where(HasRole).Where(type => !bound.Contains(type))
            .Select(static type => $"{type} is bound nowhere"));
    }

    [Fact]
    public void All_dependencies_can_be_resolved()
    {
        // Components are added because they receive services without being bound themselves.
        // Grouping by the missing type gives one fault for each, with the names of those who need
        // it.
        var missing = from consumer in _level.BoundTypes.Concat(Classes().Where(IsComponent)).Distinct()
                      where Layers.Contains(consumer.Assembly)
                      from need in _level.GetMissingBindings(consumer)
                      group consumer.Name by need.Name;
        Faults.None(missing.Select(static need => $"{need.Key} isn't there for {string.Join(", ", need)}"));
    }

    [Fact]
    public void Systems_come_after_those_whose_work_they_need()
    {
        // The list keeps the order of binding, which is what the test checks.
        var order = _level.BoundTypes.ToList();
        var needs = (
            from system in order
            from need in system.GetCustomAttributes<RunsAfterAttribute>()
            select (System: system, First: need.System)).ToList();
        // If no attribute were found, the check below would pass without having compared anything.
        Assert.NotEmpty(needs);
        // An unbound system has index -1, which would look like an early one, so it is tested
        // separately. With the needed system at 5 and its user at 3, there is a fault; at 3 and 5,
        // there is none.
        Faults.None(
            from need in needs
            let first = order.IndexOf(need.First)
            where first < 0 || first > order.IndexOf(need.System)
            select $"{need.System.Name} has to be bound after {need.First.Name}");
    }

    private static bool HasRole(Type type) =>
        (!type.IsGenericType && Array.Exists(Roles, type.IsAssignableTo)) || IsService(type);

    /// <summary>
    /// A class FooController counts only if it also implements IFooController. A helper that merely
    /// has such a name needs no binding.
    /// </summary>
    private static bool IsService(Type type) =>
        type.GetInterface($"I{type.Name}") is not null && Array.Exists(Services, type.Name.EndsWith);

    private static bool IsComponent(Type type) => type.IsAssignableTo(typeof(SceneComponent));

    /// <summary>
    /// Static classes are abstract to reflection, so they drop out too, and nested ones such as the
    /// installer below are skipped. Classes without a namespace are left out unless they are
    /// generated groups.
    /// </summary>
    private static IEnumerable<Type> Classes() => Layers.SelectMany(static layer => layer.GetTypes())
        .Where(static type => type is { IsClass: true, IsAbstract: false, IsNested: false }
            && (type.Namespace is not null || IsGeneratedGroup(type)));

    /// <summary>
    /// Generated systems are bound as groups. The group for attributes isn't bound, as nothing listens to their events.
    /// </summary>
    private static bool IsGeneratedGroup(Type type) => type != typeof(AttributeEventSystems)
        && Array.Exists(["EventSystems", "CleanupSystems"], type.Name.EndsWith);

    /// <summary>No level has these screens yet, but each of them could be bound like the others.</summary>
    private sealed class ScreensWithoutLevel : ScreenInstaller
    {
        public override void InstallBindings()
        {
            Bind<UiTownHallUpgradeView, UiTownHallUpgradeViewPresenter>();
            Bind<UiItemSellView, UiItemSellViewPresenter>();
            Bind<UiUnlockBuildingView, UiUnlockBuildingViewPresenter>();
            Bind<UiUnlockMapView, UiUnlockMapViewPresenter>();
            Bind<UiSquadSelectView, UiSquadSelectViewPresenter>();
            Container.Bind<UiSchemeBallistaFancySkipped>();
            Bind<UiBallistaButtonFancyView, UiBallistaButtonFancyViewPresenter>();
            Bind<UiBattleResultWin, UiBattleResultWinPresenter>();
            Bind<UiBattleResultLose, UiBattleResultLosePresenter>();
        }
    }

    /// <summary>Receives the services of every level.</summary>
    private sealed class Visitor : InjectedSceneComponent
    {
        /// <summary>
        /// The attribute goes to the field behind the property, which stays null until a container
        /// injects this component.
        /// </summary>
        [field: Inject]
        public Container? Services { get; private set; }
    }
}
