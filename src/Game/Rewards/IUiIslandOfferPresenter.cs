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

/// <summary>A chest that makes the hero harvest faster for a while.</summary>
public interface IUiRwChestHarvestBoostPresenter : IUiIslandOfferPresenter;

/// <summary>The porter who waits at his post, while the hero stands before him.</summary>
public interface IUiPorterOfferPresenter : IUiIslandOfferPresenter;

/// <summary>A ballista that isn't ready yet, while the hero stands beside it.</summary>
public interface IUiBallistaOfferPresenter : IUiIslandOfferPresenter;
