using Game.Units;

namespace Game.Battle;

/// <summary>Lets towers shoot at the nearest unit in range, even if no battle has begun.</summary>
public sealed class BuildingAttackExecuteSystem(GameContext gameContext, ICharactersController charactersController,
    Clock clock) : IUpdateSystem
{
    private readonly Group<GameEntity> _buildings = gameContext.GetGroup(
        GameMatcher.AllOf(GameMatcher.BuildingView, GameMatcher.BuildingAttack).NoneOf(GameMatcher.Destroyed));

    public void Update()
    {
        if (charactersController.IsBattleDecided)
            return;
        foreach (var entity in _buildings)
        {
            var (building, attack) = (entity.BuildingView.BuildingView, entity.BuildingAttack);
            attack.AttackTimer -= clock.Delta;
            if (attack.AttackTimer > 0)
                continue;
            CharactersHelper.GetNearestTargets(building, attack.Data.AttackDistance,
                charactersController.GetTargets(building.IsEnemy), out var target);
            if (target is null)
                continue;
            attack.Data.AttackSetting?.Attack(building, target, attack.Data.Damage, null, null);
            attack.AttackTimer = attack.Data.AttackSpeed;
        }
    }
}
