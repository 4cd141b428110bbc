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
    private static readonly ConcurrentDictionary<Type, ImplicitBinding?> Wrappings = new();

    public static ImplicitBinding? Of(Type type) => Wrappings.GetOrAdd(type, static type =>
    {
        if (type.IsSZArray)
            return Make(typeof(Many<>), type.GetElementType()!);
        if (type.IsSubclassOf(typeof(LoopModule)) && type.GetConstructor([]) is not null)
            return Make(typeof(Module<>), type);
        if (!type.IsGenericType || type.GetGenericArguments() is not [var inner] || inner.IsValueType)
            return null;

        var definition = type.GetGenericTypeDefinition();
        if (definition == typeof(List<>))
            return Make(typeof(ManyAsList<>), inner);
        if (definition == typeof(Lazy<>))
            return Make(typeof(Deferred<>), inner);
        if (definition == typeof(Func<>))
            return Make(typeof(EachCall<>), inner);

        var isListInterface = type.IsInterface && typeof(List<>).MakeGenericType(inner).IsAssignableTo(type);
        return isListInterface ? Make(typeof(Many<>), inner) : null;
    });

    public abstract object Wrap(Container container, object? id, Type? consumer);

    /// <summary>Whether there is a binding for the type inside. Lists need none, as they can be empty.</summary>
    public virtual bool IsAnswered(Container container, object? id, Type? consumer) => true;

    private static ImplicitBinding Make(Type wrapping, Type inner) =>
        (ImplicitBinding)Activator.CreateInstance(wrapping.MakeGenericType(inner))!;

    private class Many<T> : ImplicitBinding
    {
        public override object Wrap(Container container, object? id, Type? consumer)
        {
            var found = new List<object>();
            container.Collect(typeof(T), id, consumer, found);
            return Array.ConvertAll(found.ToArray(), static item => (T)item);
        }
    }

    private sealed class ManyAsList<T> : Many<T>
    {
        public override object Wrap(Container container, object? id, Type? consumer) =>
            new List<T>((T[])base.Wrap(container, id, consumer));
    }

    private abstract class One<T> : ImplicitBinding
    {
        public override bool IsAnswered(Container container, object? id, Type? consumer) =>
            container.IsAnswered(typeof(T), id, consumer);
    }

    private sealed class Deferred<T> : One<T> where T : class
    {
        public override object Wrap(Container container, object? id, Type? consumer) =>
            new Lazy<T>(() => (T)container.Get(typeof(T), id, consumer));
    }

    private sealed class EachCall<T> : One<T> where T : class
    {
        public override object Wrap(Container container, object? id, Type? consumer) =>
            new Func<T>(() => (T)container.Get(typeof(T), id, consumer));
    }

    private sealed class Module<T> : ImplicitBinding where T : LoopModule, new()
    {
        public override object Wrap(Container container, object? id, Type? consumer) =>
            container.Scene.Stage.Loop.Module<T>();
    }
}
