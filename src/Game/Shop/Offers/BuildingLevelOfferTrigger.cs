using Game.Buildings;
using Game.Entities;

namespace Game.Shop;

/// <summary>Starts offers when a building reaches a certain level.</summary>
public sealed class BuildingLevelOfferTrigger(IOffersDatabase database, SignalBus signalBus, GameCommandBuffer commands)
    : IInitialize
{
    public void Initialize() => signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
    {
        if (signal.IsRestore)
            return;

        var building = signal.Building;
        foreach (var offer in database.Offers.Where(static offer => offer.Trigger.Type == EOfferTriggerType.BuildingLevel))
        {
            if (offer.Trigger.Value1 == building.BuildingData.Id && offer.Trigger.Value2 == $"{building.Level}")
                commands.CreateNewOffer(offer.Id);
        }
    });
}
