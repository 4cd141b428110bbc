namespace Dao;

/// <summary>Keeps one value.</summary>
public interface IDao<T> where T : class
{
    bool Exists();

    /// <summary>May complete later.</summary>
    void Save(T value);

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

public interface IAsyncDao<T> : IDao<T> where T : class
{
    /// <summary>Raised once for each handler, when a save started by <see cref="IDao{T}.Save"/> has ended.</summary>
    event Action? SaveCompleted;

    /// <summary>A save has failed in this run.</summary>
    bool HasFireSaveImmediateException { get; }

    /// <summary>Why the last save has failed; null if all is well.</summary>
    string? SaveFault { get; }

    /// <summary>What the last load has missed.</summary>
    LoadLoss LoadLoss { get; }

    bool IsSaveInProgress { get; }

    /// <summary>Stores the value before it returns; false if that was refused or failed.</summary>
    bool SaveImmediate(T value);

    /// <summary>Waits for a save started by <see cref="IDao{T}.Save"/>, and raises <see cref="SaveCompleted"/>.</summary>
    void Finish();

    /// <summary>Stops a save started by <see cref="IDao{T}.Save"/>.</summary>
    void Break();
}
