namespace Game.Saves;

/// <param name="IsDefaultData">The player begins anew: nothing was loaded.</param>
public readonly record struct LoadedData(GameDataVo GameDataVo, bool IsDefaultData);
