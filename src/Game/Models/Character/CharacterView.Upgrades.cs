using Game.Dto;

namespace Game.Models.Character;

/// <summary>What the unit has learned.</summary>
public partial class CharacterView
{
    /// <summary>One record for each line along which it improves. Those of the hero are in the saved game.</summary>
    public List<UpgradeSequenceDto> UpgradeSequenceDtoList { get; set; } = [];
}
