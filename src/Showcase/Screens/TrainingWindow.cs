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
            (List.ButtonReward.Object.Active, List.ButtonTickets.Object.Active) = (false, true)),
    ];

    protected override void Fill(UiUpgradesSkillsView view)
    {
        List.ButtonTickets.Object.Active = false;
        List.CurrencyView.Set(Coin, "+600");
        List.CurrencyViewTickets.Set(Coin, "+600");
        Add(EUpgradeSequenceType.Damage, 6, 36, 40, 450);
        var expensive = Add(EUpgradeSequenceType.ObjectsDamageItemTypeAxe, 4, 12, 14, 18000);
        expensive.ButtonUpgrade.Interactable = false;
        Samples.ShowMissing(expensive.ButtonMissing, 5700, "RegularCoins");
        Time(Add(EUpgradeSequenceType.Health, 5, 290, 325, 450), left: 72);
        Time(Add(EUpgradeSequenceType.MaxStack, 3, 15, 20, 450), left: 0);
        var young = Add(EUpgradeSequenceType.Speed, 2, 7, 8, 450);
        young.TextNeedLevel.Value = $"{Samples.Text("general_need")} {Samples.Text("general_lvl")} 9";
        young.ButtonUpgrade.Object.Active = !(young.NeedLevel.Active = true);
        var complete = Add(EUpgradeSequenceType.ObjectsDamageItemTypePickaxe, 9, 50, 50, 450);
        complete.ButtonUpgrade.Object.Active = complete.StatsRoot.Active = !(complete.MaxLevel.Active = true);
        Add(EUpgradeSequenceType.ObjectsDamageItemTypeFishingRod, 3, 12, 14, 900);
        var locked = Add(EUpgradeSequenceType.ObjectsDamageItemTypeScissors, 1, 0, 0, 450);
        locked.ShowLocked(true);
        locked.TextLevelNumber.Value = "";
        locked.TextNeedBuilding.Value = $"{Samples.Text("general_need")} " + Samples.Text("building_caption_BuildingShepherd");
        UiUpgradeCard.ChooseMostUrgent(List.CollectionCharUpgradeItem.GetItems());
    }

    private UiCharUpgradeItemView Add(EUpgradeSequenceType type, int level, int now, int next, int price)
    {
        var line = GameData.GetUpgradeSequences().First(line => line.Type == type);
        var item = List.CollectionCharUpgradeItem.AddItem();
        item.Line = line;
        item.Icon.Picture = line.Icon;
        item.TextCaption.Value = Samples.Text(line.GetCaptionTemplateLocalize());
        item.TextLevelNumber.Value = $"{level}";
        item.TextStatOld.Value = $"{now}";
        item.TextStatNew.Value = $"{next}";
        item.CollectionCurrencyView.AddItem().Set(Coin, price.ToFormatNumber());
        item.NeedLevel.Active = item.MaxLevel.Active = false;
        item.PerStroke.Active = line.RequiredItemType.Length > 0;
        item.ShowLocked(false);
        Time(item, left: null);
        return item;
    }

    private static void Time(UiCharUpgradeItemView item, int? left) =>
        item.ShowTime(left is { } seconds ? (seconds, 120) : null);
}
