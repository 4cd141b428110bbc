using Engine.Storage;
using Game.Settings;

namespace Game.Tests.Settings;

internal static class EmptyTables
{
    /// <summary>For a test that fills the table later, or whose subject only looks into it.</summary>
    public static Assets With<T>(this Assets assets) where T : DataContainerBase, new()
    {
        assets.Add(GameData.PATH_CONFIGS_DATA + typeof(T).Name, new T());
        return assets;
    }
}
