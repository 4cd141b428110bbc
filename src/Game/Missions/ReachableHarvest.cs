using Game.Harvest;
using Game.Units;

namespace Game.Missions;

/// <summary>What the hero can walk to and harvest.</summary>
public sealed class ReachableHarvest(ICharactersController charactersController,
    ICollectedResourceController collectedResourceController)
{
    public Transform? FindNearest(string currencyId)
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
            return null;
        var place = hero.Transform.Position;
        return collectedResourceController.GetNearestMiningResourceByType(place, currencyId, hero) is { } source
            && CharactersHelper.HasPath(place, source.Transform.Position, CharactersHelper.GetPathMaskWalkable)
                ? source.Transform
                : null;
    }
}
