using Content.Models;
using Content.Units;
using Game.Ui;
using Game.UiViews;
using Game.Units;

namespace Showcase.Screens;

public sealed class EquipmentWindow() : HeroWindow(defaultCount: 22, maxCount: 200)
{
    protected override Figure Hero => base.Hero.Wearing(new EquippedRanks(Helmet: 1, Armor: 3, Boots: null));

    protected override Mesh Held => Gear.Sword[0];

    protected override void Show(int count) => Show(View.UiTabWeaponView, count, "Sword", "Helmet", "Boots", "Armor");
}

public sealed class ToolsWindow() : HeroWindow(defaultCount: 7, maxCount: 60)
{
    protected override void Show(int count) =>
        Show(View.UiTabToolsView, count, "Axe", "Pickaxe", "Scissors", "FishingRod");

    protected override Mesh Held => Gear.Axe[2];
}

/// <summary>The hero's skins. Players always have the first one, so it is also shown when the window is empty.</summary>
public sealed class ClothesWindow() : HeroWindow(defaultCount: 1, maxCount: 4)
{
    private static readonly (string Name, ESkinState State)[] Clothes =
    [
        ("Warden", ESkinState.Used), ("Fisher", ESkinState.Available), ("Ranger", ESkinState.Available),
        ("Knight", ESkinState.AvailableRwBar), ("Jester", ESkinState.Locked), ("", ESkinState.Mystic),
    ];

    protected override void Show(int count)
    {
        var view = View.UiTabSkinsView;
        Open(view, "ui_hero_clothes");
        view.CollectionSkinsCell.Clear();
        for (var i = 0; i < Clothes.Length; i++)
        {
            var isBought = i > 0 && i <= count;
            Fill(view.CollectionSkinsCell.AddItem(), Clothes[i].Name, isBought ? ESkinState.Owned : Clothes[i].State);
        }

        var chosenCell = view.CollectionSkinsCell.GetItems()[2];
        chosenCell.SelectedRoot.Active = true;

        var isOwned = chosenCell.State == ESkinState.Owned;
        view.DescriptionText.Value = Samples.Text(isOwned ? "skin_ranger_description" : "skin_ranger_locked");
        view.ButtonLocked.Object.Active = false;
        view.ButtonUnlockTicket.Object.Active = false;
        view.ButtonUseSkin.Object.Active = isOwned;
        view.ButtonUnlockRewarded.Object.Active = !isOwned;
        view.ButtonUnlockSoft.Object.Active = !isOwned;
        view.ButtonUnlockSoftUiCurrencyViewBase.Set(GameData.GetCurrencyData("Gem"), 120);
        view.TextRewardedCount.Value = "3/6";
    }

    private void Fill(UiSkinCellView cell, string name, ESkinState state)
    {
        cell.Icon.Picture = name.Length > 0 ? GameData.GetIcon("Hero" + name) : null;
        cell.Caption.Value = name.Length > 0 ? Samples.Text("skin_" + name.ToLowerInvariant()) : "";
        cell.UiCurrencyViewAvailable.Set(GameData.GetCurrencyData("Gem"), 120);
        cell.TextRwAccumulated.Value = "2/5";
        cell.SliderRwCount.Fill = 0.4f;
        cell.SetState(state);
    }
}

public sealed class BagWindow() : HeroWindow(defaultCount: 16, maxCount: 21)
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Turn over", () =>
        {
            foreach (var card in View.UiTabResourcesView.CollectionSlotCurrencyView.GetItems())
                card.Button!.Click();
        }),
    ];

    protected override void Show(int count)
    {
        var view = View.UiTabResourcesView;
        Open(view, "feature_inventory");
        view.CollectionSlotCurrencyView.Clear();
        var amount = 7;
        foreach (var currency in GameData.CurrencyData.Values.Where(static currency => !currency.IsImportant).Take(count))
        {
            var cell = view.CollectionSlotCurrencyView.AddItem();
            amount = amount * 13 % 97;
            cell.Set(currency, amount);
            cell.TextCaption!.Value = Samples.Text(currency.GetCaptionForLocalize());
            cell.TextUse!.Value = Samples.Text($"currency_use_{currency.Id}");
        }

        view.RootFrameNoResources.Active = count == 0;
    }
}

/// <summary>Base class for the pages of the hero's window. Steps show them empty, with a single entry and full.</summary>
public abstract class HeroWindow(int defaultCount, int maxCount) : ScreenExhibit<UiCharacterUpgradeView>
{
    /// <summary>Index of the slot in which nothing is worn.</summary>
    private const int EmptySlot = 2;

    private static readonly string[] Ranks = ["Legendary", "Epic", "Rare", "Normal"];

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Empty", () => Show(0)),
        new ExhibitStep("Little", () => Show(1)),
        new ExhibitStep("Full", () => Show(maxCount)),
        new ExhibitStep("Early", LockTabs),
    ];

    protected override void Fill(UiCharacterUpgradeView view)
    {
        var hero = Hero.Build();
        view.SpawnPointPlayerMain.Object.Add(hero);
        hero.Get<StateAnimator>()!.SetBool(AnimationHelper.Presenting, true);
        Figure.PartOf(hero, Figure.Hand).Add(new MeshRenderer(Held));
        hero.SetLayerInChildren(RenderLayers.Portrait);
        Show(defaultCount);
    }

    protected virtual Figure Hero => Figures.Knight;

    protected virtual Mesh Held => Gear.Sword[3];

    protected abstract void Show(int count);

    protected void Show(UiTabEquipmentView page, int count, params string[] kinds)
    {
        Open(page, page is UiTabToolsView ? "ui_hero_tools" : "feature_equipment");
        page.CollectionInventoryCells.Clear();
        for (var i = 0; i < count; i++)
        {
            var cell = page.CollectionInventoryCells.AddItem();

            // An eighth of the items has each of the higher ranks. The rest is normal.
            var rank = Math.Min(Ranks.Length - 1, i * 8 / count);
            var level = 1 + i * 7 % 9;
            Fill(cell, kinds[i % kinds.Length], rank, level);
            cell.IsMarked = i == 0;
        }

        for (var i = 0; i < page.SlotsEquipped.Count; i++)
        {
            var slot = page.SlotsEquipped[i];
            slot.Silhouette.Picture = GameData.GetIconItems(kinds[i] + "_Normal");
            slot.UiInventoryCell.Object.Active = i != EmptySlot && (count > 0 || i == 0);
            var canFillSlot = i == EmptySlot && count > 0;
            slot.AttentionState.SetState(canFillSlot ? EAttentionState.Simple : EAttentionState.None, checkState: false);
            Fill(slot.UiInventoryCell, kinds[i], rank: 3 - i, level: 12 - i);
            var cellState = i == 0 ? EAttentionState.UpgradeGreen : EAttentionState.None;
            slot.UiInventoryCell.AttentionState.SetState(cellState, checkState: false);
        }

        var value = 36;
        foreach (var (_, text) in page.Stats)
        {
            value += 104;
            text.Value = $"{value}";
        }

        page.NoItemsCaptionRoot.Active = count == 0;
        page.ButtonMerge.Object.Active = count > 2;
        page.AttentionMerge.SetState(EAttentionState.Simple, checkState: false);
    }

    private void LockTabs()
    {
        foreach (var tab in View.ToggleGroup.GetAllInChildren<ToggleState>().Where(static tab => !tab.Toggle.IsOn))
            tab.SetLockedState(true);
    }

    protected void Open(UiView page, string caption)
    {
        View.TextCaption.Value = Samples.Text(caption);
        foreach (var tab in View.ToggleGroup.GetAllInChildren<ToggleState>())
        {
            tab.Toggle.IsOn = tab.View == page;
            tab.View.Object.Active = tab.View == page;
        }
    }

    private void Fill(UiInventoryCellSlot cell, string kind, int rank, int level)
    {
        cell.Icon.Picture = GameData.GetIconItems($"{kind}_{Ranks[rank]}");
        cell.Amount.Value = $"{level}";
        cell.SetRarity(Ranks[rank], GameData);
    }
}
