/*
 * Turns a requested type into an instance, and fills constructors, [Inject] fields and Construct
 * methods with such instances. Get and GetValue both go through Resolve, which tries explicit
 * bindings from this container outwards and then the implicit ones; the interface fallback and the
 * error come last. GetValue looks at the extras before all this, and settles for an optional
 * dependency's default before it asks the fallback. A container shares its CreationPath list with
 * its parents, so the path covers nested creations across containers.
 */
using System.Reflection;
using Engine.Scenes;

namespace Engine.Composition;

/// <summary>Finds or creates what a class needs, and passes it on.</summary>
public sealed partial class Container
{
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

    /// <param name="extras">Values that were given with the binding. Each is removed when it is used.</param>
    internal object Construct(InjectionPlan plan, List<object> extras) =>
        plan.Create(GetValues(plan.ConstructorDependencies, plan.Type, extras));

    /// <summary>
    /// Fields are set before the Construct methods run, so those can already use them. Both draw on
    /// the same extras: a value that a field has taken is gone for the methods.
    /// </summary>
    internal void InjectMembers(object target, List<object> extras)
    {
        var plan = InjectionPlan.Of(target.GetType());
        foreach (var (field, dependency) in plan.Fields)
            field.SetValue(target, GetValue(dependency, plan.Type, extras));

        foreach (var (method, dependencies) in plan.Methods)
        {
            var arguments = GetValues(dependencies, plan.Type, extras);
            // Without this flag, an exception from the method would arrive wrapped in a
            // TargetInvocationException.
            method.Invoke(target, BindingFlags.DoNotWrapExceptions, binder: null, arguments, culture: null);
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

        // An object that was already in a scene stays there.
        if (isAwake)
            return;

        foreach (var component in main.Object.GetAllInChildren<SceneComponent>(withInactive: true))
        {
            // The main component already has its services; injecting it again would call its
            // Construct methods twice.
            if (component != main)
                Inject(component);
        }

        if (parent is null)
            Scene.Add(main.Object);
        else
            parent.Add(main.Object);
    }

    /// <summary>
    /// Creates no instance and ignores Fallback, but a type that is bound twice still throws here,
    /// through ChooseBinding.
    /// </summary>
    internal bool CanResolve(Type type, object? id, Type? consumer) =>
        ChooseBinding(type, id, consumer) is not null
        || ImplicitBinding.Of(type)?.CanResolve(this, id, consumer) == true;

    /// <summary>Adds all instances bound as this type, starting with those of the parent containers.</summary>
    internal void Collect(Type type, object? id, Type? consumer, List<object> instances)
    {
        _parent?.Collect(type, id, consumer, instances);
        // Takes general bindings as well as those for this consumer, whereas ChooseBinding lets
        // the latter win.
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

    /// <summary>
    /// Filled in parameter order, which decides who gets which extra: for (int, int, string), the
    /// extras 3, "a", 5 are passed as 3, 5, "a".
    /// </summary>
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
            // Only the type counts here; an id on the dependency is not compared.
            if (!dependency.Type.IsInstanceOfType(extras[i]))
                continue;

            var extra = extras[i];
            extras.RemoveAt(i);
            return extra;
        }

        if (Resolve(dependency.Type, dependency.Id, consumer) is { } instance)
            return instance;
        // Checked before the fallback, so an optional interface that isn't bound gets its default
        // even if Fallback could provide one.
        if (dependency.IsOptional)
            return dependency.Default;

        return GetFallback(dependency.Type)
            ?? throw CreateError($"there is no binding for {Describe(dependency.Type, dependency.Id)} ('{dependency.Name}')");
    }

    private object? GetFallback(Type type) => type.IsInterface ? Fallback?.Invoke(type) : null;

    /// <summary>
    /// Returns null if neither kind of binding fits, and leaves it to the caller whether that is an
    /// error. An explicit binding of a list type comes before the implicit collection.
    /// </summary>
    private object? Resolve(Type type, object? id, Type? consumer)
    {
        var instance = ChooseBinding(type, id, consumer)?.Provide()
            ?? ImplicitBinding.Of(type)?.Provide(this, id, consumer);
        // A path that isn't empty means that a class is still being created, so initialising waits
        // for a later request from outside. Parents are included, since the chosen binding may be
        // theirs.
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
        // The nearest container with a match wins, so a general binding here hides even a
        // consumer-specific one of the parent. Duplicates only count within one container.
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
