/*
 * Opens and closes the zones for upgrading soldiers. IsOpen adds a condition to those of the base
 * class: at least one linked barracks must have a next character, so a zone without barracks stays
 * closed. Connect applies this again after each upgrade.
 */
using Game.Buildings;
using Game.World;
using R3;

namespace Game.Battle;

public interface IUnitUpgradeAddedReactiveSystem : IWindowZoneSystem;

/// <summary>
/// Handles the zones in which soldiers can be upgraded. They close after the last upgrade, and at the victory.
/// </summary>
public sealed class UnitUpgradeAddedReactiveSystem(GameContext gameContext, SignalBus signalBus)
    : AWindowZoneSystem(gameContext, GameMatcher.UnitUpgrade), IUnitUpgradeAddedReactiveSystem
{
    protected override TriggerZone? GetZone(GameEntity entity) => entity.UnitUpgrade.Data.ActivateTriggerZone;

    protected override bool IsOpen(GameEntity entity) => base.IsOpen(entity)
        && entity.UnitUpgrade.Data.ProductionCharacters.Any(static barracks => barracks.HasNextCharacter);

    protected override void Connect(GameEntity entity)
    {
        base.Connect(entity);
        if (GetZone(entity) is not { } zone)
            return;

        // Subscribes to each barracks, since an upgrade in one can't close the zone while another
        // still has a next character.
        foreach (var barracks in entity.UnitUpgrade.Data.ProductionCharacters)
            barracks.OnUpgradeUnits.Subscribe(_ => zone.Show(IsOpen(entity))).EndWith(zone);
        signalBus.OnVictory(() => zone.Show(false)).EndWith(zone);
    }
}
