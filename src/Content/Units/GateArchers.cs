using Game.Battle;
using Game.Entities;
using Game.Units;

namespace Content.Units;

/// <summary>
/// While an army prepares they leave it in peace. Then they shoot at all who crowd before their gate, until they leap off it.
/// </summary>
/// <param name="reach">Units, once the battle has begun.</param>
internal sealed class GateArchers(IReadOnlyList<WallGuard> men, OcBuildingAttack bows, float reach) : InjectedSceneComponent
{
    private ICharactersController? _characters;

    public void Construct(ICharactersController characters) => _characters = characters;

    protected override void OnUpdate()
    {
        if (_characters is { HasBattleBegun: true })
            bows.AttackDistance = men.Any(static man => !man.HasFallen) ? reach : 0;
    }
}
