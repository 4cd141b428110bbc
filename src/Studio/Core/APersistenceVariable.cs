/*
 * Keeps a single value in the preferences under a key, with a copy in memory. The base class
 * decides when to use the copy and when the store, and the subclasses translate their type into
 * calls of the store.
 */
namespace Core;

/// <summary>A value in the preferences. It is read once and written with every change.</summary>
public abstract class APersistenceVariable<T>(string key, T defaultValue)
{
    private T _value = default!;
    /// <summary>
    /// A flag of its own is needed, because default values such as 0 and false can also be real
    /// ones.
    /// </summary>
    private bool _hasValue;

    public T Value
    {
        // After the first read or write, a change made directly in the store is no longer seen
        // here.
        get
        {
            if (!_hasValue)
            {
                _value = Get(key, defaultValue);
                _hasValue = true;
            }

            return _value;
        }
        set
        {
            _value = value;
            _hasValue = true;
            Set(key, value);
        }
    }

    /// <summary>
    /// Looked up with each use, so a variable can be created before the game loop is there.
    /// </summary>
    protected static Preferences Store => GameLoop.Current.Module<Preferences>();

    protected abstract T Get(string key, T defaultValue);

    protected abstract void Set(string key, T value);
}

public sealed class BoolPrefs(string key, bool defaultValue) : APersistenceVariable<bool>(key, defaultValue)
{
    /// <summary>
    /// Stored as 1 or 0. Any number other than 1 is read as false.
    /// </summary>
    protected override bool Get(string key, bool defaultValue) => Store.GetInt(key, defaultValue ? 1 : 0) == 1;

    protected override void Set(string key, bool value) => Store.Set(key, value ? 1 : 0);
}

public sealed class IntPrefs(string key, int defaultValue) : APersistenceVariable<int>(key, defaultValue)
{
    protected override int Get(string key, int defaultValue) => Store.GetInt(key, defaultValue);

    protected override void Set(string key, int value) => Store.Set(key, value);
}

public sealed class StringPrefs(string key, string defaultValue) : APersistenceVariable<string>(key, defaultValue)
{
    protected override string Get(string key, string defaultValue) => Store.GetString(key, defaultValue);

    protected override void Set(string key, string value) => Store.Set(key, value);
}
