using Game.Entities;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>Marks a camp where recruits can be hired for the battle.</summary>
public class OcHireRecruits : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    /// <summary>Starting position of the recruits' formation in the battle.</summary>
    public SceneObject? SquadFormationsBattleRoot { get; init; }

    public List<CharacterView> CharacterViews { get; } = [];

    /// <summary>Whether the recruits have been hired.</summary>
    public bool IsHire { get; set; }

    public override void Init()
    {
        Entity.AddHireRecruits(this);
        SquadFormationsBattleRoot?.Active = false;
    }
}
