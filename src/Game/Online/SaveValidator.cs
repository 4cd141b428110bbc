using System.Text;
using Game.Saves;
using Newtonsoft.Json;

namespace Game.Online;

/// <summary>Reads and validates saved games from other sources before they may replace the player's own.</summary>
public static class SaveValidator
{
    /// <summary>About a hundred times the size of a long game.</summary>
    private const int MaxBytes = 4 << 20;

    /// <summary>Reads a saved game that is compressed and encoded as text.</summary>
    /// <exception cref="FormatException">The text isn't a valid saved game.</exception>
    public static GameDataVo Unpack(string? text, JsonSerializerSettings settings)
    {
        if (text is not { Length: > 0 and < MaxBytes })
            throw new FormatException("the saved game is missing or too large");

        try
        {
            var bytes = DataCompressor.UnZipByte2Byte(Convert.FromBase64String(text), MaxBytes);
            return Read(Encoding.UTF8.GetString(bytes), settings);
        }
        catch (InvalidDataException exception)
        {
            throw new FormatException("the saved game can't be decompressed", exception);
        }
    }

    /// <summary>Reads a saved game.</summary>
    /// <exception cref="FormatException">The text isn't a valid saved game.</exception>
    public static GameDataVo Read(string? json, JsonSerializerSettings settings)
    {
        try
        {
            if (json is { Length: > 0 and < MaxBytes }
                && JsonConvert.DeserializeObject<GameDataVo>(json, settings) is { LevelVo: not null } record)
            {
                record.CheckNullData();
                if (HasValidNumbers(record))
                    return record;
            }
        }
        catch (JsonException exception)
        {
            throw new FormatException("the saved game can't be read", exception);
        }

        throw new FormatException("the saved game is empty, too large, or has invalid values");
    }

    private static bool HasValidNumbers(GameDataVo record) =>
        record is { MissionIndex: >= 0, PlayerLevel: >= 0, LastLevelIndex: >= 0, BallistaLevel: >= 0 }
        && record.Currencies.Values.All(static amount => amount >= 0);
}
