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
    private readonly List<Asset> _assets = [];
    private readonly Dictionary<string, List<Asset>> _byPath = new(StringComparer.Ordinal);

    public void Add<T>(string path, Func<T> make) where T : class => Add(new Asset(path, typeof(T), make));

    public void Add<T>(string path, T value) where T : class => Add(new Asset(path, typeof(T), () => value));

    /// <summary>
    /// Returns the asset at this path. If there is none, the exception names the assets that are there.
    /// </summary>
    public T Get<T>(string path) where T : class => Find<T>(path) ?? throw CreateMissingError(path, typeof(T));

    public T? Find<T>(string path) where T : class =>
        _byPath.GetValueOrDefault(path)?.Find(static asset => asset.Type.IsAssignableTo(typeof(T)))?.Value as T;

    /// <summary>Returns all assets of a type in a folder and its subfolders.</summary>
    public IReadOnlyList<T> GetAll<T>(string folder = "") where T : class
    {
        var values = new List<T>();
        foreach (var asset in AssetsIn(folder))
        {
            if (asset.Type.IsAssignableTo(typeof(T)))
                values.Add((T)asset.Value);
        }

        return values;
    }

    /// <summary>Returns the paths of all assets of a type, without creating them.</summary>
    public IEnumerable<string> Paths<T>(string folder = "") where T : class =>
        AssetsIn(folder).Where(static asset => asset.Type.IsAssignableTo(typeof(T))).Select(static asset => asset.Path);

    private KeyNotFoundException CreateMissingError(string path, Type type)
    {
        if (!_byPath.TryGetValue(path, out var assetsAtPath))
            return new KeyNotFoundException($"[Assets] there is no {type.Name} '{path}'");

        var otherTypes = string.Join(" and a ", assetsAtPath.Select(static asset => asset.Type.Name));
        return new KeyNotFoundException($"[Assets] '{path}' is a {otherTypes}, not a {type.Name}");
    }

    private IEnumerable<Asset> AssetsIn(string folder)
    {
        if (folder.Length == 0)
            return _assets;

        return _assets.Where(asset => asset.Path.Length > folder.Length
            && asset.Path[folder.Length] == '/'
            && asset.Path.StartsWith(folder, StringComparison.Ordinal));
    }

    private void Add(Asset asset)
    {
        if (!_byPath.TryGetValue(asset.Path, out var assetsAtPath))
        {
            assetsAtPath = [];
            _byPath.Add(asset.Path, assetsAtPath);
        }

        if (assetsAtPath.Exists(other => other.Type == asset.Type))
            throw new ArgumentException($"[Assets] there is already a {asset.Type.Name} '{asset.Path}'");

        assetsAtPath.Add(asset);
        _assets.Add(asset);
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
