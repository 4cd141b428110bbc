namespace Game.Tables;

/// <summary>A balance table: lists of rows, and what is worked out from them.</summary>
public abstract class DataContainerBase
{
    private GameData? _gameData;

    /// <summary>Through it the rows find the definitions that they name.</summary>
    public GameData GameData
    {
        get => _gameData ?? throw new InvalidOperationException($"[{GetType().Name}] belongs to no game data yet");
        set => _gameData = value;
    }

    /// <summary>Works out everything that depends on the rows. Runs whenever they were replaced.</summary>
    public virtual void ApplyData()
    {
    }
}
