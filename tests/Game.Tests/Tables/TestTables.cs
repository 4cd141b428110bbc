using Game.Tables;

namespace Game.Tests.Tables;

internal static class TestTables
{
    /// <param name="table">An empty one for a test that fills it later, or whose subject only looks into it.</param>
    public static Assets With<T>(this Assets assets, T? table = null) where T : DataContainerBase, new()
    {
        assets.Add(GameData.PATH_CONFIGS_DATA + typeof(T).Name, table ?? new T());
        return assets;
    }
}
