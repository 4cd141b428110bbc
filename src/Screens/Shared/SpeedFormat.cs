using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

internal static class SpeedFormat
{
    /// <summary>
    /// Formats a speed as a percentage of the hero's normal speed, since units per second mean nothing to the player.
    /// </summary>
    public static string FormatSpeed(this GameData gameData, float speed)
    {
        var percent = 100 * speed / gameData.PlayerMainCharacterViewDefault!.Sample.CharacterData!.SpeedMove;
        return percent.ToString(percent < 100 ? "0.#" : "0", ExtensionsUi.NumberFormat) + "%";
    }
}
