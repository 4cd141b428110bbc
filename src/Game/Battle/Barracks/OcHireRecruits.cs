using Game.Entities;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>Recruits can be hired here for the next battle.</summary>
public class OcHireRecruits : ObjectComponent
{
    public TriggerZone? ActivateTriggerZone { get; init; }

    /// <summary>Holds the formations in which the recruits go to battle.</summary>
    public SceneObject? SquadFormationsBattleRoot { get; init; }

    public List<CharacterView> CharacterViews { get; } = [];

    /// <summary>Recruits are hired for the next battle.</summary>
    public bool IsHire { get; set; }

    public override void Init()
    {
        Entity.AddHireRecruits(this);
        if (SquadFormationsBattleRoot is not null)
            SquadFormationsBattleRoot.Active = false;
    }
}
