using Game.World;
using R3;

namespace Game.Rewards;

/// <summary>Offers what a place in the world has, for a watched advertisement or a ticket.</summary>
public interface IUiIslandOfferPresenter
{
    /// <summary>The player has earned what this building offers.</summary>
    Observable<GameEntity> OnReward { get; }

    /// <summary>He doesn't want it.</summary>
    Observable<GameEntity> OnCloseWithOutReward { get; }

    bool IsShow();

    void Open(GameEntity entity);

    void Close();
}

public static class IslandOffers
{
    /// <summary>Offers it as long as the hero stands there, in the place of <paramref name="last"/>.</summary>
    public static void OpenWithin(this IUiIslandOfferPresenter offer, TriggerZone zone, GameEntity entity,
        IUiIslandOfferPresenter last)
    {
        zone.OnActivate.Subscribe(_ =>
        {
            if (last.IsShow())
                last.Close();
            offer.Open(entity);
        }).EndWith(zone);
        zone.OnDeactivate.Where(_ => offer.IsShow()).Subscribe(_ => offer.Close()).EndWith(zone);
    }
}

/// <summary>Recruits, while the hero stands before them.</summary>
public interface IUiRecruitsRewardPresenter : IUiIslandOfferPresenter;

/// <summary>Recruits who still wait when all his soldiers have fallen.</summary>
public interface IUiRecruitsRewardFinishInPresenter : IUiIslandOfferPresenter;

/// <summary>A better weapon, while he stands before it.</summary>
public interface IUiWeaponRewardPresenter : IUiIslandOfferPresenter;

/// <summary>The weapon that he hasn't taken, when he has fallen.</summary>
public interface IUiWeaponRewardPresenterFinishIn : IUiIslandOfferPresenter;

/// <summary>A chest that makes the hero harvest faster for a while.</summary>
public interface IUiRwChestHarvestBoostPresenter : IUiIslandOfferPresenter;

/// <summary>The porter who waits at his post, while the hero stands before him.</summary>
public interface IUiPorterOfferPresenter : IUiIslandOfferPresenter;
