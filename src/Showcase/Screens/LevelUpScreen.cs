/*
 * Shows the window for reaching level 4, with a coin reward, a larger reward on the buttons, and
 * the upgrades that the level tables list for level 4. Offer decides which buttons are visible;
 * Fill calls it with its defaults, and the two extra steps call it again with one argument
 * changed.
 */
using Game.Tables;
using Game.UiViews;
using Game.World;

namespace Showcase.Screens;

public sealed class LevelUpScreen : ScreenExhibit<UiLevelUpView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("With a ticket", () => Offer(hasTicket: true), 0.3f),
        new ExhibitStep("Without a reward", () => Offer(hasReward: false), 0.3f),
    ];

    protected override void Fill(UiLevelUpView view)
    {
        view.TextLevel.Value = "4";
        view.RewardUiCurrencyViewBase.Set(GameData.GetCurrencyData(GameData.REGULAR_COINS), 250);
        // Three times the plain reward of 250, matching the multiplier 3 in the caption below.
        view.CurrencyViewButtonReward.Set(GameData.GetCurrencyData(GameData.REGULAR_COINS), 750);
        view.TextButtonRewardCaption.Value = Samples.Text("ui_victory_close_accept_multiplier", 3);
        view.TextButtonTicketsCaption.Value = view.TextButtonRewardCaption.Value;
        view.CurrencyViewButtonTickets.Set(GameData.GetCurrencyData(GameData.REGULAR_COINS), 750);
        Offer();

        foreach (var row in GameData.GetDataBase<LevelsData>().GetDataLevelUpgradesByLevel(4))
        {
            var item = view.CollectionLevelUpUnlockedGenericUpgradeItem.AddItem();
            item.Icon.Picture = GameData.GetIcon(row.Icon);
            item.TextCaption.Value = Samples.Text(row.CaptionLoc);
        }
    }

    /// <summary>
    /// Sets all six objects on each call, so the steps work in any order. With a reward, exactly
    /// one of the ticket and reward buttons is visible; without one, only the continue button
    /// remains and hasTicket has no effect.
    /// </summary>
    private void Offer(bool hasReward = true, bool hasTicket = false)
    {
        View.ButtonContinue.Object.Active = !hasReward;
        View.RewardUiCurrencyViewBase.Object.Active = hasReward;
        View.TextReward.Object.Active = hasReward;
        View.ButtonNoThanks.Object.Active = hasReward;
        View.ButtonTickets.Object.Active = hasReward && hasTicket;
        View.ButtonRewardSmart.Object.Active = hasReward && !hasTicket;
    }
}
