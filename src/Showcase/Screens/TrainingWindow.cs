/*
 * Fills the hero's skill list with cards in different states. Add writes a card's texts and puts
 * it into the plain state, in which it can be bought; Fill then changes only what differs for that
 * card. The steps find their cards by position or by a visible timer, so the order in Fill
 * matters.
 */
using Game.Saves;
using Game.Tables;
using Game.Ui;
using Game.UiViews;
using Game.Units;

namespace Showcase.Screens;

/// <summary>The hero's skills: some can be bought, are being trained, are ready, are still locked or are complete.</summary>
public sealed class TrainingWindow : ScreenExhibit<UiUpgradesSkillsView>
{
    private Picture? Coin => GameData.GetIcon(GameData.REGULAR_COINS);

    /// <summary>
    /// Reads View, so both Fill and the steps can use it once the view is built.
    /// </summary>
    private UiCharUpgradeView List => View.UiCharUpgradeView;

    /// <summary>
    /// Index 0 is the damage skill and index 1 the one that is too expensive, as Fill adds them.
    /// The step "Training" takes the first card with an active timer and throws if there is none,
    /// so keep one skill in training.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Strength", () => List.CollectionCharUpgradeItem.GetItems()[0].Choice.IsOn = true),
        new ExhibitStep("Something is missing", () => List.CollectionCharUpgradeItem.GetItems()[1].Choice.IsOn = true),
        new ExhibitStep("Training", () => List.CollectionCharUpgradeItem.GetItems()
            .First(static item => item.UiTimerSpeedUp.Object.Active).Choice.IsOn = true),
        new ExhibitStep("With tickets", () =>
        {
            // Swaps the two buttons; Fill starts with the one for tickets hidden.
            List.ButtonReward.Object.Active = false;
            List.ButtonTickets.Object.Active = true;
        }),
    ];

    protected override void Fill(UiUpgradesSkillsView view)
    {
        List.ButtonTickets.Object.Active = false;
        List.CurrencyView.Set(Coin, "+600");
        List.CurrencyViewTickets.Set(Coin, "+600");
        Add(EUpgradeSequenceType.Damage, level: 6, value: 36, nextValue: 40, price: 450);

        var expensiveSkill = Add(EUpgradeSequenceType.ObjectsDamageItemTypeAxe, level: 4, value: 12, nextValue: 14, price: 18000);
        expensiveSkill.ButtonUpgrade.Interactable = false;
        // The price of 18,000 less the 12,300 coins of the sample balance leaves 5,700 missing.
        Samples.ShowMissing(expensiveSkill.ButtonMissing, 5700, GameData.REGULAR_COINS);

        var runningSkill = Add(EUpgradeSequenceType.Health, level: 5, value: 290, nextValue: 325, price: 450);
        ShowTime(runningSkill, remainingSeconds: 72);
        var readySkill = Add(EUpgradeSequenceType.MaxStack, level: 3, value: 15, nextValue: 20, price: 450);
        // Zero isn't the same as null: it passes on a training with no time left, while null
        // stands for no training at all.
        ShowTime(readySkill, remainingSeconds: 0);

        var skillOfLaterLevel = Add(EUpgradeSequenceType.Speed, level: 2, value: 7, nextValue: 8, price: 450);
        skillOfLaterLevel.TextNeedLevel.Value = $"{Samples.Text("general_need")} {Samples.Text("general_lvl")} 9";
        skillOfLaterLevel.NeedLevel.Active = true;
        // The note about the needed level takes the place of the upgrade button.
        skillOfLaterLevel.ButtonUpgrade.Object.Active = false;

        var completeSkill =
            Add(EUpgradeSequenceType.ObjectsDamageItemTypePickaxe, level: 9, value: 50, nextValue: 50, price: 450);
        // At the highest level there is nothing to compare or buy, so this mark replaces the
        // values and the button. Old and new value are both 50 for the same reason.
        completeSkill.MaxLevel.Active = true;
        completeSkill.StatsRoot.Active = false;
        completeSkill.ButtonUpgrade.Object.Active = false;

        Add(EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod, level: 3, value: 12, nextValue: 14, price: 900);

        var lockedSkill = Add(EUpgradeSequenceType.ObjectsDamageItemTypeScissors, level: 1, value: 0, nextValue: 0, price: 450);
        // Must come after Add, which unlocks the card.
        lockedSkill.ShowLocked(true);
        // Removes the level that Add has just written.
        lockedSkill.TextLevelNumber.Value = "";
        var building = Samples.Text("building_caption_BuildingShepherd");
        lockedSkill.TextNeedBuilding.Value = $"{Samples.Text("general_need")} {building}";
        // Gets the whole list, so it comes after the last card has been added and changed.
        UiUpgradeCard.ChooseMostUrgent(List.CollectionCharUpgradeItem.GetItems());
    }

    private UiCharUpgradeItemView Add(EUpgradeSequenceType type, int level, int value, int nextValue, int price)
    {
        // Throws if the game data has no upgrade sequence of this type.
        var line = GameData.GetUpgradeSequences().First(line => line.Type == type);
        var item = List.CollectionCharUpgradeItem.AddItem();
        item.Line = line;
        item.Icon.Picture = line.Icon;
        item.TextCaption.Value = Samples.Text(line.GetCaptionTemplateLocalize());
        item.TextLevelNumber.Value = $"{level}";
        item.TextStatOld.Value = $"{value}";
        item.TextStatNew.Value = $"{nextValue}";
        item.CollectionCurrencyView.AddItem().Set(Coin, price.ToFormatNumber());

        // Sets the plain state explicitly, whatever the template shows. Callers switch on what
        // they need after Add returns, or it would be reset here.
        item.MaxLevel.Active = false;
        item.NeedLevel.Active = false;
        // Shown only for skills that require a type of item.
        item.PerStroke.Active = line.RequiredItemType.Length > 0;
        item.ShowLocked(false);
        ShowTime(item, remainingSeconds: null);
        return item;
    }

    /// <summary>
    /// Assumes a training of 120 seconds: 72 is passed on as (72, 120), and null stays null.
    /// </summary>
    private static void ShowTime(UiCharUpgradeItemView item, int? remainingSeconds) =>
        item.ShowTime(remainingSeconds is { } seconds ? (seconds, 120) : null);
}
