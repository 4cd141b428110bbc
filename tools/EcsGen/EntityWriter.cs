namespace EcsGen;

/// <summary>Writes the entity class of a context: the accessors of all its components.</summary>
/// <param name="line">Takes each finished piece.</param>
internal sealed class EntityWriter(ContextTable context, Action<string> line)
{
    public void Write()
    {
        line($"public sealed class {context.Entity}(EntityId id) : Entity(id), IDestroyedEntity");
        line("{");
        foreach (var flag in context.Flags.OrderBy(item => item.Name, StringComparer.Ordinal))
            line($"    public static readonly {flag.Class} {flag.Class} = new();");
        foreach (var component in context.Components)
        {
            if (component.IsFlag)
                WriteFlag(component);
            else if (component.Event is { } change)
                WriteListener(component, change);
            else
                WriteValue(component);
        }

        line("}");
    }

    private void WriteFlag(Component flag)
    {
        var index = $"{context.Lookup}.{flag.Name}";
        line($$"""

                public bool Is{{flag.Name}}
                {
                    get => HasComponent({{index}});
                    set => SetFlag({{index}}, value, {{flag.Class}});
                }
            """);
    }

    private void WriteValue(Component component)
    {
        var (type, index) = (component.Class, $"{context.Lookup}.{component.Name}");
        var parameters = string.Join(", ", component.Fields.Select(field => $"{field.Type} {field.Parameter}"));
        WriteAccess(component);
        foreach (var change in component.IsChanging ? ["Add", "Replace"] : (string[])["Add"])
        {
            line($$"""

                    public void {{change}}{{component.Name}}({{parameters}})
                    {
                        var component = CreateComponent<{{type}}>({{index}});
                """);
            foreach (var field in component.Fields)
                line($"        component.{field.Name} = {field.Parameter};");
            line($"        {change}Component({index}, component);\n    }}");
        }
    }

    private void WriteAccess(Component component)
    {
        var index = $"{context.Lookup}.{component.Name}";
        line($$"""

                public {{component.Class}} {{component.Name}} =>
                    ({{component.Class}})GetComponent({{index}});

                public bool Has{{component.Name}} => HasComponent({{index}});
            """);
    }

    private void WriteListener(Component listener, Event change)
    {
        var (type, index) = (listener.Class, $"{context.Lookup}.{listener.Name}");
        var (subject, callback) = (context.Subject(listener), context.Callback(listener));
        var has = (change.IsRemoved ? "!" : "") + $"HasComponent({context.Lookup}.{change.Watched})";
        var arguments = string.Concat(context.Told(change).Select(field => $", {change.Watched}.{field.Name}"));
        WriteAccess(listener);
        line($$"""

                public IDisposable Subscribe{{subject}}({{callback}} value, bool invokeOnSubscribe)
                {
                    var handle = Subscribe<{{type}}, {{callback}}>({{index}}, value, Unsubscribe{{subject}});
                    if (invokeOnSubscribe && {{has}})
                        value(this{{arguments}});
                    return handle;
                }

                public void Unsubscribe{{subject}}(int creationIndex, {{callback}} value) =>
                    Unsubscribe({{index}}, creationIndex, value);
            """);
    }
}
