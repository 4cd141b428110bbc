using Engine.Scenes;

namespace Engine.Composition;

/// <summary>
/// Says how something is bound. Without further words it is one instance, made when it is first needed (or at the
/// start, if it has steps to run), and found by its own class and all its interfaces.
/// </summary>
public sealed class Binding
{
    private int _order;
    private bool _isEager;
    private object[] _arguments = [];
    private Template? _template;
    private SceneObject? _parent;
    private bool _isMaking;
    private object? _instance;

    internal Binding(Container owner, Type made, object? instance = null)
    {
        Owner = owner;
        Plan = InjectionPlan.Of(made);
        Contracts = [made, .. Plan.Interfaces];
        _instance = instance;
        IsGiven = instance is not null;
    }

    internal Container Owner { get; }

    internal InjectionPlan Plan { get; }

    internal Type[] Contracts { get; private set; }

    internal int Index { get; set; }

    internal object? Id { get; private set; }

    internal Type? Consumer { get; private set; }

    internal bool IsGiven { get; }

    internal IReadOnlyList<object> Arguments => _arguments;

    /// <summary>Its constructor asks the container, too.</summary>
    internal bool IsMadeHere => !IsGiven && _template is null;

    internal bool IsTransient { get; private set; }

    internal bool IsWantedAtStart => !IsTransient && !IsGiven && (_isEager || Plan.HasSteps);

    /// <summary>Made when the container starts, in binding order.</summary>
    public Binding Eager()
    {
        _isEager = true;
        return this;
    }

    /// <summary>A new instance for everybody who asks. It is theirs: the container runs no steps of it.</summary>
    public Binding Transient()
    {
        IsTransient = true;
        return this;
    }

    /// <summary>Found by this class or interface only.</summary>
    public Binding As<TContract>()
    {
        if (!Plan.Type.IsAssignableTo(typeof(TContract)))
            throw new CompositionException($"[Container] {Plan.Type.Name} is no {typeof(TContract).Name}");
        Contracts = [typeof(TContract)];
        return this;
    }

    /// <summary>Found by its own class only.</summary>
    public Binding AsSelf()
    {
        Contracts = [Plan.Type];
        return this;
    }

    /// <summary>Found only by those who ask for this id.</summary>
    public Binding WithId(object id)
    {
        Id = id;
        return this;
    }

    /// <summary>Seen by this class only, for which it goes before other bindings.</summary>
    public Binding OnlyFor<TConsumer>()
    {
        Consumer = typeof(TConsumer);
        return this;
    }

    /// <summary>Values for parameters and members that no binding serves, matched by their type.</summary>
    public Binding With(params object[] arguments)
    {
        _arguments = arguments;
        return this;
    }

    /// <summary>Moves its steps before (less than 0) or after (more) those of the other bindings.</summary>
    public Binding Order(int order)
    {
        _order = order;
        return this;
    }

    /// <summary>The main component of a new copy, which is made together with whoever needs it first.</summary>
    /// <param name="parent">Null puts the copy at the root of the container's scene.</param>
    public Binding CopyOf(Template template, SceneObject? parent = null)
    {
        (_template, _parent) = (template, parent);
        return this;
    }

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
            var made = _template is null ? Owner.Construct(Plan, extras) : MainOf(_template);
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

    private SceneComponent MainOf(Template template) =>
        template.Build().Components.FirstOrDefault(Plan.Type.IsInstanceOfType)
        ?? throw new CompositionException($"[Container] template '{template.Name}' builds no {Plan.Type.Name}");
}
