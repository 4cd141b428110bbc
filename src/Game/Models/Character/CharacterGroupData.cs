using Game.Settings;

namespace Game.Models.Character;

/// <summary>Units that share the skills of the hero's equipment.</summary>
public sealed class CharacterGroupData : Definition
{
    public string Id => Name;
}
