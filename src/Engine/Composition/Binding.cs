using Engine.Scenes;

namespace Engine.Composition;

/// <summary>What the container knows about one bound thing.</summary>
public abstract class Binding
{
    private protected int _order;
    private protected bool _isEager;
    private protected object[] _arguments = [];
    private protected Func<Container, object>? _source;
    private protected SceneObject? _parent;

    private bool _isMaking;
    private object? _instance;

    private protected Binding(Container owner, Type made, object? instance)
    {
        Owner = owner;
        Plan = InjectionPlan.Of(made);
        Contracts = [made, .. Plan.Interfaces];
        _instance = instance;
        IsGiven = instance is not null;
    }

    internal Container Owner { get; }

    internal InjectionPlan Plan { get; }

    internal Type[] Contracts { get; private protected set; }

    internal int Index { get; set; }

    internal object? Id { get; private protected set; }

    internal Type? Consumer { get; private protected set; }

    internal bool IsGiven { get; }

    internal IReadOnlyList<object> Arguments => _arguments;

    /// <summary>Its constructor asks the container, too.</summary>
    internal bool IsMadeHere => !IsGiven && _source is null;

    internal bool IsTransient { get; private protected set; }

    internal bool IsWantedAtStart => !IsTransient && !IsGiven && (_isEager || Plan.HasSteps);

    internal object Provide()
    {
        if (_instance is { } known)
            return known;
        if (_isMaking)
        {
            throw Owner.Fault(
                $"{Plan.Type.Name} needs itself through constructors; ask for one of them as Lazy, or in an [Inject] field");
        }

        _isMaking = true;
        Owner.Asking.Add(Plan.Type);
        try
        {
            var extras = new List<object>(_arguments);
            var made = _source?.Invoke(Owner) ?? Owner.Construct(Plan, extras);
            // Known before its members are filled: this is what lets two singles need each other.
            if (!IsTransient)
                _instance = made;
            if (made is SceneComponent component)
                Owner.Settle(component, _parent, extras);
            else
                Owner.Fill(made, extras);
            if (!IsTransient)
                Owner.Lifecycle.Add(made, _order, Index);
            return made;
        }
        catch
        {
            _instance = null;
            throw;
        }
        finally
        {
            Owner.Asking.RemoveAt(Owner.Asking.Count - 1);
            _isMaking = false;
        }
    }
}

/// <summary>
/// Says how something is bound. Without further words it is one instance, made when it is first needed (or at the
/// start, if it has steps to run), and found by its own class and all its interfaces.
/// </summary>
public sealed class Binding<T> : Binding where T : class
{
    internal Binding(Container owner, T? instance, Type? made = null) : base(owner, made ?? typeof(T), instance)
    {
    }

    /// <summary>Made when the container starts, in binding order.</summary>
    public Binding<T> Eager()
    {
        _isEager = true;
        return this;
    }

    /// <summary>A new instance for everybody who asks. It is theirs: the container runs no steps of it.</summary>
    public Binding<T> Transient()
    {
        IsTransient = true;
        return this;
    }

    /// <summary>Found by this class or interface only.</summary>
    public Binding<T> As<TContract>()
    {
        if (!Plan.Type.IsAssignableTo(typeof(TContract)))
            throw new CompositionException($"[Container] {Plan.Type.Name} is no {typeof(TContract).Name}");
        Contracts = [typeof(TContract)];
        return this;
    }

    /// <summary>Found by its own class only.</summary>
    public Binding<T> AsSelf() => As<T>();

    /// <summary>Found only by those who ask for this id.</summary>
    public Binding<T> WithId(object id)
    {
        Id = id;
        return this;
    }

    /// <summary>Seen by this class only, for which it goes before other bindings.</summary>
    public Binding<T> OnlyFor<TConsumer>()
    {
        Consumer = typeof(TConsumer);
        return this;
    }

    /// <summary>Values for parameters and members that no binding serves, matched by their type.</summary>
    public Binding<T> With(params object[] arguments)
    {
        _arguments = arguments;
        return this;
    }

    /// <summary>Moves its steps before (less than 0) or after (more) those of the other bindings.</summary>
    public Binding<T> Order(int order)
    {
        _order = order;
        return this;
    }

    public Binding<T> From(Func<Container, T> make)
    {
        _source = make;
        return this;
    }

    /// <summary>The main component of a new copy, which is made together with whoever needs it first.</summary>
    /// <param name="parent">Null puts the copy at the root of the container's scene.</param>
    public Binding<T> CopyOf(Template template, SceneObject? parent = null)
    {
        _parent = parent;
        _source = _ => template.Build().Get<T>()
            ?? throw new CompositionException($"[Container] template '{template.Name}' builds no {typeof(T).Name}");
        return this;
    }
}
