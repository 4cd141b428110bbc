namespace Game.Tables;

/// <summary>Base class of balance tables: lists of rows, and data that is calculated from them.</summary>
public abstract class DataContainerBase
{
    private GameData? _gameData;

    /// <summary>Gives access to the definitions that the rows refer to.</summary>
    public GameData GameData
    {
        get => _gameData ?? throw new InvalidOperationException($"[{GetType().Name}] isn't part of the game data yet");
        set => _gameData = value;
    }

    /// <summary>Updates the data that is calculated from the rows. Called whenever they were replaced.</summary>
    public virtual void ApplyData()
    {
    }
}
