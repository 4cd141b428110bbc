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
public sealed class Container : IDisposable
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
    public IEnumerable<Type> Bound =>
        [.. _parent?.Bound ?? [], .. _bindings.Select(static binding => binding.Plan.Type)];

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

    public object Get(Type type, object? id = null) => Get(type, id, null);

    /// <summary>Returns the bound instance, or null if nothing is bound.</summary>
    public T? Find<T>(object? id = null) where T : class => (T?)Resolve(typeof(T), id, null);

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
        InjectAndAddToScene(component, parent, []);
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
            InjectMembers(target, []);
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

    internal object Get(Type type, object? id, Type? consumer) =>
        Resolve(type, id, consumer)
        ?? GetFallback(type)
        ?? throw CreateError($"there is no binding for {Describe(type, id)}");

    internal CompositionException CreateError(string error)
    {
        if (CreationPath.Count == 0)
            return new CompositionException($"[Container] {error}");

        var requesters = string.Join(" → ", CreationPath.Select(static type => type.Name));
        return new CompositionException($"[Container] {error}; requested by {requesters}");
    }

    internal object Construct(InjectionPlan plan, List<object> extras) =>
        plan.Create(GetValues(plan.ConstructorDependencies, plan.Type, extras));

    internal void InjectMembers(object target, List<object> extras)
    {
        var plan = InjectionPlan.Of(target.GetType());
        foreach (var (field, dependency) in plan.Fields)
            field.SetValue(target, GetValue(dependency, plan.Type, extras));

        foreach (var (method, dependencies) in plan.Methods)
        {
            var arguments = GetValues(dependencies, plan.Type, extras);
            method.Invoke(target, System.Reflection.BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
    }

    /// <summary>
    /// Passes services to a new component and the others on its object, and then adds the object to the scene.
    /// </summary>
    internal void InjectAndAddToScene(SceneComponent main, SceneObject? parent, List<object> extras)
    {
        if (!main.HasObject)
            new SceneObject(main.GetType().Name).Add(main);

        var isAwake = main.Object.IsAwake;
        InjectMembers(main, extras);
        if (isAwake)
            return;

        foreach (var component in main.Object.GetAllInChildren<SceneComponent>(withInactive: true))
        {
            if (component != main)
                Inject(component);
        }

        if (parent is null)
            Scene.Add(main.Object);
        else
            parent.Add(main.Object);
    }

    internal bool CanResolve(Type type, object? id, Type? consumer) =>
        ChooseBinding(type, id, consumer) is not null
        || ImplicitBinding.Of(type)?.CanResolve(this, id, consumer) == true;

    /// <summary>Adds all instances bound as this type, starting with those of the parent containers.</summary>
    internal void Collect(Type type, object? id, Type? consumer, List<object> instances)
    {
        _parent?.Collect(type, id, consumer, instances);
        foreach (var binding in _bindings.All(type, id, consumer))
            instances.Add(binding.Provide());
    }

    private Binding? FindBindingOf(Type implementation) =>
        _bindings.FirstOrDefault(binding => binding.Plan.Type == implementation)
        ?? _parent?.FindBindingOf(implementation);

    private static string Describe(Type type, object? id) => id is null ? GetName(type) : $"{GetName(type)} with id '{id}'";

    private static string GetName(Type type) => type.IsGenericType
        ? $"{type.Name[..type.Name.IndexOf('`')]}<{string.Join(", ", type.GetGenericArguments().Select(GetName))}>"
        : type.Name;

    private object?[] GetValues(Dependency[] dependencies, Type consumer, List<object> extras)
    {
        var values = new object?[dependencies.Length];
        for (var i = 0; i < dependencies.Length; i++)
            values[i] = GetValue(dependencies[i], consumer, extras);
        return values;
    }

    /// <summary>Returns the first extra of the right type, which is used up, or else what is bound.</summary>
    private object? GetValue(Dependency dependency, Type consumer, List<object> extras)
    {
        for (var i = 0; i < extras.Count; i++)
        {
            if (!dependency.Type.IsInstanceOfType(extras[i]))
                continue;

            var extra = extras[i];
            extras.RemoveAt(i);
            return extra;
        }

        if (Resolve(dependency.Type, dependency.Id, consumer) is { } instance)
            return instance;
        if (dependency.IsOptional)
            return dependency.Default;

        return GetFallback(dependency.Type)
            ?? throw CreateError($"there is no binding for {Describe(dependency.Type, dependency.Id)} ('{dependency.Name}')");
    }

    private object? GetFallback(Type type) => type.IsInterface ? Fallback?.Invoke(type) : null;

    private object? Resolve(Type type, object? id, Type? consumer)
    {
        var instance = ChooseBinding(type, id, consumer)?.Provide()
            ?? ImplicitBinding.Of(type)?.Provide(this, id, consumer);
        if (CreationPath.Count == 0)
        {
            // Singletons that are created on first use while the game runs are initialised before they are returned.
            for (var container = this; container is not null; container = container._parent)
                container.Lifecycle.InitializeWaiting();
        }

        return instance;
    }

    private Binding? ChooseBinding(Type type, object? id, Type? consumer)
    {
        for (var container = this; container is not null; container = container._parent)
        {
            var (chosen, other) = container._bindings.Choose(type, id, consumer);
            if (other is not null)
            {
                throw CreateError($"{Describe(type, id)} is bound twice, to {chosen!.Plan.Type.Name} and to "
                    + $"{other.Plan.Type.Name}, but only one was requested");
            }

            if (chosen is not null)
                return chosen;
        }

        return null;
    }
}
