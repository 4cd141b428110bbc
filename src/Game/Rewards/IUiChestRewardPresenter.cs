using Game.Goods;
using R3;

namespace Game.Rewards;

/// <summary>Something that is offered for an advertisement or a ticket.</summary>
/// <param name="Caption">The key of its name.</param>
public sealed record UiOfferDataChest(CurrencyAmount Reward, string Caption, Picture? IconChest);

/// <summary>
/// Offers what lies in a chest, on a cart or behind the button of the moment. Whoever owns a chest or a cart gives its
/// goods himself.
/// </summary>
public interface IUiChestRewardPresenter
{
    Observable<GameEntity> OnRwChestReward { get; }

    Observable<GameEntity> OnRwCartReward { get; }

    /// <summary>The chest that was left closed.</summary>
    Observable<GameEntity> OnCloseWithOutReward { get; }

    void OpenRwChest(GameEntity entity);

    /// <summary>The player sees the button that leads to it.</summary>
    void AnnounceUiOffer(UiOfferDataChest offer);

    /// <summary>Gives the reward too.</summary>
    void OpenUiOffer(UiOfferDataChest offer);

    void OpenRwCartOffer(UiOfferDataChest offer, GameEntity entity);

    void Close();

    bool IsShow();
}
