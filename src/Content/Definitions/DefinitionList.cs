using Game.Tables;

namespace Content.Definitions;

/// <summary>Creates all definitions of one type. The tables change their values, so each game needs its own.</summary>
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

    /// <summary>Returns the next sort index.</summary>
    protected int Next() => ++_order;

    protected Func<Picture?> IconOf(string name) => () => assets.Find<Picture>(Icons.Folder + name);
}
