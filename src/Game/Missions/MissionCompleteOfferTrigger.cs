/*
 * Creates the offers tied to a mission when the controller reports its completion, by scanning the
 * whole offer database each time.
 */
using Game.Entities;
using Game.Shop;
using R3;

namespace Game.Missions;

/// <summary>Starts offers when a mission is completed.</summary>
public sealed class MissionCompleteOfferTrigger(
    IOffersDatabase offersDatabase,
    IMissionsController missionsController,
    GameCommandBuffer gameCommandBuffer)
    : IInitialize
{
    public void Initialize() => missionsController.OnCurrentMissionComplete.Subscribe(StartOffers);

    private void StartOffers(Mission mission)
    {
        foreach (var offer in offersDatabase.Offers)
        {
            // Value1 is text, so the row number is compared as a string: 7 matches "7" but not
            // "07". Several offers can match.
            if (offer.Trigger.Type == EOfferTriggerType.MissionComplete
                && offer.Trigger.Value1 == $"{mission.MissionData.Number}")
            {
                gameCommandBuffer.CreateNewOffer(offer.Id);
            }
        }
    }
}
