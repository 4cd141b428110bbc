/*
 * Empties the hero's stack when the zone is activated, and again whenever something is stacked
 * while it is active. Construct must run first, as it sets the controller and makes both
 * subscriptions.
 */
using Game.App;
using Game.Units;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>A zone in which everything that the hero carries is added to the player's balance.</summary>
public sealed class CurrenciesDropTriggerZone : InjectedSceneComponent
{
    private ICharactersController _charactersController = null!;

    public required TriggerZone TriggerZone { get; init; }

    public void Construct(ICharactersController charactersController)
    {
        _charactersController = charactersController;
        TriggerZone.OnActivate.Subscribe(_ => TryDrop()).EndWith(TriggerZone);
        charactersController.OnStack.Subscribe(_ =>
        {
            if (TriggerZone.IsActive && Object.IsActiveInHierarchy)
                TryDrop();
        }).EndWith(this);
    }

    public void TryDrop()
    {
        // Does nothing without a hero or with an empty stack.
        if (_charactersController.PlayerMain is { Stack.Count: > 0 } hero)
            hero.DropLoot();
    }
}
