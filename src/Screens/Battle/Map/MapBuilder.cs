using Game.Tables;
using Game.World;

namespace Game.UiViews;

/// <summary>
/// Builds the islands of the map from the rows of <see cref="MapData"/>, which name assets in
/// <see cref="PathMapComponents"/>.
/// </summary>
public sealed class MapBuilder(GameData gameData, Assets assets)
{
    public const string PathMapComponents = "Game/MapComponents/";

    /// <summary>Suffix of the texture that shows a castle after it was captured.</summary>
    public const string CapturedSuffix = "Freed";

    private IslandsData Islands => gameData.GetDataBase<IslandsData>();

    /// <returns>The castles in the order in which they are attacked, one for each island.</returns>
    public List<UiMapCastleView> Build(UiMap2DView map)
    {
        var castles = new List<UiMapCastleView>();
        foreach (var row in gameData.GetDataBase<MapData>().TableData)
        {
            if (Find<Template<UiMapBackground>>(row.Background)?.Build(map.RootBackgrounds) is not { } section)
                continue;

            Find<Template>(row.Connector)?.Build(section.RootConnector);
            for (var i = 0; i < section.Spots.Count; i++)
            {
                // Paths to places without a castle are hidden.
                if (castles.Count < Islands.TableData.Count)
                {
                    var groundName = MapData.GetCastleBgVisualFromIndex(i, row);
                    castles.Add(CreateCastle(map, section.Spots[i], groundName, islandIndex: castles.Count));
                }
                else if (i > 0)
                {
                    section.Paths[i - 1].Active = false;
                }
            }
        }

        return castles;
    }

    private UiMapCastleView CreateCastle(UiMap2DView map, SceneObject spot, string groundName, int islandIndex)
    {
        var castle = map.CastleTemplate.Build(spot);
        castle.BgVisual.Picture = Find<Picture>(groundName);
        var iconName = Islands.GetCastleIcon(islandIndex);
        castle.CastleVisual.Occupied = Find<Picture>(iconName);
        castle.CastleVisual.Captured = Find<Picture>(iconName + CapturedSuffix);
        castle.IsHard = Islands.GetCastleIsHard(islandIndex);
        return castle;
    }

    private T? Find<T>(string name) where T : class
    {
        if (name.Length == 0)
            return null;

        var asset = assets.Find<T>(PathMapComponents + name);
        if (asset is null)
            Log.Error($"the map has no {typeof(T).Name} '{name}'");
        return asset;
    }
}
