using Game.Guide;
using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Game.Missions;

/// <summary>
/// Harvesting missions of the tutorial. They are also complete if the player can't reach any more of the currency.
/// </summary>
[Kind(MissionTypes.GetXResOfTypeYTutorial, ReferenceKind.Number, ReferenceKind.Currency)]
public sealed class MissionGetXResOfTypeYTutorial(
    SignalBus signalBus,
    ICharactersController charactersController,
    ICollectedResourceController collectedResources,
    IGameDataController gameDataController,
    IResourceTargetProvider resourceTargetProvider)
    : MissionGetXResOfTypeY(signalBus, charactersController, collectedResources, gameDataController,
        resourceTargetProvider)
{
    private readonly ReachableHarvest _harvest = new(charactersController, collectedResources);

    protected override Transform? FindSource(out float yOffset)
    {
        yOffset = 0;
        return _harvest.FindNearest(MissionData.ParamY);
    }

    protected override void EndWithoutSource() => Complete();
}
