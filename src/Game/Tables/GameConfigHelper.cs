namespace Game.Tables;

/// <summary>The game data, for what has no container to get it from.</summary>
public static class GameConfigHelper
{
    public static GameData GameData => GameLoop.Current.Module<Assets>().Get<GameData>(GameData.AssetPath);
}
