/*
 * Passes each row of unit stats to the character it names. ApplyData finds that character through
 * GameData, so the characters have to be available there before it runs.
 */
using Game.Tables;

namespace Game.Units;

/// <summary>The table with the stats of all kinds of units.</summary>
public sealed class CharactersData : DataContainerBase
{
    public List<CharacterScheme> TableData { get; } = [];

    public override void ApplyData()
    {
        // Rows with an empty ID, which is also the default, are skipped silently. An unknown ID is
        // logged instead, and the loop goes on, so one bad row doesn't stop the rest.
        foreach (var row in TableData.Where(static row => row.CharacterID.Length > 0))
        {
            if (GameData.GetCharacterDataById(row.CharacterID) is { } character)
                character.SetData(row, GameData);
            else
                Log.Error($"ApplyData error not found characterData for id = {row.CharacterID}");
        }
    }
}

public sealed record CharacterScheme
{
    [Unique]
    [Refers(ReferenceKind.Character)]
    public string CharacterID { get; init; } = "";

    [Refers(ReferenceKind.Currency)]
    public string RewOnDeathCur { get; init; } = "";

    public int RewOnDeathValue { get; init; }

    public int SquadPower { get; init; }

    public float AttackDamage { get; init; }

    public float DamageObjects { get; init; }

    /// <summary>Seconds between two attacks.</summary>
    public float AttackSpeed { get; init; }

    public float AttackDistance { get; init; }

    public float MaxHealth { get; init; }

    public float MoveSpeed { get; init; }
}
