using Game.Models.Inventory;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>One thing with all that can be done with it.</summary>
public sealed class ItemWindow : ScreenExhibit<UiCharacterItemInfoView>
{
    private static readonly (string Rank, string Stat, string Gain)[] Bonuses =
    [
        ("Normal", "AttackItemMultPercent", "5%"), ("Rare", "AttackSpeedMultPercent", "8%"), ("Epic", "SquadDamage", "12"),
        ("Legendary", "AttackMultPercent", "20%"),
    ];

    protected override void Fill(UiCharacterItemInfoView view)
    {
        view.Caption.Value = Samples.Text("item_sword");
        view.TextDescription.Value = Samples.Text("item_sword_description");
        view.TextRarity.Value = Samples.Text("rarity_epic");
        view.ImageRarity.Color = GameData.GetRarityData("Epic")!.Color;
        view.TextLevelCaption.Value = string.Format(Samples.Text("ui_battle_lvl_caption"), 12) + "/20";
        view.Icon.Picture = GameData.GetIconItems("Sword_Epic");
        view.UiStatMainValueView.TextValue.Value = "48";
        view.UiStatMainValueView.IconStatHealth.Active = view.UiStatMainValueView.IconStatDefault.Active = false;
        foreach (var (rank, stat, gain) in Bonuses)
        {
            var line = view.CollectionSpecialBonusItem.AddItem();
            line.Caption.Value = $"{Samples.Text("upgrade_caption_" + stat)} {gain}";
            line.ImageStatusFrame.Color = GameData.GetRarityData(rank)!.Color;
            line.SetAvailable(rank != "Legendary");
        }

        view.CollectionCurrencyViewUpgrade.AddItem().Set(GameData.GetCurrencyData("RegularCoins")?.Icon, "1.4K/12.3K");
        view.CollectionCurrencyViewUpgrade.AddItem().Set(GameData.GetCurrencyData("Token")?.Icon, "3/18");
        view.ButtonEquip.Object.Active = false;
    }
}

public sealed class TakeApartWindow : ScreenExhibit<UiCharacterItemDisassembleView>
{
    protected override void Fill(UiCharacterItemDisassembleView view)
    {
        Show(view.UiInventoryCellSlot, "12");
        Show(view.UiInventoryCellSlotAfter, "1");
        view.CollectionSlotCurrency.AddItem().Set(GameData.GetCurrencyData("RegularCoins"), 8400);
        view.CollectionSlotCurrency.AddItem().Set(GameData.GetCurrencyData("Token"), 26);
    }

    private void Show(UiInventoryCellSlot cell, string level)
    {
        (cell.Icon.Picture, cell.Amount.Value) = (GameData.GetIconItems("Sword_Epic"), level);
        cell.SetRarity("Epic", GameData);
    }
}

/// <summary>Before, while and when three things are chosen.</summary>
public sealed class MergeWindow : ScreenExhibit<UiCharacterItemMergeView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Nothing chosen", () => Choose(0)),
        new ExhibitStep("All chosen", () => Choose(3)),
        new ExhibitStep("Merge", () => View.PlayMerge(static () => { }), 1),
    ];

    protected override void Fill(UiCharacterItemMergeView view)
    {
        for (var i = 0; i < 22; i++)
        {
            var kind = i < 4 ? "Sword" : i % 2 == 0 ? "Helmet" : "Boots";
            Show(view.CollectionInventoryCells.AddItem(), kind, i < 8 ? "Rare" : "Normal", 1 + i * 7 % 5);
        }

        Choose(2);
    }

    private void Choose(int count)
    {
        var cells = View.CollectionInventoryCells.GetItems();
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].MergeSelected.Active = i < count;
            cells[i].MergeUnable.Active = count > 0 && i >= 4;
            ((IInventoryCell)cells[i]).IsMarked = count == 0 && i < 4;
        }

        for (var i = 0; i < View.Slots.Count; i++)
        {
            View.Slots[i].Put(i < count ? cells[i] : null);
            Show(View.Slots[i].UiInventoryCell, "Sword", "Rare", 5);
        }

        View.SlotResult.ShowCell(count > 0);
        Show(View.SlotResult.UiInventoryCell, "Sword", "Epic", 1);
        View.ReadyRoot.Active = View.ButtonMerge.Interactable = count == 3;
    }

    private void Show(UiInventoryCellSlot cell, string kind, string rank, int level)
    {
        (cell.Icon.Picture, cell.Amount.Value) = (GameData.GetIconItems($"{kind}_{rank}"), $"{level}");
        cell.SetRarity(rank, GameData);
    }
}
