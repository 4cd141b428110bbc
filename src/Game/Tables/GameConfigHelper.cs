namespace Game.Tables;

/// <summary>Static access to the game data, for code without dependency injection.</summary>
public static class GameConfigHelper
{
    public static GameData GameData => GameLoop.Current.Module<Assets>().Get<GameData>(GameData.AssetPath);
}
