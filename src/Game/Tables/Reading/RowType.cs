using System.Collections;
using System.Reflection;

namespace Game.Tables;

/// <summary>A column of a table. Reads and sets the values in its rows.</summary>
public sealed class RowColumn
{
    private readonly PropertyInfo _property;
    private readonly Func<object, object> _ownerOf;

    internal RowColumn(string name, PropertyInfo property, Func<object, object> ownerOf)
    {
        Name = name;
        _property = property;
        _ownerOf = ownerOf;
        Refers = property.GetCustomAttribute<RefersAttribute>()?.To;
        Limits = property.GetCustomAttribute<LimitsAttribute>() ?? new LimitsAttribute(0);
        var unique = property.GetCustomAttribute<UniqueAttribute>();
        IsUnique = unique is not null;
        IsRequired = unique is { IsOptional: false };
    }

    public string Name { get; }

    public Type Type => _property.PropertyType;

    public ReferenceKind? Refers { get; }

    public LimitsAttribute Limits { get; }

    public bool IsUnique { get; }

    public bool IsRequired { get; }

    public object? Get(object row) => _property.GetValue(_ownerOf(row));

    public void Set(object row, object? value) => _property.SetValue(_ownerOf(row), value);
}

/// <summary>
/// The columns of a type of rows. Each property with a setter is a column. Properties without one are groups of columns if
/// they have a <see cref="ColumnAttribute"/>. In a list, each object is such a group.
/// </summary>
public sealed class RowType
{
    private static readonly Dictionary<Type, RowType> Known = [];

    private readonly Type _type;

    private RowType(Type type)
    {
        _type = type;
        Columns = [.. Find(NewRow(), "", static row => row)];
        ByName = Columns.ToDictionary(static column => column.Name);
    }

    public IReadOnlyList<RowColumn> Columns { get; }

    public IReadOnlyDictionary<string, RowColumn> ByName { get; }

    public static RowType Of(Type type)
    {
        lock (Known)
            return Known.TryGetValue(type, out var known) ? known : Known[type] = new RowType(type);
    }

    public object NewRow() => Activator.CreateInstance(_type, nonPublic: true)!;

    private static IEnumerable<RowColumn> Find(object sample, string group, Func<object, object> ownerOf)
    {
        foreach (var property in sample.GetType().GetProperties().OrderBy(static property => property.MetadataToken))
        {
            var name = property.GetCustomAttribute<ColumnAttribute>()?.Name ?? property.Name;
            if (property.CanWrite)
            {
                yield return new RowColumn(group.Length == 0 ? name : Insert(name, group), property, ownerOf);
            }
            else if (property.IsDefined(typeof(ColumnAttribute)))
            {
                foreach (var column in FindGroups(sample, property, name, ownerOf))
                    yield return column;
            }
        }
    }

    private static IEnumerable<RowColumn> FindGroups(object sample, PropertyInfo property, string name,
        Func<object, object> ownerOf)
    {
        var value = property.GetValue(sample)!;
        if (value is not IList groups)
            return Find(value, name, row => property.GetValue(ownerOf(row))!);

        return Enumerable.Range(0, groups.Count).SelectMany(index => Find(groups[index]!, $"{index + 1}",
            row => ((IList)property.GetValue(ownerOf(row))!)[index]!));
    }

    private static string Insert(string name, string group) =>
        name.Contains('#') ? name.Replace("#", group) : name + group;
}
