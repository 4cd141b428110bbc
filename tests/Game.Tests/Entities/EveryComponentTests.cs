using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine.Entities;

namespace Game.Tests.Entities;

/// <summary>Walks the lookup tables and uses the accessors of every component by their names.</summary>
public sealed class EveryComponentTests
{
    public static TheoryData<string, string> Components()
    {
        var data = new TheoryData<string, string>();
        foreach (var context in new Contexts().AllContexts)
        {
            foreach (var name in context.Info.ComponentNames.Where(static name => !name.EndsWith("Listener")))
                data.Add(context.Info.Name, name);
        }

        return data;
    }

    [Theory]
    [MemberData(nameof(Components))]
    public void A_component_has_the_values_that_it_was_given(string contextName, string name)
    {
        var context = new Contexts().AllContexts.Single(candidate => candidate.Info.Name == contextName);
        var index = context.Info.ComponentNames.ToList().IndexOf(name);
        var type = context.Info.ComponentTypes[index];
        var entity = Create(context);
        if (entity.GetType().GetProperty("Is" + name) is { } flag)
        {
            flag.SetValue(entity, true);
            Assert.IsType(type, entity.GetComponent(index));
            flag.SetValue(entity, false);
            Assert.False(entity.HasComponent(index));
            return;
        }

        var fields = type.GetFields();
        foreach (var (number, change) in ((string[])["Add", "Replace"]).Index())
        {
            if (entity.GetType().GetMethod(change + name) is not { } method)
                continue;
            var values = fields.Select(field => Value(field.FieldType, number)).ToArray();
            method.Invoke(entity, BindingFlags.DoNotWrapExceptions, null, values, null);
            var component = entity.GetType().GetProperty(name)!.GetValue(entity)!;
            Assert.IsType(type, component);
            Assert.Same(component, entity.GetComponent(index));
            Assert.Equal(values, fields.Select(field => field.GetValue(component)));
        }
    }

    private static Entity Create(Context context) =>
        (Entity)context.GetType().GetMethod("CreateEntity")!.Invoke(context, null)!;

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
