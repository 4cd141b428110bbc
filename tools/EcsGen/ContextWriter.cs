/*
 * Turns the table of one context into C# source files, returned as pairs of file name and text.
 * Write is an iterator, so each file is only built when the caller asks for it. CreateFile clears
 * the shared buffer, adds header and usings, and runs the method that writes the body; all of
 * them, EntityWriter included, append through WriteLine. Files therefore have to be built one at a
 * time. The generated classes refer to each other by names that come from the table, so a changed
 * name pattern has to change wherever it is used.
 */
using System.Text;

namespace EcsGen;

/// <summary>Generates the classes of one context.</summary>
internal sealed class ContextWriter(ContextTable context)
{
    /// <summary>
    /// The generated code contains nullable types and null!, which need the nullable context that
    /// is switched on here.
    /// </summary>
    private const string Header =
        "// Written by tools/EcsGen from components.txt: change it there.\n#nullable enable\n";

    private readonly StringBuilder _text = new();

    public IEnumerable<(string Name, string Text)> Write()
    {
        yield return (context.Lookup + ".cs", CreateFile(WriteLookup, ComponentNamespaces));
        yield return (context.Matcher + ".cs", CreateFile(WriteMatcher, ["Engine.Entities"]));
        yield return (context.Name + "Context.cs", CreateFile(WriteContext, ["Engine.Entities"]));
        // EntityWriter gets WriteLine as a delegate, so its text lands in the same buffer, after
        // the usings.
        yield return (context.Entity + ".cs", CreateFile(new EntityWriter(context, WriteLine).Write,
            ["Engine.Entities", "Game.Entities", .. context.Usings, .. ComponentNamespaces]));
        yield return (context.Name + "Events.cs", CreateFile(WriteEvents, ["Engine.Entities", .. ComponentNamespaces]));
        yield return (context.Name + "Cleanup.cs", CreateFile(WriteCleanup, ["Engine.Entities"]));
        // Listeners are marked as generated too, but have no fields and so aren't among the
        // values; WriteListeners writes their classes.
        foreach (var group in context.Values.Where(component => component.IsGenerated).GroupBy(item => item.Namespace))
        {
            // Game.Combat gives CombatComponents.cs. Generated namespaces of a context have to
            // differ in their last part, or two files get the same name.
            yield return (group.Key.Split('.')[^1] + "Components.cs",
                CreateFile(() => WriteComponents(group), ["Engine.Entities", .. context.Usings]));
        }
    }

    /// <summary>
    /// Listeners have an empty namespace, which would result in a using line without a name.
    /// Duplicates are removed in CreateFile.
    /// </summary>
    private IEnumerable<string> ComponentNamespaces =>
        context.Components.Select(component => component.Namespace).Where(name => name.Length > 0);

    private string CreateFile(Action write, IEnumerable<string> usings)
    {
        _text.Clear().Append(Header);
        // Ordinal sorting doesn't depend on the culture of the machine, so the same table gives
        // the same order everywhere.
        foreach (var name in usings.Distinct().Order(StringComparer.Ordinal))
            WriteLine($"using {name};");
        WriteLine();
        write();
        // Several writers leave an empty line after each class. This removes the last one and ends
        // the file with a single line break.
        return _text.ToString().TrimEnd() + "\n";
    }

    /// <summary>
    /// AppendLine would use the line break of the current system instead.
    /// </summary>
    private void WriteLine(string line = "") => _text.Append(line).Append('\n');

    private void WriteLookup()
    {
        WriteLine($"public static class {context.Lookup}");
        WriteLine("{");
        // The index is the position in the table: the first component gets 0, and inserting one
        // raises the index of all that follow.
        foreach (var (index, component) in context.Components.Index())
            WriteLine($"    public const int {component.Name} = {index};");
        WriteLine($$"""

                public const int TotalComponents = {{context.Components.Count}};

                public static readonly string[] ComponentNames =
                [
            """);
        // Names and types are written in the order of the constants, because both arrays are
        // accessed with these indices.
        foreach (var component in context.Components)
            WriteLine($"        \"{component.Name}\",");
        WriteLine("""
                ];

                public static readonly Type[] ComponentTypes =
                [
            """);
        foreach (var component in context.Components)
            WriteLine($"        typeof({component.Class}),");
        // Each component of a context needs a class of its own, as ToDictionary throws on a
        // duplicate key.
        WriteLine("""
                ];

                public static readonly Dictionary<Type, int> ComponentTypeToIndex =
                    ComponentTypes.Index().ToDictionary(entry => entry.Item, entry => entry.Index);

                /// <returns>-1 if the class is no component of this context.</returns>
                public static int GetComponentIndex(Type type) => ComponentTypeToIndex.GetValueOrDefault(type, -1);

                /// <inheritdoc cref="GetComponentIndex(Type)"/>
                public static int GetComponentIndex(object component) => GetComponentIndex(component.GetType());
            }
            """);
    }

    private void WriteMatcher()
    {
        var matcher = $"Matcher<{context.Entity}>";
        WriteLine($"public static class {context.Matcher}");
        WriteLine("{");
        // Sorting doesn't affect the indices here, since each matcher takes its index from the
        // constant of the same name.
        foreach (var component in context.Components.OrderBy(item => item.Name, StringComparer.OrdinalIgnoreCase))
            WriteLine($"    public static {matcher} {component.Name} {{ get; }} = Of({context.Lookup}.{component.Name});\n");
        WriteLine($$"""
                public static {{matcher}} AllOf(params int[] indices) => {{matcher}}.All(indices);

                public static {{matcher}} AllOf(params {{matcher}}[] matchers) => {{matcher}}.All(matchers);

                public static {{matcher}} AnyOf(params int[] indices) => {{matcher}}.Any(indices);

                public static {{matcher}} AnyOf(params {{matcher}}[] matchers) => {{matcher}}.Any(matchers);

                private static {{matcher}} Of(int index) => {{matcher}}.Of(index, {{context.Lookup}}.ComponentNames);
            }
            """);
    }

    private void WriteContext()
    {
        WriteLine($$"""
            public sealed class {{context.Name}}Context()
                : Context<{{context.Entity}}>(Description, static id => new {{context.Entity}}(id))
            {
                private static readonly ContextInfo Description =
                    new("{{context.Name}}", {{context.Lookup}}.ComponentNames, {{context.Lookup}}.ComponentTypes);
            """);
        // A unique flag Paused adds PausedEntity and IsPaused to the context. Other flags add
        // nothing to it.
        foreach (var flag in context.Flags.Where(component => component.IsUnique))
        {
            WriteLine($$"""

                    public {{context.Entity}}? {{flag.Name}}Entity =>
                        GetGroup({{context.Matcher}}.{{flag.Name}}).GetSingleEntity();

                    public bool Is{{flag.Name}}
                    {
                        get => {{flag.Name}}Entity is not null;
                        set => SetUnique({{flag.Name}}Entity, value, static entity => entity.Is{{flag.Name}} = true);
                    }
                """);
        }

        WriteLine("}");
    }

    private void WriteEvents()
    {
        WriteListeners();

        // Order of the callbacks within a frame: by priority, then by name, and listeners to their own entity before those
        // to any entity.
        var orderedListeners = context.Listeners.OrderBy(listener => listener.Event!.Priority)
            .ThenBy(listener => listener.Event!.Watched, StringComparer.Ordinal)
            .ThenBy(listener => listener.Event!.IsAny)
            .ThenBy(listener => listener.Event!.IsRemoved).ToList();
        // As false sorts before true, "self Health added 0" comes before "any Health added 0", and
        // both come before "self Armor added 1". With all else equal, added comes before removed.
        foreach (var listener in orderedListeners)
            WriteEventSystem(listener);

        WriteLine($$"""
            public sealed class {{context.Name}}EventSystems : Feature
            {
                public {{context.Name}}EventSystems({{context.Name}}Context context)
                {
            """);
        // These calls carry the sorted order into the generated code; the order in which the
        // classes are declared has no effect.
        foreach (var listener in orderedListeners)
            WriteLine($"        Add(new {GetSystemName(listener)}(context));");
        WriteLine("    }\n}");
    }

    private void WriteListeners()
    {
        foreach (var listener in context.Listeners)
        {
            var callbackFields = context.GetCallbackFields(listener.Event!);
            // The texts start with a comma because they follow the entity: a field "int Value"
            // gives ", int value" here and ", value" below. For a removed component both are
            // empty. A watched component can't have a field called Entity, as its parameter would
            // clash with the first one.
            var parameters = string.Concat(callbackFields.Select(field => $", {field.Type} {ToCamelCase(field.Name)}"));
            var arguments = string.Concat(callbackFields.Select(field => $", {ToCamelCase(field.Name)}"));
            WriteLine($$"""
                public delegate void {{context.GetCallbackName(listener)}}({{context.Entity}} entity{{parameters}});

                public sealed class {{listener.Class}} : ListenerComponent<{{context.GetCallbackName(listener)}}>
                {
                    public void Invoke({{context.Entity}} entity{{parameters}}) => Delegate?.Invoke(entity{{arguments}});
                }

                """);
        }
    }

    private void WriteEventSystem(Component listener)
    {
        var change = listener.Event!;
        // Throws if the watched component isn't part of this context, so a listener can't watch
        // another one.
        var watched = context[change.Watched];
        // Reads the values from the component that the system passes on, for example ",
        // ((HealthComponent)watched!).Value". For removals the text is empty, so the generated
        // code doesn't touch watched, which may be null.
        var arguments = string.Concat(context.GetCallbackFields(change)
            .Select(field => $", (({watched.Class})watched!).{field.Name}"));
        var kind = change.IsAny ? "Any" : "Self";
        var changeKind = change.IsRemoved ? "Removed" : "Added";
        var entity = context.Entity;
        var lookup = context.Lookup;
        WriteLine($$"""
            public sealed class {{GetSystemName(listener)}}({{context.Name}}Context context)
                : {{kind}}EventSystem<{{entity}}>(context, {{lookup}}.{{change.Watched}}, ComponentChange.{{changeKind}},
                    {{lookup}}.{{listener.Name}})
            {
                protected override void Call({{entity}} listener, {{entity}} changed, IComponent? watched) =>
                    listener.{{listener.Name}}.Invoke(changed{{arguments}});
            }

            """);
    }

    private void WriteCleanup()
    {
        // Each context needs a component named Destroyed, because the generated system uses its
        // matcher and wouldn't compile without it.
        var system = $"Destroy{context.Name}EntitiesWithDestroyedSystem";
        WriteLine($$"""
            public sealed class {{system}}({{context.Name}}Context context)
                : DestroyMembersSystem<{{context.Entity}}>(context.GetGroup({{context.Matcher}}.Destroyed));

            public sealed class {{context.Name}}CleanupSystems : SystemGroup
            {
                public {{context.Name}}CleanupSystems({{context.Name}}Context context) => Add(new {{system}}(context));
            }
            """);
    }

    private void WriteComponents(IGrouping<string, Component> components)
    {
        // The namespace applies to the whole file, which works because each file holds the
        // components of one namespace and its usings are already written.
        WriteLine($"namespace {components.Key};\n");
        foreach (var component in components)
        {
            WriteLine($"public sealed class {component.Class} : IComponent\n{{");
            // "string Text" becomes "public string Text = null!;", which avoids a warning about an
            // uninitialized field, while "int Size" becomes "public int Size;".
            foreach (var field in component.Fields)
                WriteLine($"    public {field.Type} {field.Name}{(field.NeedsValue ? " = null!" : "")};");
            WriteLine("}\n");
        }
    }

    /// <summary>
    /// AnyHealthListener gives AnyHealthEventSystem. The class and the call that adds it both get
    /// their name here, so they match.
    /// </summary>
    private static string GetSystemName(Component listener) => listener.Name.Replace("Listener", "EventSystem");

    private static string ToCamelCase(string name) => char.ToLowerInvariant(name[0]) + name[1..];
}
