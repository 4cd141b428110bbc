using Game.Entities;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>When the hero leaves it, everybody who belongs to no squad goes into battle without waiting for the others.</summary>
public sealed class AutoStartBattleTriggerZone : InjectedSceneComponent
{
    private ICharactersController _charactersController = null!;
    private IUiLevelNumberViewPresenter _heading = null!;

    public required TriggerZone TriggerZone { get; init; }

    public void Construct(ICharactersController charactersController, IUiLevelNumberViewPresenter heading)
    {
        (_charactersController, _heading) = (charactersController, heading);
        TriggerZone.OnActivate.Where(_ => !_charactersController.HasBattleBegun)
            .Subscribe(_ => _heading.Tell("ui_castaways_ready", () => !TriggerZone.IsActive)).EndWith(TriggerZone);
        // Who sails home vanishes from it, and has not gone into battle.
        TriggerZone.OnDeactivate.Where(static visitor => visitor is not null).Subscribe(_ => StartBattle()).EndWith(TriggerZone);
    }

    public void StartBattle()
    {
        TriggerZone.Show(false);
        _charactersController.ActivatePlayersBattleNonSquadFormation();
        _heading.Tell("ui_castaways_storm");
    }
}
