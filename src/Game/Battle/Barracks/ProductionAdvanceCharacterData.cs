using Game.Units;

namespace Game.Battle;

/// <summary>The squad of a barracks at one level.</summary>
public sealed class ProductionAdvanceCharacterData
{
    /// <summary>Radius of a marching squad, for navigation.</summary>
    public const float SquadRadius = 1.5f;

    public required Template<CharacterView> Character { get; init; }

    public required SquadFormation SquadFormation { get; init; }

    public int MaxUnits { get; init; }

    public int StarsCount { get; init; } = 1;
}
