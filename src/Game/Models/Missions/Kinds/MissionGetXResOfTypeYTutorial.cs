/*
 * Looks for sources with ReachableHarvest instead of the base mission's own search. FindSource
 * returns the nearest harvest of the currency in ParamY, or null if there is none.
 * EndWithoutSource then completes the mission, so that a player with nothing left to harvest isn't
 * stuck.
 */
using Engine.Composition;
using Engine.Scenes;
using Game.Controllers.Characters;
using Game.Controllers.CollectedResources;
using Game.Dao;
using Game.Providers;
using Game.Settings.Reading;

namespace Game.Models.Missions.Kinds;

/// <summary>The first harvests. A player who can't reach any more of it has done enough.</summary>
[Kind(MissionTypes.GetXResOfTypeYTutorial, To.Number, To.Currency)]
public sealed class MissionGetXResOfTypeYTutorial(SignalBus signalBus, ICharactersController charactersController,
    ICollectedResourceController collectedResourceController, IGameDataController gameDataController,
    IResourceTargetProvider resourceTargetProvider)
    : MissionGetXResOfTypeY(signalBus, charactersController, collectedResourceController, gameDataController,
        resourceTargetProvider)
{
    private readonly ReachableHarvest _harvest = new(charactersController, collectedResourceController);

    protected override Transform? FindSource(out float yOffset)
    {
        yOffset = 0;
        return _harvest.FindNearest(MissionData.ParamY);
    }

    /// <summary>
    /// Doesn't look at the amount gathered: the number asked for may not be reached.
    /// </summary>
    protected override void EndWithoutSource() => Complete();
}
