using Game.Saves;
using Game.Ui;
using Game.UiViews;
using Game.Units;

namespace Showcase.Screens;

/// <summary>The hero's skills: some can be bought, are being trained, are ready, are still locked or are complete.</summary>
public sealed class TrainingWindow : ScreenExhibit<UiUpgradesSkillsView>
{
    private Picture? Coin => GameData.GetIcon("RegularCoins");

    private UiCharUpgradeView List => View.UiCharUpgradeView;

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Strength", () => List.CollectionCharUpgradeItem.GetItems()[0].Choice.IsOn = true),
        new ExhibitStep("Something is missing", () => List.CollectionCharUpgradeItem.GetItems()[1].Choice.IsOn = true),
        new ExhibitStep("Training", () => List.CollectionCharUpgradeItem.GetItems()
            .First(static item => item.UiTimerSpeedUp.Object.Active).Choice.IsOn = true),
        new ExhibitStep("With tickets", () =>
        {
            List.ButtonReward.Object.Active = false;
            List.ButtonTickets.Object.Active = true;
        }),
    ];

    protected override void Fill(UiUpgradesSkillsView view)
    {
        List.ButtonTickets.Object.Active = false;
        List.CurrencyView.Set(Coin, "+600");
        List.CurrencyViewTickets.Set(Coin, "+600");
        Add(EUpgradeSequenceType.Damage, 6, 36, 40, 450);

        var expensiveSkill = Add(EUpgradeSequenceType.ObjectsDamageItemTypeAxe, 4, 12, 14, 18000);
        expensiveSkill.ButtonUpgrade.Interactable = false;
        Samples.ShowMissing(expensiveSkill.ButtonMissing, 5700, "RegularCoins");

        ShowTime(Add(EUpgradeSequenceType.Health, 5, 290, 325, 450), remainingSeconds: 72);
        ShowTime(Add(EUpgradeSequenceType.MaxStack, 3, 15, 20, 450), remainingSeconds: 0);

        var skillOfLaterLevel = Add(EUpgradeSequenceType.Speed, 2, 7, 8, 450);
        skillOfLaterLevel.TextNeedLevel.Value = $"{Samples.Text("general_need")} {Samples.Text("general_lvl")} 9";
        skillOfLaterLevel.NeedLevel.Active = true;
        skillOfLaterLevel.ButtonUpgrade.Object.Active = false;

        var completeSkill = Add(EUpgradeSequenceType.ObjectsDamageItemTypePickaxe, 9, 50, 50, 450);
        completeSkill.MaxLevel.Active = true;
        completeSkill.StatsRoot.Active = false;
        completeSkill.ButtonUpgrade.Object.Active = false;

        Add(EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod, 3, 12, 14, 900);

        var lockedSkill = Add(EUpgradeSequenceType.ObjectsDamageItemTypeScissors, 1, 0, 0, 450);
        lockedSkill.ShowLocked(true);
        lockedSkill.TextLevelNumber.Value = "";
        lockedSkill.TextNeedBuilding.Value = $"{Samples.Text("general_need")} " + Samples.Text("building_caption_BuildingShepherd");
        UiUpgradeCard.ChooseMostUrgent(List.CollectionCharUpgradeItem.GetItems());
    }

    private UiCharUpgradeItemView Add(EUpgradeSequenceType type, int level, int value, int nextValue, int price)
    {
        var line = GameData.GetUpgradeSequences().First(line => line.Type == type);
        var item = List.CollectionCharUpgradeItem.AddItem();
        item.Line = line;
        item.Icon.Picture = line.Icon;
        item.TextCaption.Value = Samples.Text(line.GetCaptionTemplateLocalize());
        item.TextLevelNumber.Value = $"{level}";
        item.TextStatOld.Value = $"{value}";
        item.TextStatNew.Value = $"{nextValue}";
        item.CollectionCurrencyView.AddItem().Set(Coin, price.ToFormatNumber());

        item.MaxLevel.Active = false;
        item.NeedLevel.Active = false;
        item.PerStroke.Active = line.RequiredItemType.Length > 0;
        item.ShowLocked(false);
        ShowTime(item, remainingSeconds: null);
        return item;
    }

    private static void ShowTime(UiCharUpgradeItemView item, int? remainingSeconds) =>
        item.ShowTime(remainingSeconds is { } seconds ? (seconds, 120) : null);
}
