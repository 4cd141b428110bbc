using Engine.Loop;
using Engine.Scenes;

namespace Engine.Composition;

/// <summary>
/// Makes the services of a scene and gives each what it needs. The container of <see cref="Stage.Lasting"/> serves the
/// whole run; those of levels stand below it and see its services. It closes with its scene.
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
        Asking = parent?.Asking ?? [];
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
        scene.CloseFirst(this);
    }

    /// <summary>Where objects without a parent are put.</summary>
    public Scene Scene { get; }

    public SignalBus Signals { get; }

    /// <summary>Answers for interfaces that nothing is bound to. Tests use it to build small worlds.</summary>
    public Func<Type, object>? Otherwise { get; init; }

    /// <summary>The classes of all bindings, those of the containers above first.</summary>
    public IEnumerable<Type> Bound =>
        [.. _parent?.Bound ?? [], .. _bindings.Select(static binding => binding.Plan.Type)];

    /// <summary>The classes being made at the moment, the outermost first.</summary>
    internal List<Type> Asking { get; }

    internal Lifecycle Lifecycle { get; } = new();

    public Binding Bind<T>() where T : class => Bind(typeof(T));

    /// <summary>Binds a class that was found while the game runs.</summary>
    public Binding Bind(Type made) => _bindings.Add(new Binding(this, made));

    /// <summary>Binds what exists already. Its life is the business of whoever made it: no step of it is run.</summary>
    public Binding Bind<T>(T instance) where T : class => _bindings.Add(new Binding(this, typeof(T), instance));

    public void Install(Installer installer)
    {
        Inject(installer);
        Lifecycle.Add(installer, order: int.MaxValue, _bindings.Count);
        installer.InstallBindings();
    }

    /// <summary>Makes everything eager, then initialises it, both in binding order.</summary>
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
                // The others may still make a playable level, and one start shows all that is missing.
                Logging.Log.Exception(exception, this);
            }
        }

        Lifecycle.Start();
    }

    public T Get<T>(object? id = null) where T : class => (T)Get(typeof(T), id);

    public object Get(Type type, object? id = null) => Get(type, id, null);

    /// <summary>Null if nothing is bound.</summary>
    public T? Find<T>(object? id = null) where T : class => (T?)Ask(typeof(T), id, null);

    /// <summary>All that is bound as this, the project's first, each in binding order.</summary>
    public IReadOnlyList<T> GetAll<T>(object? id = null) where T : class => Get<IReadOnlyList<T>>(id);

    /// <summary>What a class asks this container for without a binding to answer it; nullable needs too.</summary>
    public IEnumerable<Type> Unanswered(Type consumer)
    {
        var plan = InjectionPlan.Of(consumer);
        var made = Find(consumer) is { IsMadeHere: true } binding ? binding : null;
        return plan.LateNeeds.Concat(made is null ? [] : plan.ConstructorNeeds)
            .Where(need => made?.Arguments.Any(need.Type.IsInstanceOfType) != true)
            .Where(need => !IsAnswered(need.Type, need.Id, consumer))
            .Select(static need => need.Type);
    }

    /// <summary>A new instance of a class that needs no binding.</summary>
    public T Make<T>(params object[] arguments) where T : class
    {
        var binding = new Binding(this, typeof(T)).Transient().With(arguments);
        return (T)binding.Provide();
    }

    /// <summary>A new copy. Its components have their services before they wake.</summary>
    public T Copy<T>(Template<T> template, SceneObject? parent = null) where T : SceneComponent
    {
        var made = template.Build();
        Settle(made, parent, []);
        return made;
    }

    /// <summary>Hands services to all components of the object and what is below it, also to inactive ones.</summary>
    public void Inject(SceneObject root)
    {
        foreach (var component in root.GetAllInChildren<SceneComponent>(withInactive: true))
            Inject(component);
    }

    /// <summary>Fills the [Inject] fields of what exists already, then calls its Construct methods.</summary>
    public void Inject(object target)
    {
        Asking.Add(target.GetType());
        try
        {
            Fill(target, []);
        }
        finally
        {
            Asking.RemoveAt(Asking.Count - 1);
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
        // Some still tell of something while they end. Nobody here is to answer: he may have ended already.
        Signals.Dispose();
        Lifecycle.End();
    }

    internal object Get(Type type, object? id, Type? consumer) =>
        Ask(type, id, consumer) ?? StandInFor(type) ?? throw Fault($"nothing is bound as {Describe(type, id)}");

    internal CompositionException Fault(string what) => new(Asking.Count == 0
        ? $"[Container] {what}"
        : $"[Container] {what}; asked for by {string.Join(" → ", Asking.Select(static type => type.Name))}");

    internal object Construct(InjectionPlan plan, List<object> extras) =>
        plan.Create(Values(plan.ConstructorNeeds, plan.Type, extras));

    internal void Fill(object target, List<object> extras)
    {
        var plan = InjectionPlan.Of(target.GetType());
        foreach (var (field, need) in plan.Fields)
            field.SetValue(target, Value(need, plan.Type, extras));
        foreach (var (method, needs) in plan.Methods)
        {
            method.Invoke(target, System.Reflection.BindingFlags.DoNotWrapExceptions, null,
                Values(needs, plan.Type, extras), null);
        }
    }

    /// <summary>Hands a new component's object its services, then wakes it in its place.</summary>
    internal void Settle(SceneComponent main, SceneObject? parent, List<object> extras)
    {
        if (!main.HasObject)
            new SceneObject(main.GetType().Name).Add(main);
        var isAwake = main.Object.IsAwake;
        Fill(main, extras);
        if (isAwake)
            return;
        foreach (var component in main.Object.GetAllInChildren<SceneComponent>(withInactive: true))
        {
            if (component != main)
                Inject(component);
        }

        Place(main.Object, parent);
    }

    internal bool IsAnswered(Type type, object? id, Type? consumer) =>
        Choose(type, id, consumer) is not null || Wrapping.Of(type)?.IsAnswered(this, id, consumer) == true;

    internal void Collect(Type type, object? id, Type? consumer, List<object> into)
    {
        _parent?.Collect(type, id, consumer, into);
        foreach (var binding in _bindings.All(type, id, consumer))
            into.Add(binding.Provide());
    }

    private Binding? Find(Type made) =>
        _bindings.FirstOrDefault(binding => binding.Plan.Type == made) ?? _parent?.Find(made);

    private static string Describe(Type type, object? id) => id is null ? Name(type) : $"{Name(type)} with id '{id}'";

    private static string Name(Type type) => type.IsGenericType
        ? $"{type.Name[..type.Name.IndexOf('`')]}<{string.Join(", ", type.GetGenericArguments().Select(Name))}>"
        : type.Name;

    private SceneObject Place(SceneObject made, SceneObject? parent) =>
        parent is null ? Scene.Add(made) : parent.Add(made);

    private object?[] Values(Need[] needs, Type consumer, List<object> extras)
    {
        var values = new object?[needs.Length];
        for (var i = 0; i < needs.Length; i++)
            values[i] = Value(needs[i], consumer, extras);
        return values;
    }

    private object? Value(Need need, Type consumer, List<object> extras)
    {
        for (var i = 0; i < extras.Count; i++)
        {
            if (!need.Type.IsInstanceOfType(extras[i]))
                continue;
            var extra = extras[i];
            extras.RemoveAt(i);
            return extra;
        }

        if (Ask(need.Type, need.Id, consumer) is { } found)
            return found;
        if (need.IsOptional)
            return need.Default;
        return StandInFor(need.Type)
            ?? throw Fault($"nothing is bound as {Describe(need.Type, need.Id)} ('{need.Name}')");
    }

    private object? StandInFor(Type type) => type.IsInterface ? Otherwise?.Invoke(type) : null;

    private object? Ask(Type type, object? id, Type? consumer)
    {
        var found = Choose(type, id, consumer)?.Provide() ?? Wrapping.Of(type)?.Wrap(this, id, consumer);
        if (Asking.Count == 0)
        {
            // Singles made on first use while the game runs are ready when they are handed out.
            for (var at = this; at is not null; at = at._parent)
                at.Lifecycle.InitializeWaiting();
        }

        return found;
    }

    private Binding? Choose(Type type, object? id, Type? consumer)
    {
        for (var at = this; at is not null; at = at._parent)
        {
            var (chosen, rival) = at._bindings.Choose(type, id, consumer);
            if (rival is not null)
            {
                throw Fault($"{Describe(type, id)} is bound twice, to {chosen!.Plan.Type.Name} and to "
                    + $"{rival.Plan.Type.Name}, where one is asked for");
            }

            if (chosen is not null)
                return chosen;
        }

        return null;
    }
}
