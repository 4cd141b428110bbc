namespace Game.Saves;

/// <param name="IsDefaultData">Whether this is a new game.</param>
public readonly record struct LoadedData(GameDataVo GameDataVo, bool IsDefaultData);
