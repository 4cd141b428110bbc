/*
 * Fills the windows at the end of a battle with sample loot, an item, experience and reward
 * buttons. The generic base class does the work for both results and tells them apart by the type
 * of the view. The defeat screen calls it first and then adds its caption and advice, while the
 * victory screen uses it as it is.
 */
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

public sealed class VictoryScreen : BattleResult<UiVictoryView>;

public sealed class DefeatScreen : BattleResult<UiDefeatView>
{
    protected override void Fill(UiDefeatView view)
    {
        base.Fill(view);
        view.TextCaption.Value = Samples.Text("ui_defeat_caption");
        view.TextAdvice.Value = Samples.Text("ui_advice_equipment");
    }
}

public abstract class BattleResult<T> : ScreenExhibit<T> where T : UiBattleResultBase
{
    protected override void Fill(T view)
    {
        // A victory gets three stars and a defeat one. They are switched on by index from 0, so
        // the view needs at least that many.
        var stars = view is UiVictoryView ? 3 : 1;
        for (var i = 0; i < stars; i++)
            view.StarsView.Stars[i].Object.Active = true;
        (string, int)[] loot = [(GameData.REGULAR_COINS, 1200), (GameData.CROWN, 4), ("Wood", 80), (GameData.TOKEN, 5)];
        foreach (var (id, amount) in loot)
        {
            var slot = view.CollectionSlotCurrencyView.AddItem();
            // Only the crowns pass true here.
            slot.SetRarity(id == GameData.CROWN);
            slot.CurrencyView.Set(GameData.GetCurrencyData(id), amount);
            // The key is built from the id, so "Wood" asks for "currency_caption_Wood". A new kind
            // of loot needs a text with such a key.
            slot.Caption.Value = Samples.Text($"currency_caption_{id}");
        }

        var itemSlot = view.CollectionSlotInventoryCells.AddItem();
        itemSlot.Caption.Value = Samples.Text("item_sword");
        var item = itemSlot.UiInventoryCell;
        item.SetRarity("Rare", GameData);
        item.Icon.Picture = GameData.GetIconItems("Sword_Rare");
        item.Amount.Value = "1";

        view.ProgressBarXpNextLevelRoot.Active = false;
        view.ProgressBarMaxLevel.Active = false;
        view.TextLevelXp.Value = "4";
        view.TextProgressXp.Value = "+35";
        view.SliderXp.Fill = 0.4f;
        view.SliderAddXp.Fill = 0.7f;

        view.TextButtonRewardGetX.Value = Samples.Text("ui_victory_close_accept_multiplier", 3);
        view.TextButtonTicketsGetX.Value = view.TextButtonRewardGetX.Value;
        foreach (var gain in new[] { view.CurrencyViewButtonReward, view.CurrencyViewButtonTickets })
            gain.Set(GameData.GetCurrencyData(GameData.REGULAR_COINS), 117_200);

        // The game shows only one of these buttons.
        view.ButtonReward.Object.Active = view is UiDefeatView;
        // A defeat offers the reward button and a victory the ticket button.
        view.ButtonTickets.Object.Active = view is UiVictoryView;
    }
}
