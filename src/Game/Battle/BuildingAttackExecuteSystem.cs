using Game.Buildings;
using Game.Units;

namespace Game.Battle;

/// <summary>Lets towers shoot at the nearest unit in range, even if no battle has begun.</summary>
public sealed class BuildingAttackExecuteSystem(IBuildingsProvider buildingsProvider,
    ICharactersController charactersController, Clock clock) : IUpdateSystem
{
    public void Update()
    {
        if (charactersController.IsBattleDecided)
            return;

        using var _ = buildingsProvider.GetAttackBuildings(out var towers);
        foreach (var entity in towers)
        {
            var building = entity.Building;
            var attack = entity.BuildingAttack;
            attack.AttackTimer -= clock.Delta;
            if (attack.AttackTimer > 0)
                continue;

            CharactersHelper.GetNearestTargets(building, attack.Data.AttackDistance,
                charactersController.GetTargets(building.IsEnemy), out var target);
            if (target is null)
                continue;

            attack.Data.AttackSetting?.Attack(building, target, attack.Data.Damage, onHit: null, weaponView: null);

            // Without the time since the timer ran out in this frame, the interval would be longer at low frame rates.
            attack.AttackTimer = attack.Data.AttackSpeed + MathF.Max(attack.AttackTimer, -clock.Delta);
        }
    }
}
