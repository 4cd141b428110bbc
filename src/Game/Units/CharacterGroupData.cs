using Game.Tables;

namespace Game.Units;

/// <summary>A group of units that a skill of the hero's equipment applies to.</summary>
public sealed class CharacterGroupData : Definition
{
    public string Id => Name;
}
