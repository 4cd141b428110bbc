using Game.Tables;

namespace Content.Definitions;

/// <summary>All definitions of a kind. Tables change them, so each run makes its own.</summary>
internal abstract class DefinitionList<T>(Assets assets, string folder) where T : Definition
{
    private int _order;

    protected Assets Assets => assets;

    public void AddToAssets()
    {
        foreach (var definition in Make())
            assets.Add($"{folder}/{definition.Name}", definition);
    }

    protected abstract IEnumerable<T> Make();

    /// <summary>The next place in the order of the list.</summary>
    protected int Next() => ++_order;

    protected Func<Picture?> IconOf(string name) => () => assets.Find<Picture>(Icons.Folder + name);
}
