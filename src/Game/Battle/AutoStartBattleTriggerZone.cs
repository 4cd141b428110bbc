using Game.App;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>Camp on an island. When the hero leaves it, the battle starts for all units that don't belong to a squad.</summary>
public sealed class AutoStartBattleTriggerZone : InjectedSceneComponent
{
    private ICharactersController _charactersController = null!;
    private IUiLevelNumberViewPresenter _levelNumberViewPresenter = null!;

    public required TriggerZone TriggerZone { get; init; }

    public void Construct(ICharactersController charactersController,
        IUiLevelNumberViewPresenter levelNumberViewPresenter)
    {
        _charactersController = charactersController;
        _levelNumberViewPresenter = levelNumberViewPresenter;
        TriggerZone.OnActivate.Where(_ => !_charactersController.HasBattleBegun)
            .Subscribe(_ => _levelNumberViewPresenter.ShowMessage("ui_castaways_ready", () => !TriggerZone.IsActive))
            .EndWith(TriggerZone);

        // The visitor is null if the hero disappeared inside the zone, as when he sails home. That doesn't start the battle.
        TriggerZone.OnDeactivate.Where(static visitor => visitor is not null).Subscribe(_ => StartBattle()).EndWith(TriggerZone);
    }

    public void StartBattle()
    {
        TriggerZone.Show(false);
        _charactersController.ActivatePlayersBattleNonSquadFormation();
        _levelNumberViewPresenter.ShowMessage("ui_castaways_storm");
    }
}
