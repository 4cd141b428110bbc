using Game.Battle;

namespace Content.Units;

/// <summary>They shoot at whoever comes near to their gate, until they leap off it.</summary>
internal sealed class GateArchers(IReadOnlyList<WallGuard> men, OcBuildingAttack bows) : SceneComponent
{
    protected override void OnUpdate()
    {
        if (!men.All(static man => man.HasFallen))
            return;
        bows.AttackDistance = 0;
        Enabled = false;
    }
}
