using System.Collections.Concurrent;
using Engine.Loop;

namespace Engine.Composition;

/// <summary>
/// What can be requested without a binding of its own: all instances of a type (an array or a list),
/// an instance that is only created when it is used (Lazy), a function that requests one at each
/// call (Func), and engine services that belong to the loop.
/// </summary>
internal abstract class ImplicitBinding
{
    private static readonly ConcurrentDictionary<Type, ImplicitBinding?> BindingsByType = new();

    public static ImplicitBinding? Of(Type type) => BindingsByType.GetOrAdd(type, static type =>
    {
        if (type.IsSZArray)
            return Create(typeof(ArrayBinding<>), type.GetElementType()!);
        if (type.IsSubclassOf(typeof(LoopModule)) && type.GetConstructor([]) is not null)
            return Create(typeof(ModuleBinding<>), type);
        if (!type.IsGenericType || type.GetGenericArguments() is not [var inner] || inner.IsValueType)
            return null;

        var definition = type.GetGenericTypeDefinition();
        if (definition == typeof(List<>))
            return Create(typeof(ListBinding<>), inner);
        if (definition == typeof(Lazy<>))
            return Create(typeof(LazyBinding<>), inner);
        if (definition == typeof(Func<>))
            return Create(typeof(FunctionBinding<>), inner);

        var isListInterface = type.IsInterface && typeof(List<>).MakeGenericType(inner).IsAssignableTo(type);
        return isListInterface ? Create(typeof(ArrayBinding<>), inner) : null;
    });

    public abstract object Provide(Container container, object? id, Type? consumer);

    /// <summary>Whether there is a binding for the type inside. Lists need none, as they can be empty.</summary>
    public virtual bool CanResolve(Container container, object? id, Type? consumer) => true;

    private static ImplicitBinding Create(Type definition, Type inner) =>
        (ImplicitBinding)Activator.CreateInstance(definition.MakeGenericType(inner))!;

    private class ArrayBinding<T> : ImplicitBinding
    {
        public override object Provide(Container container, object? id, Type? consumer)
        {
            var instances = new List<object>();
            container.Collect(typeof(T), id, consumer, instances);
            return Array.ConvertAll(instances.ToArray(), static item => (T)item);
        }
    }

    private sealed class ListBinding<T> : ArrayBinding<T>
    {
        public override object Provide(Container container, object? id, Type? consumer) =>
            new List<T>((T[])base.Provide(container, id, consumer));
    }

    private abstract class SingleBinding<T> : ImplicitBinding
    {
        public override bool CanResolve(Container container, object? id, Type? consumer) =>
            container.CanResolve(typeof(T), id, consumer);
    }

    private sealed class LazyBinding<T> : SingleBinding<T> where T : class
    {
        public override object Provide(Container container, object? id, Type? consumer) =>
            new Lazy<T>(() => (T)container.Get(typeof(T), id, consumer));
    }

    private sealed class FunctionBinding<T> : SingleBinding<T> where T : class
    {
        public override object Provide(Container container, object? id, Type? consumer) =>
            new Func<T>(() => (T)container.Get(typeof(T), id, consumer));
    }

    private sealed class ModuleBinding<T> : ImplicitBinding where T : LoopModule, new()
    {
        public override object Provide(Container container, object? id, Type? consumer) =>
            container.Scene.Stage.Loop.Module<T>();
    }
}
