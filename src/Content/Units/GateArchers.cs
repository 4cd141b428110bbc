using Game.Units;

namespace Content.Units;

/// <summary>Archers on a gate. When all of them have fallen, the gate stops shooting.</summary>
internal sealed class GateArchers(IReadOnlyList<WallGuard> archers, OcBuildingAttack attack) : SceneComponent
{
    protected override void OnUpdate()
    {
        if (!archers.All(static archer => archer.HasFallen))
            return;

        attack.AttackDistance = 0;
        Enabled = false;
    }
}
