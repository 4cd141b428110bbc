/*
 * Compares game events with the triggers of all offers in the tables and requests a new offer for
 * each match. Building level-ups and completed missions both go through Begin, which sends its
 * requests to the command buffer.
 */
using System.Globalization;
using Game.Buildings;
using Game.Entities;
using Game.Missions;
using R3;

namespace Game.Shop;

/// <summary>Starts offers when a building reaches a certain level or a mission is completed.</summary>
public sealed class OfferTriggers(IOffersDatabase database, SignalBus signalBus, IMissionsController missions,
    GameCommandBuffer commands) : IInitialize
{
    public void Initialize()
    {
        signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
        {
            // A restored building didn't just reach its level, so it must not start an offer.
            if (!signal.IsRestore)
                Begin(EOfferTriggerType.BuildingLevel, signal.Building.BuildingData.Id, signal.Building.Level);
        });
        missions.OnCurrentMissionComplete.Subscribe(mission =>
            Begin(EOfferTriggerType.MissionComplete, $"{mission.MissionData?.Number}", null));
    }

    private void Begin(EOfferTriggerType type, string what, int? level)
    {
        foreach (var offer in database.Offers.Where(offer => offer.Trigger.Type == type && offer.Trigger.Value1 == what))
        {
            // A null level means that the event has none, and the id is enough. Otherwise the
            // level must be equal: "5" matches level 5 but not 6, and a Value2 that isn't a number
            // never matches.
            if (level is null
                || (int.TryParse(offer.Trigger.Value2, CultureInfo.InvariantCulture, out var wanted) && wanted == level))
                commands.CreateNewOffer(offer.Id);
        }
    }
}
