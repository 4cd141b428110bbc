using Game.Tables;

namespace Game.Tests.Tables;

internal static class TestTables
{
    /// <param name="table">Null for an empty table, which a test fills later or doesn't need to fill.</param>
    public static Assets With<T>(this Assets assets, T? table = null) where T : DataContainerBase, new()
    {
        assets.Add(GameData.PATH_CONFIGS_DATA + typeof(T).Name, table ?? new T());
        return assets;
    }
}
