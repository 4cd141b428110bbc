namespace Game.Online;

/// <summary>
/// Analytics events with fixed names and parameters. Enumerations have lower-case members if these are sent by name.
/// </summary>
public static partial class AnalyticEvents
{
    public static void MapClickButton(int islandIndex, string islandName, string buttonName) =>
        Send("map_buttons_pressed", ("island_index", islandIndex), ("island_name", islandName),
            ("button_name", buttonName));

    public static void MapClickAttack(int islandIndex, string islandName) =>
        MapClickButton(islandIndex, islandName, "attack");

    public static void MapClickHome(int islandIndex, string islandName) =>
        MapClickButton(islandIndex, islandName, "home");

    private static void Send(string name, params ReadOnlySpan<(string Key, object Value)> data) =>
        Analytics.Event(name, Analytics.Parameters(data));
}
