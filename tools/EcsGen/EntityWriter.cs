/*
 * Builds the source of one context's entity class as text and passes it to writeLine piece by
 * piece, in the order of the finished class. Write emits the header, the flag instances, a block
 * of members per component and the copy method, then closes the class. WriteFlag, WriteListener
 * and WriteValue each emit the block for one kind of component, and the last two begin with
 * WriteAccess.
 */
namespace EcsGen;

/// <summary>Generates the entity class of a context, with the accessors of all its components.</summary>
/// <param name="writeLine">Called with each finished piece of code.</param>
internal sealed class EntityWriter(ContextTable context, Action<string> writeLine)
{
    public void Write()
    {
        writeLine($"public sealed class {context.Entity}(EntityId id) : Entity<{context.Entity}>(id), IDestroyedEntity");
        writeLine("{");
        // Ordinal sorting keeps the order of these fields independent of the culture and of the
        // component order. Each field is named like its class, and the setter from WriteFlag
        // refers to the instance by that name.
        foreach (var flag in context.Flags.OrderBy(item => item.Name, StringComparer.Ordinal))
            writeLine($"    public static readonly {flag.Class} {flag.Class} = new();");
        foreach (var component in context.Components)
        {
            if (component.IsFlag)
                WriteFlag(component);
            else if (component.Event is { } change)
                WriteListener(component, change);
            else
                WriteValue(component);
        }

        writeLine("""

                public override void CopyComponentTo(IComponent? component)
                {
                    switch (component)
                    {
            """);
        // Components with an Event get no case, so the generated method ignores them, as it does
        // null, which no type pattern matches.
        foreach (var component in context.Components.Where(item => item.Event is null))
        {
            writeLine(component.IsFlag
                ? $"            case {component.Class} _:\n                Is{component.Name} = true;"
                : $"            case {component.Class} source:\n                Copy{component.Name}To(source);");
            writeLine("                break;");
        }

        writeLine("        }\n    }\n}");
    }

    private void WriteFlag(Component flag)
    {
        var index = $"{context.Lookup}.{flag.Name}";
        writeLine($$"""

                public bool Is{{flag.Name}}
                {
                    get => HasComponent({{index}});
                    set => SetFlag({{index}}, value, {{flag.Class}});
                }
            """);
    }

    private void WriteValue(Component component)
    {
        var name = component.Name;
        var type = component.Class;
        var index = $"{context.Lookup}.{component.Name}";
        // The lists all follow the order of Fields, because the generated calls match them by
        // position. Fields X and Y of type int with parameters x and y give "int x, int y", "x, y"
        // and "copyComponent.X, copyComponent.Y".
        var parameters = string.Join(", ", component.Fields.Select(field => $"{field.Type} {field.Parameter}"));
        var arguments = string.Join(", ", component.Fields.Select(field => field.Parameter));
        // Only list fields go through CopyList. Others are passed as they are, so a field of a
        // reference type then points to the same object in both components.
        var copies = string.Join(", ", component.Fields.Select(field =>
            field.IsList ? $"CopyList(copyComponent.{field.Name})" : $"copyComponent.{field.Name}"));

        WriteAccess(component);
        // This text ends inside the body of the New method. The loop below adds an assignment per
        // field, and the last call closes the body.
        writeLine($$"""

                public void Add{{name}}({{parameters}}) =>
                    AddComponent({{index}}, New{{name}}({{arguments}}));

                public void Replace{{name}}({{parameters}}) =>
                    ReplaceComponent({{index}}, New{{name}}({{arguments}}));

                public void Copy{{name}}To({{type}} copyComponent) =>
                    Replace{{name}}({{copies}});

                private {{type}} New{{name}}({{parameters}})
                {
                    var component = CreateComponent<{{type}}>({{index}});
            """);
        foreach (var field in component.Fields)
            writeLine($"        component.{field.Name} = {field.Parameter};");
        writeLine("        return component;\n    }");
    }

    private void WriteAccess(Component component)
    {
        var index = $"{context.Lookup}.{component.Name}";
        writeLine($$"""

                public {{component.Class}} {{component.Name}} =>
                    ({{component.Class}})GetComponent({{index}});

                public bool Has{{component.Name}} => HasComponent({{index}});

                public void Remove{{component.Name}}() => RemoveComponent({{index}});
            """);
    }

    private void WriteListener(Component listener, Event change)
    {
        var name = listener.Name;
        var type = listener.Class;
        var index = $"{context.Lookup}.{listener.Name}";
        var subject = context.GetSubject(listener);
        var callback = context.GetCallbackName(listener);
        // If Health is watched, the generated test is HasComponent for Health, with "!" in front
        // if the event is its removal.
        var condition = (change.IsRemoved ? "!" : "") + $"HasComponent({context.Lookup}.{change.Watched})";
        // Each argument brings its own leading comma, so an event without callback fields gives
        // just "value(this)".
        var arguments = string.Concat(context.GetCallbackFields(change).Select(field => $", {change.Watched}.{field.Name}"));

        WriteAccess(listener);
        // The generated Replace passes the component that the entity already has, read through the
        // property from WriteAccess.
        writeLine($$"""

                public void Add{{name}}() => AddComponent({{index}}, CreateComponent<{{type}}>({{index}}));

                public void Replace{{name}}() => ReplaceComponent({{index}}, {{name}});

                public IDisposable Subscribe{{subject}}({{callback}} value, bool invokeOnSubscribe)
                {
                    var handle = Subscribe<{{type}}, {{callback}}>({{index}}, value, Unsubscribe{{subject}});
                    if (invokeOnSubscribe && {{condition}})
                        value(this{{arguments}});
                    return handle;
                }

                public void Unsubscribe{{subject}}(int creationIndex, {{callback}} value) =>
                    Unsubscribe({{index}}, creationIndex, value);
            """);
    }
}
