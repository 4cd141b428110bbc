using Game.Tables;

namespace Game.Units;

/// <summary>Units that share the skills of the hero's equipment.</summary>
public sealed class CharacterGroupData : Definition
{
    public string Id => Name;
}
