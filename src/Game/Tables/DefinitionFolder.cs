namespace Game.Tables;

/// <summary>
/// The definitions in an asset folder. They are read at the first access, and again at the next one if there were none.
/// </summary>
public abstract class DefinitionFolder;

/// <inheritdoc/>
public sealed class DefinitionFolder<T>(Assets assets, string folder) : DefinitionFolder where T : Definition
{
    private Dictionary<string, T> _byId = [];
    private IReadOnlyList<T> _all = [];

    public IReadOnlyList<T> All
    {
        get
        {
            ReadFolder();
            return _all;
        }
    }

    public IReadOnlyDictionary<string, T> ById
    {
        get
        {
            ReadFolder();
            return _byId;
        }
    }

    public T? Find(string? id) => string.IsNullOrEmpty(id) ? null : ById.GetValueOrDefault(id);

    private void ReadFolder()
    {
        if (_all.Count > 0)
            return;

        _all = assets.GetAll<T>(folder);
        _byId = _all.ToDictionary(static definition => definition.Name);
    }
}
