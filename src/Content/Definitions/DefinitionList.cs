using Game.Tables;

namespace Content.Definitions;

/// <summary>Creates all definitions of one type. The tables change their values, so each game needs its own.</summary>
internal abstract class DefinitionList<T>(Assets assets, string folder) where T : Definition
{
    private int _lastSortIndex;

    protected Assets Assets => assets;

    public void AddToAssets()
    {
        foreach (var definition in Make())
            assets.Add($"{folder}/{definition.Name}", definition);
    }

    protected abstract IEnumerable<T> Make();

    /// <summary>Returns a sort index that is higher than all before.</summary>
    protected int TakeSortIndex() => ++_lastSortIndex;

    protected Func<Picture?> IconOf(string name) => () => assets.Find<Picture>(Icons.Folder + name);
}
