using System.Reflection;
using System.Runtime.CompilerServices;
using Engine.Logging;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Behaviour;

/// <summary>
/// Base class of actions and conditions. Each instance belongs to a single unit, so it may have fields that change.
/// </summary>
public abstract class GraphTask
{
    private static readonly Dictionary<Type, PropertyInfo[]> ParametersOf = [];

    private BehaviourRunner? _runner;

    protected BehaviourRunner Runner =>
        _runner ?? throw new InvalidOperationException($"[{GetType().Name}] isn't part of a running graph yet");

    protected SceneObject Object => Runner.Object;

    protected Transform Transform => Runner.Transform;

    protected Blackboard Blackboard => Runner.Blackboard;

    protected GameLoop Loop => Runner.Loop;

    protected Clock Clock => Runner.Clock;

    /// <summary>
    /// Creates a parameter that reads the blackboard variable of the same name, unless the graph sets another one. An
    /// unknown name is logged as an error when the graph starts.
    /// </summary>
    protected static Parameter<T> Bound<T>([CallerMemberName] string name = "") => new(new Variable(name));

    /// <summary>
    /// Called once, at the first update of the graph. Blackboard values that were set after the start are available by
    /// then.
    /// </summary>
    protected virtual void OnInit()
    {
    }

    internal virtual void Attach(BehaviourRunner runner)
    {
        // A condition can belong to several transitions.
        if (_runner == runner)
            return;

        _runner = runner;
        foreach (var property in FindParameters(GetType()))
            (property.GetValue(this) as IParameter)?.Bind(runner.Blackboard, this);
        Guard(static task => task.OnInit());
    }

    /// <summary>The unit's component of this type. Also works for its transform and scene object.</summary>
    private protected T FindAgent<T>() where T : class =>
        Transform as T ?? Object as T ?? Object.Get<T>()
        ?? throw new InvalidOperationException($"[{GetType().Name}] {Object.Path} has no {typeof(T).Name}");

    private protected void Guard(Action<GraphTask> call)
    {
        try
        {
            call(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    private static PropertyInfo[] FindParameters(Type type)
    {
        if (ParametersOf.TryGetValue(type, out var parameters))
            return parameters;

        var properties = type.GetProperties(BindingFlags.Instance | BindingFlags.Public);
        parameters = Array.FindAll(properties,
            property => property.PropertyType.IsAssignableTo(typeof(IParameter)));
        ParametersOf.Add(type, parameters);
        return parameters;
    }
}
