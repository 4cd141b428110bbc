/*
 * Tests every component of every context through reflection, so new components are covered without
 * a test of their own. The lookup tables of the contexts supply the names, and each pair of
 * context and component becomes one test case. A component with an "Is" property is checked as a
 * flag, any other through its Add, Replace and Remove methods. Values for the fields are made up
 * from their types and a number.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Game.Tests.Entities;

/// <summary>Goes through the lookup tables, and calls the accessors of every component by name.</summary>
public sealed class EveryComponentTests
{
    public static TheoryData<string, string> Components()
    {
        var data = new TheoryData<string, string>();
        foreach (var context in new Contexts().AllContexts)
        {
            foreach (var name in context.Info.ComponentNames)
                data.Add(context.Info.Name, name);
        }

        return data;
    }

    [Theory]
    [MemberData(nameof(Components))]
    public void A_component_can_be_added_read_replaced_copied_and_removed(string contextName, string name)
    {
        var context = CreateContext(contextName);
        // Names and types are parallel tables, so one index serves both, and also the entity.
        var index = context.Info.ComponentNames.ToList().IndexOf(name);
        var type = context.Info.ComponentTypes[index];
        var entity = CreateEntity(context);
        // This entity belongs to a separate set of contexts, so copying is checked across worlds.
        var other = CreateEntity(CreateContext(contextName));

        if (entity.GetType().GetProperty("Is" + name) is { } flag)
            CheckFlag(flag, entity, other, index, type);
        else
            CheckValues(name, entity, other, index, type);
    }

    /// <summary>Checks a component without values, which is added and removed by setting a property.</summary>
    private static void CheckFlag(PropertyInfo flag, Entity entity, Entity other, int index, Type type)
    {
        flag.SetValue(entity, true);
        Assert.IsType(type, entity.GetComponent(index));

        other.CopyComponentTo(entity.GetComponent(index));
        // A flag has no values of its own, so both entities share one instance.
        Assert.Same(entity.GetComponent(index), other.GetComponent(index));

        flag.SetValue(entity, false);
        Assert.False(entity.HasComponent(index));
    }

    private static void CheckValues(string name, Entity entity, Entity other, int index, Type type)
    {
        // The values are passed on in the order of the public fields, so the parameters of Add and
        // Replace have to follow that order.
        var fields = type.GetFields();
        var firstValues = fields.Select(static field => CreateValue(field.FieldType, 1)).ToArray();
        Call(entity, "Add" + name, firstValues);
        var added = entity.GetType().GetProperty(name)!.GetValue(entity)!;
        Assert.IsType(type, added);
        Assert.Same(added, entity.GetComponent(index));
        Assert.Equal(firstValues, GetValues(added));

        var secondValues = fields.Select(static field => CreateValue(field.FieldType, 2)).ToArray();
        Call(entity, "Replace" + name, secondValues);
        // Read again by index, since the component from before may no longer be the current one.
        var replaced = entity.GetComponent(index);
        Assert.Equal(secondValues, GetValues(replaced));

        // Listeners belong to their entity, and aren't copied.
        other.CopyComponentTo(replaced);
        // Only the beginning is compared, because the name of a generic type ends with the number
        // of its parameters.
        var isListener = type.BaseType!.Name.StartsWith("ListenerComponent", StringComparison.Ordinal);
        Assert.Equal(!isListener, other.HasComponent(index));

        if (!isListener)
        {
            var copy = other.GetComponent(index);
            Assert.NotSame(replaced, copy);
            Assert.Equal(secondValues, GetValues(copy));
            // Equal contents aren't enough for lists: a shared list would let a change to one
            // entity show up in the other.
            Assert.All(secondValues.Zip(GetValues(copy)).Where(static pair => pair.First is IList),
                static pair => Assert.NotSame(pair.First, pair.Second));
        }

        Call(entity, "Remove" + name);
        Assert.Equal(false, entity.GetType().GetProperty("Has" + name)!.GetValue(entity));

        object?[] GetValues(object component) => [.. fields.Select(field => field.GetValue(component))];
    }

    private static Context CreateContext(string name) =>
        new Contexts().AllContexts.Single(context => context.Info.Name == name);

    private static Entity CreateEntity(Context context) =>
        (Entity)context.GetType().GetMethod("CreateEntity")!.Invoke(context, null)!;

    /// <summary>
    /// DoNotWrapExceptions lets a failure appear as it was thrown, and not inside a
    /// TargetInvocationException.
    /// </summary>
    private static void Call(Entity entity, string method, params object?[] arguments) =>
        entity.GetType().GetMethod(method)!.Invoke(entity, BindingFlags.DoNotWrapExceptions, null, arguments, null);

    /// <summary>
    /// Makes a value for a field. Numbers 1 and 2 give different strings, enums, numbers and
    /// booleans, so a replacement shows. Lists have equal contents for both.
    /// </summary>
    private static object? CreateValue(Type type, int number)
    {
        if (type == typeof(string))
            return number.ToString();
        // Enums are value types too, so they have to be handled before the conversion below.
        if (type.IsEnum)
            return Enum.ToObject(type, number);
        // Converting 1 and 2 to bool would give true both times, so here 2 becomes false.
        if (type.IsValueType)
            return type == typeof(bool) ? number == 1 : Convert.ChangeType(number, type);

        // Generic classes are taken to be lists. The single null element tells a copied list from
        // an empty one, and needs an element type that allows null.
        if (type.IsGenericType)
        {
            var list = (IList)Activator.CreateInstance(type)!;
            list.Add(null);
            return list;
        }

        if (type.IsAbstract)
            return null;

        // Without a public constructor that takes no arguments, the object is created without
        // running any, so its fields keep their default values.
        return type.GetConstructor([]) is { } constructor
            ? constructor.Invoke(null)
            : RuntimeHelpers.GetUninitializedObject(type);
    }
}
