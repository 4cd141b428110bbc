/*
 * Tests an entity against three sets of component indices, which the constructor sorts, frees of
 * duplicates and hashes once. The factory methods fill one set, while AnyOf and NoneOf return a
 * new matcher with a larger set, so an instance doesn't change after construction and can serve as
 * a dictionary key. Combining matchers takes the single index out of each. Names are carried along
 * only for ToString and play no part in matching or equality.
 */
namespace Engine.Entities;

/// <summary>
/// Describes entities by their components: they have all of some, at least one of others and none of
/// a third kind. Matchers with the same conditions are equal.
/// </summary>
public sealed class Matcher<TEntity> : IEquatable<Matcher<TEntity>> where TEntity : Entity
{
    private readonly int[] _allOf;
    private readonly int[] _anyOf;
    private readonly int[] _noneOf;
    private readonly IReadOnlyList<string>? _names;
    private readonly int _hash;

    private Matcher(
        IEnumerable<int> allOf, IEnumerable<int> anyOf, IEnumerable<int> noneOf, IReadOnlyList<string>? names)
    {
        _allOf = Sort(allOf);
        _anyOf = Sort(anyOf);
        _noneOf = Sort(noneOf);
        _names = names;

        var hash = new HashCode();
        foreach (var set in (int[][])[_allOf, _anyOf, _noneOf])
        {
            // The lengths mark where each set ends. All of 1 and 2 feeds 2, 1, 2, 0, 0, but all of
            // 1 with any of 2 feeds 1, 1, 1, 2, 0; without lengths both would feed 1, 2.
            hash.Add(set.Length);
            foreach (var index in set)
                hash.Add(index);
        }

        _hash = hash.ToHashCode();

        // Equals compares position by position, so order and duplicates must go: 3, 1, 3 becomes
        // 1, 3.
        static int[] Sort(IEnumerable<int> indices) => [.. indices.Distinct().Order()];
    }

    /// <summary>All components that affect the result.</summary>
    internal IEnumerable<int> Indices => WantedIndices.Concat(_noneOf).Distinct();

    internal IEnumerable<int> WantedIndices => _allOf.Concat(_anyOf).Distinct();

    public static Matcher<TEntity> Of(int index, IReadOnlyList<string> names) =>
        new(allOf: [index], anyOf: [], noneOf: [], names);

    public static Matcher<TEntity> All(params int[] indices) => new(allOf: indices, anyOf: [], noneOf: [], names: null);

    public static Matcher<TEntity> All(params Matcher<TEntity>[] matchers) =>
        new(allOf: GetSingleIndices(matchers), anyOf: [], noneOf: [], GetNames(matchers));

    public static Matcher<TEntity> Any(params int[] indices) => new(allOf: [], anyOf: indices, noneOf: [], names: null);

    public static Matcher<TEntity> Any(params Matcher<TEntity>[] matchers) =>
        new(allOf: [], anyOf: GetSingleIndices(matchers), noneOf: [], GetNames(matchers));

    /// <summary>The same matcher, which also requires at least one of these.</summary>
    public Matcher<TEntity> AnyOf(params Matcher<TEntity>[] matchers) =>
        new(_allOf, _anyOf.Concat(GetSingleIndices(matchers)), _noneOf, _names ?? GetNames(matchers));

    /// <summary>The same matcher, which excludes entities that have one of these.</summary>
    public Matcher<TEntity> NoneOf(params Matcher<TEntity>[] matchers) =>
        new(_allOf, _anyOf, _noneOf.Concat(GetSingleIndices(matchers)), _names ?? GetNames(matchers));

    public bool Matches(TEntity entity)
    {
        foreach (var index in _allOf)
        {
            if (!entity.HasComponent(index))
                return false;
        }

        foreach (var index in _noneOf)
        {
            if (entity.HasComponent(index))
                return false;
        }

        foreach (var index in _anyOf)
        {
            if (entity.HasComponent(index))
                return true;
        }

        // Reached if no index of the any-of set was found, which is a failure only if that set has
        // entries.
        return _anyOf.Length == 0;
    }

    public bool Equals(Matcher<TEntity>? other)
    {
        if (ReferenceEquals(this, other))
            return true;
        // Equal sets give equal hashes, so different hashes settle it. Equal hashes can still
        // collide, hence the comparison below.
        if (other is null || _hash != other._hash)
            return false;

        return _allOf.AsSpan().SequenceEqual(other._allOf)
            && _anyOf.AsSpan().SequenceEqual(other._anyOf)
            && _noneOf.AsSpan().SequenceEqual(other._noneOf);
    }

    public override bool Equals(object? obj) => Equals(obj as Matcher<TEntity>);

    public override int GetHashCode() => _hash;

    public override string ToString()
    {
        string[] conditions = [Describe("AllOf", _allOf), Describe("AnyOf", _anyOf), Describe("NoneOf", _noneOf)];
        return string.Join(".", conditions.Where(static condition => condition.Length > 0));

        string Describe(string name, int[] set) => set.Length == 0
            ? ""
            : $"{name}({string.Join(", ", set.Select(index => _names?[index] ?? index.ToString()))})";
    }

    /// <summary>
    /// Takes only the index, not the condition it stood in: a matcher for any of 4, given to All,
    /// makes 4 required. The query is lazy, so the exception comes out when the constructor sorts
    /// the set.
    /// </summary>
    private static IEnumerable<int> GetSingleIndices(Matcher<TEntity>[] matchers) => matchers.Select(static matcher =>
        matcher.Indices.Count() == 1
            ? matcher.Indices.First()
            : throw new EntityException($"{matcher} doesn't have exactly one component!",
                "Only matchers with a single component can be combined."));

    /// <summary>
    /// One list serves all indices, as it is looked up by component index. If no matcher has one,
    /// ToString shows numbers.
    /// </summary>
    private static IReadOnlyList<string>? GetNames(Matcher<TEntity>[] matchers) =>
        matchers.Select(static matcher => matcher._names).FirstOrDefault(static names => names is not null);
}
