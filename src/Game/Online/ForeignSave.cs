using System.Text;
using Game.Saves;
using Newtonsoft.Json;

namespace Game.Online;

/// <summary>Saved games that come from elsewhere. They are looked at before they may replace the player's own.</summary>
public static class ForeignSave
{
    /// <summary>A hundred times what a long game takes.</summary>
    private const int MostBytes = 4 << 20;

    /// <exception cref="FormatException">It is no saved game, or not a sound one.</exception>
    public static GameDataVo Unpack(string? packed, JsonSerializerSettings settings)
    {
        if (packed is not { Length: > 0 and < MostBytes })
            throw new FormatException("the saved game is missing or too large");
        try
        {
            return Read(Encoding.UTF8.GetString(DataCompressor.UnZipByte2Byte(Convert.FromBase64String(packed), MostBytes)), settings);
        }
        catch (InvalidDataException exception)
        {
            throw new FormatException("the saved game can't be unpacked", exception);
        }
    }

    /// <inheritdoc cref="Unpack"/>
    public static GameDataVo Read(string? json, JsonSerializerSettings settings)
    {
        try
        {
            if (json is { Length: > 0 and < MostBytes }
                && JsonConvert.DeserializeObject<GameDataVo>(json, settings) is { LevelVo: not null } record && IsSound(record))
                return record;
        }
        catch (JsonException exception)
        {
            throw new FormatException("the saved game can't be read", exception);
        }

        throw new FormatException("this is no sound saved game");
    }

    private static bool IsSound(GameDataVo record)
    {
        record.CheckNullData();
        return record is { MissionIndex: >= 0, PlayerLevel: >= 0, LastLevelIndex: >= 0, BallistaLevel: >= 0 }
            && record.Currencies.Values.All(static amount => amount >= 0);
    }
}
