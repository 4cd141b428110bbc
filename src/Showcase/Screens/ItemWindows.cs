using Content.Models;
using Content.Theme;
using Content.Units;
using Game.Equipment;
using Game.Tables;
using Game.UiViews;
using Game.Units;

namespace Showcase.Screens;

/// <summary>An item that was just found, one that was improved, and one that can't be improved any further.</summary>
public sealed class ItemWindow : ScreenExhibit<UiCharacterItemInfoView>
{
    private static readonly (string Rank, string Stat, string Gain)[] Bonuses =
    [
        ("Normal", "AttackItemMultPercent", "5%"), ("Rare", "AttackSpeedMultPercent", "8%"), ("Epic", "SquadDamage", "12%"),
        ("Legendary", "AttackMultPercent", "20%"),
    ];

    private SceneObject _hand = null!;

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Found", () => Show(rank: 0, level: 1)),
        new ExhibitStep("Worn", () => Show(rank: 0, level: 3)),
        new ExhibitStep("Something is missing", () =>
        {
            View.ButtonUpgrade.Interactable = false;
            View.RootUpgradeMax.Active = false;
            Samples.ShowMissing(View.ButtonMissing, 12, GameData.TOKEN);
        }),
        new ExhibitStep("Complete", () => Show(rank: 3, level: 20)),
    ];

    /// <summary>Creates a hero who holds up a sword.</summary>
    internal static SceneObject CreateHero(int rank)
    {
        var hero = Figures.Warden.Build();
        hero.Get<StateAnimator>()!.SetBool(AnimationHelper.Presenting, true);
        Figure.PartOf(hero, Figure.Hand).Add(new MeshRenderer(Gear.Sword[rank]));
        return hero;
    }

    protected override void Fill(UiCharacterItemInfoView view)
    {
        var hero = CreateHero(0);
        _hand = Figure.PartOf(hero, Figure.Hand);

        // In the game, this is the picture of the hero's window.
        var picture = PersonScenes.BesideWindow(new SceneObject("Hero") { Children = { hero } });
        view.ImageHero.With(picture.Sized(0, 0)).Picture = picture.Picture;
        Show(rank: 3, level: 12);
    }

    private void Show(int rank, int level)
    {
        var rarity = Bonuses[rank].Rank;
        View.Caption.Value = Samples.Text("item_sword");
        View.TextWorth.Value = Samples.Text("ui_item_gives_Damage", 4 * level);
        View.TextDescription.Value = Samples.Text("item_sword_description");
        View.TextRarity.Value = Samples.Text("rarity_" + rarity.ToLowerInvariant());
        View.TextLevelCaption.Value = $"{Samples.Text("ui_battle_lvl_caption", level)}/20";
        View.ImageRarity.Picture = GameData.GetRarityData(rarity)!.Skin;
        View.Icon.Picture = GameData.GetIconItems("Sword_" + rarity);
        _hand.Get<MeshRenderer>()!.Mesh = Gear.Sword[rank];

        var stat = View.UiStatMainValueView;
        stat.TextValue.Value = $"{4 * level}";
        stat.TextNext.Value = $"{4 * level + 4}";
        stat.IconStatDefault.Active = false;
        stat.IconStatSpeed.Active = false;
        stat.IconStatHealth.Active = false;

        ShowBonuses(rank);
        ShowUpgradePrices(level);
        View.RootUpgrade.Active = level is > 1 and < 20;
        View.RootUpgradeMax.Active = level > 3;
        View.ButtonUnEquip.Object.Active = level > 1;
        View.ButtonDisassemble.Object.Active = level > 1;
        View.ButtonEquip.Object.Active = level == 1;
    }

    private void ShowBonuses(int rank)
    {
        View.CollectionSpecialBonusItem.Clear();
        for (var i = 0; i < Bonuses.Length; i++)
        {
            var line = View.CollectionSpecialBonusItem.AddItem();
            line.Caption.Value = $"{Samples.Text("upgrade_caption_" + Bonuses[i].Stat)} {Bonuses[i].Gain}";
            line.ImageStatusFrame.Color = GameData.GetRarityData(Bonuses[i].Rank)!.Color;
            line.SetLocked(i > rank);
        }
    }

    private void ShowUpgradePrices(int level)
    {
        View.CollectionCurrencyViewUpgrade.Clear();
        View.CollectionCurrencyViewUpgrade.AddItem().SetPrice(Price(GameData.REGULAR_COINS, 1400), owned: 12300);
        View.CollectionCurrencyViewUpgrade.AddItem().SetPrice(Price(GameData.TOKEN, 3), owned: 8);
        View.CollectionCurrencyViewUpgradeMax.Clear();
        View.CollectionCurrencyViewUpgradeMax.AddItem().SetPrice(Price(GameData.REGULAR_COINS, 4600), owned: 12300);
        View.CollectionCurrencyViewUpgradeMax.AddItem().SetPrice(Price(GameData.TOKEN, 8), owned: 8);
        View.TextUpgradeMaxLvl.Value = Samples.Text("ui_item_improve_to", level + 3);

        CurrencyAmount Price(string id, long amount) => new(GameData.GetCurrencyData(id), amount);
    }
}

public sealed class TakeApartWindow : ScreenExhibit<UiCharacterItemDisassembleView>
{
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Hardly improved", () => Show(2, (GameData.REGULAR_COINS, 40))),
        new ExhibitStep("Complete",
            () => Show(20, (GameData.REGULAR_COINS, 128_400), (GameData.TOKEN, 260), (GameData.CROWN, 85))),
    ];

    protected override void Fill(UiCharacterItemDisassembleView view) =>
        Show(12, (GameData.REGULAR_COINS, 8400), (GameData.TOKEN, 26));

    private void Show(int level, params (string Id, long Amount)[] refund)
    {
        Show(View.UiInventoryCellSlot, $"{level}");
        Show(View.UiInventoryCellSlotAfter, "1");
        View.CollectionSlotCurrency.Clear();
        foreach (var (id, amount) in refund)
            View.CollectionSlotCurrency.AddItem().Set(GameData.GetCurrencyData(id), amount);
    }

    private void Show(UiInventoryCellSlot cell, string level)
    {
        cell.Icon.Picture = GameData.GetIconItems("Sword_Epic");
        cell.Amount.Value = level;
        cell.SetRarity("Epic", GameData);
    }
}

/// <summary>Merging items, with none, some or all three of them chosen.</summary>
public sealed class MergeWindow : ScreenExhibit<UiCharacterItemMergeView>
{
    /// <summary>Number of rare swords, with which the list begins. Once one is chosen, only these can be merged.</summary>
    private const int SwordCount = 4;

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        .. base.Steps(),
        new ExhibitStep("Nothing chosen", () => Choose(0)),
        new ExhibitStep("All chosen", () => Choose(3)),
        new ExhibitStep("Merge", () => View.PlayAnimationMergeResult(static () => { }), 1),
        new ExhibitStep("Empty", () => Show(0)),
        new ExhibitStep("Full", () => Show(200)),
    ];

    protected override void Fill(UiCharacterItemMergeView view)
    {
        view.SpawnPointPlayerMain.Object.Add(ItemWindow.CreateHero(2)).SetLayerInChildren(RenderLayers.Portrait);
        Show(22);
    }

    private void Show(int count)
    {
        View.CollectionInventoryCells.Clear();
        for (var i = 0; i < count; i++)
        {
            var rank = i < 8 ? "Rare" : "Normal";
            Show(View.CollectionInventoryCells.AddItem(), GetKind(i), rank, GetLevel(i));
        }

        Choose(Math.Min(count, 2));
    }

    private void Choose(int count)
    {
        var cells = View.CollectionInventoryCells.GetItems();
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].MergeSelected.Active = i < count;
            cells[i].MergeUnable.Active = count > 0 && i >= SwordCount;
            ((IInventoryCell)cells[i]).IsMarked = count == 0 && i < SwordCount;
        }

        for (var i = 0; i < View.Slots.Count; i++)
        {
            View.Slots[i].Put(i < count ? cells[i] : null);
            Show(View.Slots[i].UiInventoryCell, "Sword", "Rare", GetLevel(i));
        }

        View.SlotResult.ShowCell(count > 0);
        Show(View.SlotResult.UiInventoryCell, "Sword", "Epic", 1);
        View.ButtonMerge.Interactable = count == 3;
        View.ReadyRoot.Active = count == 3;
    }

    private static string GetKind(int index)
    {
        if (index < SwordCount)
            return "Sword";

        return index % 2 == 0 ? "Helmet" : "Boots";
    }

    private static int GetLevel(int index) => 1 + index * 7 % 5;

    private void Show(UiInventoryCellSlot cell, string kind, string rank, int level)
    {
        cell.Icon.Picture = GameData.GetIconItems($"{kind}_{rank}");
        cell.Amount.Value = $"{level}";
        cell.SetRarity(rank, GameData);
    }
}
