using Game.Units;

namespace Game.Missions;

/// <summary>Finds resources that the hero can reach and harvest.</summary>
public sealed class ReachableHarvest(ICharactersController charactersController,
    ICollectedResourceController collectedResourceController)
{
    public Transform? FindNearest(string currencyId)
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
            return null;

        var position = hero.Transform.Position;
        return collectedResourceController.GetNearestMiningResourceByType(position, currencyId, hero) is { } source
            && CharactersHelper.HasPath(position, source.Transform.Position, CharactersHelper.GetPathMaskWalkable)
                ? source.Transform
                : null;
    }
}
