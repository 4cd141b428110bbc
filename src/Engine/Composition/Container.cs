using Engine.Loop;
using Engine.Scenes;

namespace Engine.Composition;

/// <summary>
/// Dependency injection: creates the services of a scene and gives each the others that it needs. The container of
/// <see cref="Stage.Persistent"/> exists as long as the game runs. Those of levels are its children and can use its
/// services. A container is disposed together with its scene.
/// <code>
/// container.Bind&lt;BattleController&gt;().Eager();
/// container.Bind&lt;ShopView&gt;().CopyOf(shopTemplate, canvas);
/// container.Start();
/// </code>
/// </summary>
public sealed partial class Container : IDisposable
{
    private readonly Container? _parent;
    private readonly GameLoop _loop;
    private readonly BindingList _bindings = new();
    private bool _isClosed;

    public Container(Scene scene, Container? parent = null)
    {
        _parent = parent;
        _loop = scene.Stage.Loop;
        Scene = scene;
        CreationPath = parent?.CreationPath ?? [];
        Signals = new SignalBus(parent?.Signals);

        Bind(this).AsSelf();
        Bind(scene);
        Bind(Signals).AsSelf();
        if (parent is null)
        {
            Bind(_loop).AsSelf();
            Bind(_loop.Clock);
            Bind(_loop.Random);
        }

        _loop.On(LoopPhase.Fixed, Lifecycle.FixedTick);
        _loop.On(LoopPhase.Tick, Lifecycle.Tick);
        _loop.On(LoopPhase.LateTick, Lifecycle.LateTick);
        scene.DisposeBeforeObjects(this);
    }

    /// <summary>The scene to which objects without a parent are added.</summary>
    public Scene Scene { get; }

    public SignalBus Signals { get; }

    /// <summary>Provides interfaces that nothing is bound to. Tests use it to build small worlds.</summary>
    public Func<Type, object>? Fallback { get; init; }

    /// <summary>The classes of all bindings, starting with those of the parent containers.</summary>
    public IEnumerable<Type> BoundTypes =>
        [.. _parent?.BoundTypes ?? [], .. _bindings.Select(static binding => binding.Plan.Type)];

    /// <summary>The classes that are being created at the moment, starting with the outermost.</summary>
    internal List<Type> CreationPath { get; }

    internal Lifecycle Lifecycle { get; } = new();

    public Binding Bind<T>() where T : class => Bind(typeof(T));

    /// <summary>Binds a class that is only known at run time.</summary>
    public Binding Bind(Type type) => _bindings.Add(new Binding(this, type));

    /// <summary>
    /// Binds an existing instance. Its owner remains responsible for it: the container doesn't initialise, update or
    /// dispose it.
    /// </summary>
    public Binding Bind<T>(T instance) where T : class => _bindings.Add(new Binding(this, typeof(T), instance));

    public void Install(Installer installer)
    {
        Inject(installer);
        Lifecycle.Add(installer, order: int.MaxValue, _bindings.Count);
        installer.InstallBindings();
    }

    /// <summary>
    /// Creates all instances that are needed at the start, and then initialises them, both in binding order.
    /// </summary>
    public void Start()
    {
        for (var i = 0; i < _bindings.Count; i++)
        {
            if (!_bindings[i].IsWantedAtStart)
                continue;

            try
            {
                _bindings[i].Provide();
            }
            catch (Exception exception)
            {
                // The others may still be enough for a playable level, and a single start shows everything that is
                // missing.
                Logging.Log.Exception(exception, this);
            }
        }

        Lifecycle.Start();
    }

    public T Get<T>(object? id = null) where T : class => (T)Get(typeof(T), id);

    public object Get(Type type, object? id = null) => Get(type, id, consumer: null);

    /// <summary>Returns the bound instance, or null if nothing is bound.</summary>
    public T? Find<T>(object? id = null) where T : class => (T?)Resolve(typeof(T), id, consumer: null);

    /// <summary>
    /// All instances bound as this type, starting with those of the parent containers, each in binding order.
    /// </summary>
    public IReadOnlyList<T> GetAll<T>(object? id = null) where T : class => Get<IReadOnlyList<T>>(id);

    /// <summary>
    /// All types that a class needs from this container without a binding for them, including nullable ones.
    /// </summary>
    public IEnumerable<Type> GetMissingBindings(Type consumer)
    {
        var plan = InjectionPlan.Of(consumer);
        var dependencies = plan.MemberDependencies;
        IReadOnlyList<object> arguments = [];
        if (FindBindingOf(consumer) is { IsConstructedByContainer: true } binding)
        {
            dependencies = dependencies.Concat(plan.ConstructorDependencies);
            arguments = binding.Arguments;
        }

        return dependencies
            .Where(dependency => !arguments.Any(dependency.Type.IsInstanceOfType))
            .Where(dependency => !CanResolve(dependency.Type, dependency.Id, consumer))
            .Select(static dependency => dependency.Type);
    }

    /// <summary>Creates an instance of a class that has no binding.</summary>
    public T Make<T>(params object[] arguments) where T : class
    {
        var binding = new Binding(this, typeof(T)).Transient().With(arguments);
        return (T)binding.Provide();
    }

    /// <summary>
    /// Creates a copy of the template. Its components get their services before they are created in the scene.
    /// </summary>
    public T Copy<T>(Template<T> template, SceneObject? parent = null) where T : SceneComponent
    {
        var component = template.Build();
        InjectAndAddToScene(component, parent, extras: []);
        return component;
    }

    /// <summary>Passes services to all components on the object and its descendants, including inactive ones.</summary>
    public void Inject(SceneObject root)
    {
        foreach (var component in root.GetAllInChildren<SceneComponent>(withInactive: true))
            Inject(component);
    }

    /// <summary>Sets the [Inject] fields of an existing object, then calls its Construct methods.</summary>
    public void Inject(object target)
    {
        CreationPath.Add(target.GetType());
        try
        {
            InjectMembers(target, extras: []);
        }
        finally
        {
            CreationPath.RemoveAt(CreationPath.Count - 1);
        }
    }

    public void Dispose()
    {
        if (_isClosed)
            return;

        _isClosed = true;
        _loop.Off(LoopPhase.Fixed, Lifecycle.FixedTick);
        _loop.Off(LoopPhase.Tick, Lifecycle.Tick);
        _loop.Off(LoopPhase.LateTick, Lifecycle.LateTick);

        // Some services still send signals while they are disposed. These are dropped, since their receivers may
        // already be disposed.
        Signals.Dispose();
        Lifecycle.End();
    }
}
