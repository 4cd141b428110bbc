/*
 * Carries one reward element to the slot that draws it. The slot has a child view for each of the
 * three types, and SetRewardDayFrame activates the matching one and fills only that one.
 */
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>An element of a reward, with what its slot needs to show it.</summary>
public readonly record struct RewardElementExtendData(
    ERewardsType Type,
    string Id,
    Picture? Icon,
    long Count,
    string Rarity = "");

/// <summary>Shows a currency, an item or a skin.</summary>
public sealed class SlotRewardCommonView : UiView
{
    public UiCurrencyView SlotItemCurrencyView { get; set; } = null!;

    public UiInventoryCellSlot SlotItemView { get; set; } = null!;

    public Image SlotSkinView { get; set; } = null!;

    public void SetRewardDayFrame(RewardElementExtendData element, GameData gameData)
    {
        // All three are set on each call because a slot can be filled again with another type, as
        // in a day frame after a rebuild. Otherwise the former child would stay visible.
        SlotItemCurrencyView.Object.Active = element.Type == ERewardsType.Currency;
        SlotItemView.Object.Active = element.Type == ERewardsType.Item;
        SlotSkinView.Object.Active = element.Type == ERewardsType.Skin;
        switch (element.Type)
        {
            case ERewardsType.Currency:
                SlotItemCurrencyView.Icon.Picture = element.Icon;
                SlotItemCurrencyView.TextAmount.Value = element.Count.ToFormatNumber();
                break;
            case ERewardsType.Item:
                SlotItemView.Icon.Picture = element.Icon;
                SlotItemView.Amount.Value = element.Count.ToFormatNumber();
                SlotItemView.SetRarity(element.Rarity, gameData);
                break;
            // A skin is drawn as a picture alone, so its Count isn't shown.
            case ERewardsType.Skin:
                SlotSkinView.Picture = element.Icon;
                break;
        }
    }
}
