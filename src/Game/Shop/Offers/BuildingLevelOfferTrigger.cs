/*
 * Listens for building upgrades and queues a command for each offer whose trigger names that
 * building and level. CreateOfferCommandSystem later drops offers that are disabled, bought or
 * already running.
 */
using Game.Buildings;
using Game.Entities;

namespace Game.Shop;

/// <summary>Starts offers when a building reaches a certain level.</summary>
public sealed class BuildingLevelOfferTrigger(
    IOffersDatabase offersDatabase,
    SignalBus signalBus,
    GameCommandBuffer gameCommandBuffer)
    : IInitialize
{
    public void Initialize() => signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
    {
        if (signal.IsRestore)
            return;

        var building = signal.Building;
        foreach (var offer in offersDatabase.Offers)
        {
            var trigger = offer.Trigger;
            // Value2 is compared as text, so "3" matches level 3 but "03" doesn't.
            if (trigger.Type == EOfferTriggerType.BuildingLevel && trigger.Value1 == building.BuildingData.Id
                && trigger.Value2 == $"{building.Level}")
            {
                gameCommandBuffer.CreateNewOffer(offer.Id);
            }
        }
    });
}
