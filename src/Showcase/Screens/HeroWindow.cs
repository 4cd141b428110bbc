using Content.Units;
using Engine.Drawing;
using Game.UiViews;
using Libs.OpenUI;

namespace Showcase.Screens;

public sealed class EquipmentWindow : HeroWindow
{
    protected override void Show() => Show(View.UiTabWeaponView, 22);
}

public sealed class EquipmentEmpty : HeroWindow
{
    protected override void Show() => Show(View.UiTabWeaponView, 0);
}

public sealed class EquipmentFull : HeroWindow
{
    protected override void Show() => Show(View.UiTabWeaponView, 200);
}

public sealed class ToolsWindow : HeroWindow
{
    protected override void Show() => Show(View.UiTabToolsView, 7, "Axe", "Pickaxe", "Scissors", "FishingRod");
}

public sealed class ClothesWindow : HeroWindow
{
    protected override void Show() => Open(View.UiTabSkinsView, "ui_hero_clothes");
}

public sealed class BagWindow : HeroWindow
{
    protected override void Show() => Open(View.UiTabResourcesView, "feature_inventory");
}

/// <summary>The hero's window at one of its pages.</summary>
public abstract class HeroWindow : ScreenExhibit<UiCharacterUpgradeView>
{
    private static readonly string[] Ranks = ["Legendary", "Epic", "Rare", "Normal"];

    private static readonly string[] Kinds = ["Sword", "Helmet", "Armor", "Boots"];

    private static readonly (string Name, ESkinState State)[] Clothes =
    [
        ("Warden", ESkinState.Used), ("Fisher", ESkinState.Owned), ("Ranger", ESkinState.Available),
        ("Knight", ESkinState.AvailableRwBar), ("Jester", ESkinState.Locked), ("", ESkinState.Mystic),
    ];

    private static readonly (string Id, long Amount)[] Goods = [("Wood", 1240), ("Stone", 310), ("Plank", 48), ("Apple", 7)];

    protected override void Fill(UiCharacterUpgradeView view)
    {
        var hero = Figures.Knight.Build();
        view.SpawnPointPlayerMain.Object.Add(hero);
        hero.SetLayerInChildren(RenderLayers.Portrait);
        FillClothes(view.UiTabSkinsView);
        view.UiTabResourcesView.RootFrameNoResources.Active = false;
        foreach (var (id, amount) in Goods)
            view.UiTabResourcesView.CollectionSlotCurrencyView.AddItem().Set(GameData.GetCurrencyData(id), amount);
        Show();
    }

    protected abstract void Show();

    protected void Show(UiTabEquipmentView page, int count, params string[] kinds)
    {
        if (kinds.Length == 0)
            kinds = Kinds;
        Open(page, page is UiTabToolsView ? "ui_hero_tools" : "feature_equipment");
        page.CollectionInventoryCells.Clear();
        for (var i = 0; i < count; i++)
        {
            var cell = page.CollectionInventoryCells.AddItem();
            Fill(cell, kinds[i % kinds.Length], Math.Min(3, i * 8 / count), 1 + i * 7 % 9);
            cell.IsMarked = i == 0;
        }

        for (var i = 0; i < page.SlotsEquipped.Count; i++)
        {
            var slot = page.SlotsEquipped[i];
            slot.Shadow.Picture = GameData.GetIconItems(kinds[i] + "_Normal");
            slot.UiInventoryCell.Object.Active = count > 0 && i != 2;
            Fill(slot.UiInventoryCell, kinds[i], 3 - i, 12 - i);
            slot.UiInventoryCell.AttentionState.SetState(i == 0 ? EAttentionState.UpgradeGreen : EAttentionState.None, false);
            slot.AttentionState.SetState(EAttentionState.None, false);
        }

        var value = 36;
        foreach (var (_, text) in page.Stats)
            text.Value = $"{value += 104}";
        page.NoItemsCaptionRoot.Active = count == 0;
        page.AttentionMerge.SetState(count > 0 ? EAttentionState.Simple : EAttentionState.None, false);
    }

    protected void Open(UiView page, string caption)
    {
        View.TextCaption.Value = Samples.Text(caption);
        View.StageRoot.Active = page is not UiTabResourcesView;
        foreach (var tab in View.ToggleGroup.GetAllInChildren<ToggleState>())
            tab.View.Object.Active = tab.Toggle.IsOn = tab.View == page;
    }

    private void Fill(UiInventoryCellSlot cell, string kind, int rank, int level)
    {
        (cell.Icon.Picture, cell.Amount.Value) = (GameData.GetIconItems($"{kind}_{Ranks[rank]}"), $"{level}");
        cell.SetRarity(Ranks[rank], GameData);
    }

    private void FillClothes(UiTabSkinsView view)
    {
        view.DescriptionText.Value = Samples.Text("skin_ranger_locked");
        view.ButtonUseSkin.Object.Active = view.ButtonUnlockTicket.Object.Active = view.ButtonLocked.Object.Active = false;
        view.ButtonUnlockSoftUiCurrencyViewBase.Set(GameData.GetCurrencyData("Gem"), 120);
        view.TextRewardedCount.Value = "3/6";
        foreach (var (name, state) in Clothes)
        {
            var cell = view.CollectionSkinsCell.AddItem();
            cell.Icon.Picture = name.Length > 0 ? GameData.GetIcon("Hero" + name) : null;
            cell.Caption.Value = name.Length > 0 ? Samples.Text("skin_" + name.ToLowerInvariant()) : "";
            cell.UiCurrencyViewAvailable.Set(GameData.GetCurrencyData("Gem"), 120);
            (cell.TextRwAccumulated.Value, cell.SliderRwCount.Fill) = ("2/5", 0.4f);
            cell.SetState(state);
            cell.SelectedRoot.Active = state == ESkinState.Available;
        }
    }
}
