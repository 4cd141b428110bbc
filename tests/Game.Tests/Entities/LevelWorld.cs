/*
 * Sets up a level for entity tests: a game loop with a fixed start date, a container that turns to
 * fakes for what isn't bound, and a fresh set of contexts. A test derives from it, adds its
 * systems, places scene objects or offers, and then calls RunFrame as often as it needs. The first
 * RunFrame completes the list of systems and starts the container, so systems have to be added
 * before it. Tests write to Events and compare the list to check what ran and in which order.
 */
using Game.App;
using Game.Entities;

namespace Game.Tests.Entities;

/// <summary>A level in which only the entity systems run.</summary>
public abstract class LevelWorld : IDisposable
{
    private readonly List<ISystem> _systems = [];
    private readonly ISystem[] _lastSystems;
    private bool _isStarted;

    protected LevelWorld()
    {
        Loop = new GameLoop(new DateTime(2030, 1, 1));
        Container = new Container(Loop.Stage.Active) { Fallback = Fake.For };
        Container.Bind<ApplicationState>();
        Container.Bind(Contexts.Game).AsSelf();
        Container.Bind<MainBootstrap>().With(Contexts, _systems);
        // Event systems stand before the cleanup systems, so listeners are served before the
        // cleanup of the same list gets its turn.
        _lastSystems =
        [
            new GameEventSystems(Contexts.Game),
            new BuffEventSystems(Contexts.Buff),
            new OfferEventSystems(Contexts.Offer),
            new GameCleanupSystems(Contexts.Game),
            new OfferCleanupSystems(Contexts.Offer),
            new BuffCleanupSystems(Contexts.Buff),
            new AttributeCleanupSystems(Contexts.Attribute),
        ];
    }

    protected GameLoop Loop { get; }

    protected Container Container { get; }

    protected Contexts Contexts { get; } = new();

    /// <summary>Everything that happened, in order.</summary>
    protected List<string> Events { get; } = [];

    public void Dispose()
    {
        Loop.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Adds a system. Systems run in the order in which they were added, before those that every level has.</summary>
    protected void AddSystem(ISystem system) => _systems.Add(system);

    /// <summary>Adds an object with these components to the scene.</summary>
    protected T Place<T>(T component, params SceneComponent[] others) where T : SceneComponent
    {
        var sceneObject = new SceneObject(typeof(T).Name);
        sceneObject.Add(component);
        foreach (var other in others)
            sceneObject.Add(other);

        Loop.Stage.Add(sceneObject);
        return component;
    }

    protected OfferEntity AddOffer(string id)
    {
        var offer = Contexts.Offer.CreateEntity();
        offer.AddGuid(id);
        return offer;
    }

    protected void RunFrame()
    {
        if (!_isStarted)
        {
            _isStarted = true;
            // These go in last and just once, after the test's own systems and before
            // Container.Start. A system added after this point would stand behind the cleanup.
            _systems.AddRange(_lastSystems);
            Container.Start();
        }

        // One frame lasts a thirtieth of a second, so a test that needs more time has to run more
        // frames.
        Loop.RunFrame(1.0 / 30);
    }
}
