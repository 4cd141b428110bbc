namespace Dao;

/// <summary>Keeps one value.</summary>
public interface IDao<T> where T : class
{
    /// <summary>A save has failed in this run.</summary>
    bool HasFireSaveImmediateException { get; }

    /// <summary>Why the last save has failed; null if all is well.</summary>
    string? SaveFault { get; }

    /// <summary>What the last load has missed.</summary>
    LoadLoss LoadLoss { get; }

    /// <summary>Stores the value before it returns; false if that failed.</summary>
    bool SaveImmediate(T value);

    T? Load();

    void Remove();
}

/// <summary>How much of a saved value can't be read any more.</summary>
public enum LoadLoss
{
    None,
    Parts,
    All,
}
