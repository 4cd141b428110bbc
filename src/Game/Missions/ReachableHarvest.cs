/*
 * Finds the source of a currency that is nearest to the hero, and returns it only if he can walk
 * there.
 */
using Game.Units;

namespace Game.Missions;

/// <summary>Finds resources that the hero can reach and harvest.</summary>
public sealed class ReachableHarvest(ICharactersController charactersController,
    ICollectedResourceController collectedResources)
{
    public Transform? FindNearest(string currencyId)
    {
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
            return null;

        var position = hero.Transform.Position;
        if (collectedResources.GetNearestMiningResourceByType(position, currencyId, hero) is not { } source)
            return null;

        // Only the nearest source is tested. If it is cut off, the result is null, even with
        // another one farther away.
        var hasPath = CharactersHelper.HasPath(position, source.Transform.Position, CharactersHelper.GetPathMaskWalkable);
        return hasPath ? source.Transform : null;
    }
}
