/*
 * Turns a requested type such as T[], List<T>, Lazy<T> or Func<T> into an object built from the
 * container's services. Of picks the form from the type alone, and Wrap then builds the object for
 * one request, with its id and consumer. Arrays and lists are filled at once, whereas the other
 * two forms call the container only when they are used.
 */
using System.Collections.Concurrent;

namespace Engine.Composition;

/// <summary>
/// Forms in which a service can be asked for beside the plain one: all that are bound (an array, a list or what it can
/// be read as), later (Lazy), or a new one at each call (Func).
/// </summary>
internal abstract class Wrapping
{
    /// <summary>
    /// Null is kept too, so a type without a form isn't examined again. The instances can be shared
    /// because they hold no state.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Wrapping?> Known = new();

    public static Wrapping? Of(Type type) => Known.GetOrAdd(type, static type =>
    {
        if (type.IsSZArray)
            return Make(typeof(Many<>), type.GetElementType()!);
        // Later and EachCall accept only classes, so Lazy<int> must end here: MakeGenericType
        // would throw.
        if (!type.IsGenericType || type.GetGenericArguments() is not [var inner] || inner.IsValueType)
            return null;
        var form = type.GetGenericTypeDefinition();
        if (form == typeof(List<>))
            return Make(typeof(ManyAsList<>), inner);
        if (form == typeof(Lazy<>))
            return Make(typeof(Later<>), inner);
        if (form == typeof(Func<>))
            return Make(typeof(EachCall<>), inner);
        // Accepts the interfaces that List<T> implements, such as IReadOnlyList<T>. An array
        // implements them as well; IComparer<T> gives null.
        return type.IsInterface && typeof(List<>).MakeGenericType(inner).IsAssignableTo(type)
            ? Make(typeof(Many<>), inner)
            : null;
    });

    public abstract object Wrap(Container container, object? id, Type? consumer);

    private static Wrapping Make(Type wrapping, Type inner) =>
        (Wrapping)Activator.CreateInstance(wrapping.MakeGenericType(inner))!;

    private class Many<T> : Wrapping
    {
        public override object Wrap(Container container, object? id, Type? consumer)
        {
            var found = new List<object>();
            container.Collect(typeof(T), id, consumer, found);
            // Creates a real T[], which the cast in ManyAsList relies on.
            return Array.ConvertAll(found.ToArray(), static item => (T)item);
        }
    }

    private sealed class ManyAsList<T> : Many<T>
    {
        public override object Wrap(Container container, object? id, Type? consumer) =>
            new List<T>((T[])base.Wrap(container, id, consumer));
    }

    private sealed class Later<T> : Wrapping where T : class
    {
        public override object Wrap(Container container, object? id, Type? consumer) =>
            new Lazy<T>(() => (T)container.Get(typeof(T), id, consumer));
    }

    private sealed class EachCall<T> : Wrapping where T : class
    {
        public override object Wrap(Container container, object? id, Type? consumer) =>
            new Func<T>(() => (T)container.Get(typeof(T), id, consumer));
    }
}
