using Game.Tables;
using R3;

namespace Game.Rewards;

/// <summary>Goods that are offered for an advertisement or a ticket.</summary>
/// <param name="Caption">Text key of the name.</param>
public sealed record UiOfferDataChest(CurrencyAmount Reward, string Caption, Picture? IconChest);

/// <summary>
/// Window that offers the goods of a chest, a cart or the offer button. For chests and carts, it only raises an event, and
/// the subscriber gives the goods to the player.
/// </summary>
public interface IUiChestRewardPresenter
{
    Observable<GameEntity> OnRwChestReward { get; }

    Observable<GameEntity> OnRwCartReward { get; }

    /// <summary>Raised with the chest if the player has declined.</summary>
    Observable<GameEntity> OnCloseWithOutReward { get; }

    void OpenRwChest(GameEntity entity);

    /// <summary>Called when the button for this offer has appeared.</summary>
    void AnnounceUiOffer(UiOfferDataChest offer);

    /// <summary>Opens the offer of the button. The window gives the goods itself.</summary>
    void OpenUiOffer(UiOfferDataChest offer);

    void OpenRwCartOffer(UiOfferDataChest offer, GameEntity entity);

    void Close();

    bool IsShow();
}
