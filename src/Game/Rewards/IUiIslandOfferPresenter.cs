using Game.World;
using R3;

namespace Game.Rewards;

/// <summary>Window that offers something at a place in the level, for an advertisement or a ticket.</summary>
public interface IUiIslandOfferPresenter
{
    /// <summary>Raised when the player has earned the reward of this building.</summary>
    Observable<GameEntity> OnReward { get; }

    /// <summary>Raised when the player has declined.</summary>
    Observable<GameEntity> OnCloseWithOutReward { get; }

    bool IsShow();

    void Open(GameEntity entity);

    void Close();
}

public static class IslandOffers
{
    /// <summary>
    /// Shows the offer while the hero is in the zone. If <paramref name="lastOffer"/> is still open, it is closed first. The zone
    /// disappears at the victory, since the player would spend a ticket for nothing.
    /// </summary>
    public static void OpenWithin(this IUiIslandOfferPresenter offer, TriggerZone zone, GameEntity entity,
        IUiIslandOfferPresenter lastOffer, SignalBus signalBus)
    {
        zone.OnActivate.Subscribe(_ =>
        {
            if (lastOffer.IsShow())
                lastOffer.Close();
            offer.Open(entity);
        }).EndWith(zone);
        zone.OnDeactivate.Where(_ => offer.IsShow()).Subscribe(_ => offer.Close()).EndWith(zone);
        signalBus.OnVictory(() =>
        {
            zone.Object.Active = false;
            foreach (var window in new[] { offer, lastOffer }.Where(static window => window.IsShow()))
                window.Close();
        }).EndWith(zone);
    }
}

/// <summary>Offers recruits while the hero stands in front of them.</summary>
public interface IUiRecruitsRewardPresenter : IUiIslandOfferPresenter;

/// <summary>Offers the remaining recruits when all soldiers of the player have died.</summary>
public interface IUiRecruitsRewardFinishInPresenter : IUiIslandOfferPresenter;

/// <summary>Offers a better weapon while the hero stands in front of it.</summary>
public interface IUiWeaponRewardPresenter : IUiIslandOfferPresenter;

/// <summary>Offers the weapon again when the hero has died without taking it.</summary>
public interface IUiWeaponRewardPresenterFinishIn : IUiIslandOfferPresenter;

/// <summary>Offers a temporary harvest boost from a chest.</summary>
public interface IUiRwChestHarvestBoostPresenter : IUiIslandOfferPresenter;

/// <summary>Offers the help of a porter while the hero stands at the porter's post.</summary>
public interface IUiPorterOfferPresenter : IUiIslandOfferPresenter;
