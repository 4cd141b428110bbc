using Game.Units;

namespace Game.Battle;

/// <summary>The squad that a barracks of one level trains.</summary>
public sealed class ProductionAdvanceCharacterData
{
    public required Template<CharacterView> Character { get; init; }

    public required SquadFormation SquadFormation { get; init; }

    public int MaxUnits { get; init; }

    /// <summary>How much room each has in battle.</summary>
    public const float SquadRadius = 1.5f;

    public int StarsCount { get; init; } = 1;
}
