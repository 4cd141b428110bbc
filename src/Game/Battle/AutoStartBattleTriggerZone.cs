using Engine.Scenes;
using Game.Entities;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>
/// When the hero leaves it, everybody who belongs to no squad lines up for the battle, or goes into it if it has begun.
/// </summary>
public sealed class AutoStartBattleTriggerZone : InjectedSceneComponent
{
    private ICharactersController _charactersController = null!;

    public required TriggerZone TriggerZone { get; init; }

    public void Construct(ICharactersController charactersController)
    {
        _charactersController = charactersController;
        TriggerZone.OnDeactivate.Subscribe(_ => StartBattle()).EndWith(TriggerZone);
    }

    public void StartBattle()
    {
        if (_charactersController.HasBattleBegun)
            _charactersController.ActivatePlayersBattleNonSquadFormation();
        else
            _charactersController.LineUp();
    }
}
