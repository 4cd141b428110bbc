using System.Collections;
using System.Reflection;

namespace Game.Tables;

/// <summary>A column of a table. Reads and sets the values in its rows.</summary>
public sealed class RowColumn
{
    private readonly PropertyInfo _property;
    private readonly Func<object, object> _getOwner;

    internal RowColumn(string name, PropertyInfo property, Func<object, object> getOwner)
    {
        Name = name;
        _property = property;
        _getOwner = getOwner;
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

    public object? Get(object row) => _property.GetValue(_getOwner(row));

    public void Set(object row, object? value) => _property.SetValue(_getOwner(row), value);
}

/// <summary>
/// The columns of a type of rows. Each property with a setter is a column. Properties without one are groups of columns if
/// they have a <see cref="ColumnAttribute"/>. In a list, each object is such a group.
/// </summary>
public sealed class RowType
{
    private static readonly Dictionary<Type, RowType> Cache = [];

    private readonly Type _type;

    private RowType(Type type)
    {
        _type = type;
        Columns = [.. FindColumns(NewRow(), "", static row => row)];
        ByName = Columns.ToDictionary(static column => column.Name);
    }

    public IReadOnlyList<RowColumn> Columns { get; }

    public IReadOnlyDictionary<string, RowColumn> ByName { get; }

    public static RowType Of(Type type)
    {
        lock (Cache)
        {
            if (!Cache.TryGetValue(type, out var rowType))
            {
                rowType = new RowType(type);
                Cache.Add(type, rowType);
            }

            return rowType;
        }
    }

    public object NewRow() => Activator.CreateInstance(_type, nonPublic: true)!;

    /// <param name="sample">An empty row or group. Its lists already have as many groups as there are in the table.</param>
    /// <param name="group">Name of the group, or an empty string for the columns of the row itself.</param>
    /// <param name="getOwner">Returns the object in a row that has the values of these columns: the row or a group.</param>
    private static IEnumerable<RowColumn> FindColumns(object sample, string group, Func<object, object> getOwner)
    {
        // The tokens have the order in which the properties are declared.
        foreach (var property in sample.GetType().GetProperties().OrderBy(static property => property.MetadataToken))
        {
            var name = property.GetCustomAttribute<ColumnAttribute>()?.Name ?? property.Name;
            if (property.CanWrite)
            {
                yield return new RowColumn(group.Length == 0 ? name : AddGroupName(name, group), property, getOwner);
            }
            else if (property.IsDefined(typeof(ColumnAttribute)))
            {
                foreach (var column in FindGroups(sample, property, name, getOwner))
                    yield return column;
            }
        }
    }

    private static IEnumerable<RowColumn> FindGroups(object sample, PropertyInfo property, string name,
        Func<object, object> getOwner)
    {
        var value = property.GetValue(sample)!;
        if (value is not IList groups)
            return FindColumns(value, name, row => property.GetValue(getOwner(row))!);

        return Enumerable.Range(0, groups.Count)
            .SelectMany(index => FindColumns(groups[index]!, $"{index + 1}", row => GetList(row)[index]!));

        IList GetList(object row) => (IList)property.GetValue(getOwner(row))!;
    }

    private static string AddGroupName(string name, string group) =>
        name.Contains('#') ? name.Replace("#", group) : name + group;
}
