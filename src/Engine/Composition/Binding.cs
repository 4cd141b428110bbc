using Engine.Scenes;

namespace Engine.Composition;

/// <summary>
/// Defines how a class is bound. By default there is a single instance, which is created when it is
/// first needed, or at the start if it implements <see cref="IInitialize"/> or one of the tick
/// interfaces. It can be requested by its own class and all its interfaces.
/// </summary>
public sealed class Binding
{
    private int _order;
    private bool _isEager;
    private object[] _arguments = [];
    private Template? _template;
    private SceneObject? _parent;
    private bool _isBeingCreated;
    private object? _instance;

    internal Binding(Container owner, Type type, object? instance = null)
    {
        Owner = owner;
        Plan = InjectionPlan.Of(type);
        Contracts = [type, .. Plan.Interfaces];
        _instance = instance;
        IsExistingInstance = instance is not null;
    }

    internal Container Owner { get; }

    internal InjectionPlan Plan { get; }

    internal Type[] Contracts { get; private set; }

    internal int Index { get; set; }

    internal object? Id { get; private set; }

    internal Type? Consumer { get; private set; }

    internal bool IsExistingInstance { get; }

    internal IReadOnlyList<object> Arguments => _arguments;

    /// <summary>Whether the container calls its constructor.</summary>
    internal bool IsConstructedByContainer => !IsExistingInstance && _template is null;

    internal bool IsTransient { get; private set; }

    internal bool IsWantedAtStart => !IsTransient && !IsExistingInstance && (_isEager || Plan.HasSteps);

    /// <summary>Creates the instance when the container starts, in binding order.</summary>
    public Binding Eager()
    {
        _isEager = true;
        return this;
    }

    /// <summary>
    /// Creates a new instance for each request. It belongs to the caller: the
    /// container doesn't initialise, update or dispose it.
    /// </summary>
    public Binding Transient()
    {
        IsTransient = true;
        return this;
    }

    /// <summary>Lets the instance only be requested by this class or interface.</summary>
    public Binding As<TContract>()
    {
        if (!Plan.Type.IsAssignableTo(typeof(TContract)))
            throw new CompositionException($"[Container] {Plan.Type.Name} doesn't implement {typeof(TContract).Name}");

        Contracts = [typeof(TContract)];
        return this;
    }

    /// <summary>Lets the instance only be requested by its own class.</summary>
    public Binding AsSelf()
    {
        Contracts = [Plan.Type];
        return this;
    }

    /// <summary>Lets the instance only be requested with this id.</summary>
    public Binding WithId(object id)
    {
        Id = id;
        return this;
    }

    /// <summary>Limits the binding to this class, where it takes precedence over others.</summary>
    public Binding OnlyFor<TConsumer>()
    {
        Consumer = typeof(TConsumer);
        return this;
    }

    /// <summary>
    /// Values for parameters and injected fields, matched by their type. They take precedence over bindings.
    /// </summary>
    public Binding With(params object[] arguments)
    {
        _arguments = arguments;
        return this;
    }

    /// <summary>Initialises, updates and disposes it before (less than 0) or after (more) the other bindings.</summary>
    public Binding Order(int order)
    {
        _order = order;
        return this;
    }

    /// <summary>
    /// Uses the main component of a new copy of the template, which is created when it is first needed.
    /// </summary>
    /// <param name="parent">Null puts the copy at the root of the container's scene.</param>
    public Binding CopyOf(Template template, SceneObject? parent = null)
    {
        _template = template;
        _parent = parent;
        return this;
    }

    /// <summary>Returns the instance, which is created if necessary.</summary>
    internal object Provide()
    {
        if (_instance is not null)
            return _instance;
        if (_isBeingCreated)
        {
            throw Owner.CreateError(
                $"{Plan.Type.Name} depends on itself through constructors; "
                + "request one of them as Lazy, or in an [Inject] field");
        }

        _isBeingCreated = true;
        Owner.CreationPath.Add(Plan.Type);
        try
        {
            var extras = new List<object>(_arguments);
            var instance = _template is null ? Owner.Construct(Plan, extras) : BuildMain(_template);

            // Stored before its fields are set, so that two singletons can need each other.
            if (!IsTransient)
                _instance = instance;

            if (instance is SceneComponent component)
                Owner.InjectAndAddToScene(component, _parent, extras);
            else
                Owner.InjectMembers(instance, extras);

            if (!IsTransient)
                Owner.Lifecycle.Add(instance, _order, Index);
            return instance;
        }
        catch
        {
            _instance = null;
            throw;
        }
        finally
        {
            Owner.CreationPath.RemoveAt(Owner.CreationPath.Count - 1);
            _isBeingCreated = false;
        }
    }

    private SceneComponent BuildMain(Template template) =>
        template.Build().Components.FirstOrDefault(Plan.Type.IsInstanceOfType)
        ?? throw new CompositionException($"[Container] template '{template.Name}' has no component {Plan.Type.Name}");
}
