using Engine.Loop;

namespace Engine.Storage;

/// <summary>
/// The content of the game by path: templates, definitions, tables, icons and sounds. An asset is created when it is
/// first requested, and all callers get the same instance. Lists have the order in which the assets were added.
/// <code>
/// assets.Add("Currencies/Coin", () => new CurrencyData { ... });
/// assets.GetAll&lt;CurrencyData&gt;("Currencies")
/// </code>
/// </summary>
public sealed class Assets : LoopModule
{
    private readonly List<Asset> _all = [];
    private readonly Dictionary<string, List<Asset>> _byPath = new(StringComparer.Ordinal);

    public void Add<T>(string path, Func<T> make) where T : class => Add(new Asset(path, typeof(T), make));

    public void Add<T>(string path, T made) where T : class => Add(new Asset(path, typeof(T), () => made));

    /// <summary>
    /// Returns the asset at this path. If there is none, the exception names the assets that are there.
    /// </summary>
    public T Get<T>(string path) where T : class => Find<T>(path) ?? throw new KeyNotFoundException(
        _byPath.TryGetValue(path, out var others)
            ? $"[Assets] '{path}' is a {string.Join(" and a ", others.Select(static other => other.Type.Name))}, "
            + $"not a {typeof(T).Name}"
            : $"[Assets] there is no {typeof(T).Name} '{path}'");

    public T? Find<T>(string path) where T : class =>
        _byPath.GetValueOrDefault(path)?.Find(static asset => asset.Type.IsAssignableTo(typeof(T)))?.Value as T;

    /// <summary>Returns all assets of a type in a folder and its subfolders.</summary>
    public IReadOnlyList<T> GetAll<T>(string folder = "") where T : class
    {
        var found = new List<T>();
        foreach (var asset in In(folder))
        {
            if (asset.Type.IsAssignableTo(typeof(T)))
                found.Add((T)asset.Value);
        }

        return found;
    }

    /// <summary>Returns the paths of all assets of a type, without creating them.</summary>
    public IEnumerable<string> Paths<T>(string folder = "") where T : class =>
        In(folder).Where(static asset => asset.Type.IsAssignableTo(typeof(T))).Select(static asset => asset.Path);

    private IEnumerable<Asset> In(string folder) => folder.Length == 0
        ? _all
        : _all.Where(asset => asset.Path.Length > folder.Length && asset.Path[folder.Length] == '/'
            && asset.Path.StartsWith(folder, StringComparison.Ordinal));

    private void Add(Asset asset)
    {
        if (!_byPath.TryGetValue(asset.Path, out var here))
            _byPath.Add(asset.Path, here = []);
        if (here.Exists(other => other.Type == asset.Type))
            throw new ArgumentException($"[Assets] there is already a {asset.Type.Name} '{asset.Path}'");

        here.Add(asset);
        _all.Add(asset);
    }

    private sealed class Asset(string path, Type type, Func<object> make)
    {
        private readonly Lazy<object> _value = new(make);

        public string Path => path;

        public Type Type => type;

        public object Value
        {
            get
            {
                try
                {
                    return _value.Value;
                }
                catch (Exception exception)
                {
                    throw new InvalidOperationException($"[Assets] '{path}' can't be created: {exception.Message}",
                        exception);
                }
            }
        }
    }
}
