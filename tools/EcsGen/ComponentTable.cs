/*
 * Reads a text file of component definitions into one table for each context, from which the
 * source code is generated. Read goes through the file line by line and keeps two kinds of state:
 * using and component lines go to the context that was started last, and a namespace line applies
 * to the components after it until the next one, even across contexts. ReadComponent then tells
 * listeners, flags and components with fields apart. The order of the lines is kept, because the
 * position of a component becomes its index.
 */
namespace EcsGen;

internal sealed record ContextTable(string Name)
{
    public List<string> Usings { get; } = [];

    public List<Component> Components { get; } = [];

    public string Entity => Name + "Entity";

    public string Lookup => Name + "ComponentsLookup";

    public string Matcher => Name + "Matcher";

    public IEnumerable<Component> Values => Components.Where(component => component.Fields.Count > 0);

    public IEnumerable<Component> Flags => Components.Where(component => component.IsFlag);

    public IEnumerable<Component> Listeners => Components.Where(component => component.Event is not null);

    /// <summary>
    /// Throws if the context has no component of this name, or several.
    /// </summary>
    public Component this[string name] => Components.Single(component => component.Name == name);

    /// <summary>Returns the fields of the watched component that are passed to callbacks.</summary>
    public List<Field> GetCallbackFields(Event change) => change.IsRemoved ? [] : this[change.Watched].Fields;

    /// <summary>Returns the name of the event that the listener receives, without the name of the context.</summary>
    public string GetSubject(Component listener)
    {
        // In a context Game, GameDestroyedListener becomes Destroyed and AnyHealthListener becomes
        // AnyHealth. Without the cut, the first callback would be called OnGameGameDestroyed.
        var subject = listener.Name.Replace("Listener", "");
        return subject.StartsWith(Name, StringComparison.Ordinal) ? subject[Name.Length..] : subject;
    }

    public string GetCallbackName(Component listener) => $"On{Name}{GetSubject(listener)}";
}

/// <param name="Namespace">Empty for listener components.</param>
internal sealed record Component(string Name, string Class, string Namespace, bool IsGenerated)
{
    public List<Field> Fields { get; } = [];

    public bool IsFlag { get; init; }

    public bool IsUnique { get; init; }

    public Event? Event { get; init; }
}

internal sealed record Field(string Type, string Name)
{
    public string Parameter => "new" + char.ToUpperInvariant(Name[0]) + Name[1..];

    public bool IsList => Type.StartsWith("List<", StringComparison.Ordinal);

    /// <summary>
    /// Decides whether a generated field is initialized with null!. A further value type in a
    /// generated component has to be listed here, since null can't be assigned to it.
    /// </summary>
    public bool NeedsValue => !Type.EndsWith('?') && Type is not ("bool" or "float" or "int" or "long");
}

/// <param name="IsAny">Whether listeners are called for every entity, and not only for their own.</param>
internal sealed record Event(bool IsAny, string Watched, bool IsRemoved, int Priority);

internal static class ComponentTable
{
    public static List<ContextTable> Read(string path)
    {
        var contexts = new List<ContextTable>();
        var currentNamespace = "";
        var isGenerated = false;
        foreach (var (number, line) in File.ReadLines(path).Index())
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            switch (words)
            {
                // The # has to be a word of its own: without a space after it, the line isn't
                // taken as a comment.
                case [] or ["#", ..] or ["#"]:
                    break;
                case ["context", var name]:
                    contexts.Add(new ContextTable(name));
                    break;
                case ["using", var name]:
                    contexts[^1].Usings.Add(name);
                    break;
                case ["namespace", var name, .. var options]:
                    currentNamespace = name;
                    // Any other text after the name counts as not generated.
                    isGenerated = options is ["generated"];
                    break;
                case [var name, ..] when name.EndsWith(':'):
                    // Cuts the definition from the line and not from the words, because
                    // ReadComponent splits it at separators that contain spaces.
                    var definition = line[(line.IndexOf(':') + 1)..].Trim();
                    contexts[^1].Components.Add(ReadComponent(name[..^1], definition, currentNamespace, isGenerated));
                    break;
                default:
                    throw new FormatException($"{path}({number + 1}): can't read '{line}'");
            }
        }

        return contexts;
    }

    /// <param name="definition">The text after the name. The comment in components.txt explains its forms.</param>
    private static Component ReadComponent(string name, string definition, string componentNamespace, bool isGenerated)
    {
        // Needs exactly four words: "any Health removed 2" calls listeners of all entities, with
        // priority 2, when Health is removed.
        if (definition.Split(' ') is [("self" or "any") and var target, var watched,
            ("added" or "removed") and var change, var priority])
        {
            return new Component(name, name + "Component", "", IsGenerated: true)
            {
                Event = new Event(target == "any", watched, change == "removed", int.Parse(priority)),
            };
        }

        if (definition is "flag" or "flag unique")
        {
            return new Component(name, name + "Component", componentNamespace, IsGenerated: false)
            {
                IsFlag = true,
                IsUnique = definition != "flag",
            };
        }

        // "string Text, int Size = Label" gives two fields and the class Label. Without the last
        // part, the class is named after the component.
        var parts = definition.Split(" = ");
        var type = parts is [_, var ownType] ? ownType : name + "Component";
        var component = new Component(name, type, componentNamespace, isGenerated);
        foreach (var field in parts[0].Split(", "))
        {
            // The last space separates type and name. The type itself can't contain a comma
            // followed by a space, as the fields are split there.
            var separator = field.LastIndexOf(' ');
            component.Fields.Add(new Field(field[..separator], field[(separator + 1)..]));
        }

        return component;
    }
}
