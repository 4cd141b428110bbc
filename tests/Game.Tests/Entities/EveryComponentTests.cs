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
        var context = NewContext();
        var index = context.Info.ComponentNames.ToList().IndexOf(name);
        var type = context.Info.ComponentTypes[index];
        var entity = Create(context);
        var other = Create(NewContext());
        var fields = type.GetFields();

        if (entity.GetType().GetProperty("Is" + name) is { } flag)
        {
            flag.SetValue(entity, true);
            Assert.IsType(type, entity.GetComponent(index));
            other.CopyComponentTo(entity.GetComponent(index));
            Assert.Same(entity.GetComponent(index), other.GetComponent(index));
            flag.SetValue(entity, false);
            Assert.False(entity.HasComponent(index));
            return;
        }

        var first = fields.Select(field => Value(field.FieldType, 1)).ToArray();
        Call(entity, "Add" + name, first);
        var added = entity.GetType().GetProperty(name)!.GetValue(entity)!;
        Assert.IsType(type, added);
        Assert.Same(added, entity.GetComponent(index));
        Assert.Equal(first, Values(added));

        var second = fields.Select(field => Value(field.FieldType, 2)).ToArray();
        Call(entity, "Replace" + name, second);
        var now = entity.GetComponent(index);
        Assert.Equal(second, Values(now));

        other.CopyComponentTo(now);
        var isListener = type.BaseType!.Name.StartsWith("ListenerComponent", StringComparison.Ordinal);
        Assert.Equal(!isListener, other.HasComponent(index));

        if (!isListener)
        {
            Assert.NotSame(now, other.GetComponent(index));
            Assert.Equal(second, Values(other.GetComponent(index)));
            var copies = Values(other.GetComponent(index));
            Assert.All(second.Zip(copies).Where(pair => pair.First is IList),
                pair => Assert.NotSame(pair.First, pair.Second));
        }

        Call(entity, "Remove" + name);
        Assert.Equal(false, entity.GetType().GetProperty("Has" + name)!.GetValue(entity));

        Context NewContext() => new Contexts().AllContexts.Single(candidate => candidate.Info.Name == contextName);

        object?[] Values(object component) => [.. fields.Select(field => field.GetValue(component))];
    }

    private static Entity Create(Context context) =>
        (Entity)context.GetType().GetMethod("CreateEntity")!.Invoke(context, null)!;

    private static void Call(Entity entity, string method, params object?[] arguments) =>
        entity.GetType().GetMethod(method)!.Invoke(entity, BindingFlags.DoNotWrapExceptions, null, arguments, null);

    private static object? Value(Type type, int number)
    {
        if (type == typeof(string))
            return number.ToString();
        if (type.IsEnum)
            return Enum.ToObject(type, number);
        if (type.IsValueType)
            return type == typeof(bool) ? number == 1 : Convert.ChangeType(number, type);

        if (type.IsGenericType)
        {
            var list = (IList)Activator.CreateInstance(type)!;
            list.Add(null);
            return list;
        }

        if (type.IsAbstract)
            return null;

        return type.GetConstructor([]) is { } constructor
            ? constructor.Invoke(null)
            : RuntimeHelpers.GetUninitializedObject(type);
    }
}
