namespace Dao;

/// <summary>Stores a single value.</summary>
public interface IDao<T> where T : class
{
    bool Exists();

    /// <summary>Saves the value. This may continue in the background.</summary>
    void Save(T value);

    T? Load();

    void Remove();
}

/// <summary>How much of a saved value couldn't be read.</summary>
public enum LoadLoss
{
    None,
    Parts,
    All,
}

public interface IAsyncDao<T> : IDao<T> where T : class
{
    /// <summary>
    /// Raised when a save that was started by <see cref="IDao{T}.Save"/> has ended. Each handler is only called once.
    /// </summary>
    event Action? SaveCompleted;

    /// <summary>Whether a file couldn't be written since the program was started.</summary>
    bool HasFireSaveImmediateException { get; }

    /// <summary>Message of the error that made the last save fail, or null if it succeeded.</summary>
    string? SaveErrorMessage { get; }

    /// <summary>How much the last call of <see cref="IDao{T}.Load"/> couldn't read.</summary>
    LoadLoss LoadLoss { get; }

    bool IsSaveInProgress { get; }

    /// <summary>Saves the value before it returns. Returns false if it has failed or another save is running.</summary>
    bool SaveImmediate(T value);

    /// <summary>Waits for a save started by <see cref="IDao{T}.Save"/>, and raises <see cref="SaveCompleted"/>.</summary>
    void WaitForSave();

    /// <summary>Cancels a save that was started by <see cref="IDao{T}.Save"/>.</summary>
    void Break();
}
