using Game.Entities;
using Game.Shop;
using R3;

namespace Game.Missions;

/// <summary>Starts offers when a mission is completed.</summary>
public sealed class MissionCompleteOfferTrigger(IOffersDatabase database, IMissionsController missions, GameCommandBuffer commands)
    : IInitialize
{
    public void Initialize() => missions.OnCurrentMissionComplete.Subscribe(mission =>
    {
        foreach (var offer in database.Offers.Where(static offer => offer.Trigger.Type == EOfferTriggerType.MissionComplete))
        {
            if (offer.Trigger.Value1 == $"{mission.MissionData.Number}")
                commands.CreateNewOffer(offer.Id);
        }
    });
}
