/*
 * Fills the warehouse window with one row per sample pile, each with icon, building caption and
 * fullness. The base class fills its own part first and is told through PaymentButtons which two
 * buttons pay.
 */
using Game.Rewards;
using Game.Tables;
using Game.UiViews;

namespace Showcase.Screens;

/// <summary>Some piles of the home level, two of them full.</summary>
public sealed class WarehouseWindow : GiftExhibit<UiRewardedKeepsView>
{
    /// <summary>
    /// A pile is full when both numbers agree, as for apples (40 of 40) and planks (20 of 20).
    /// Cloth, with 0 of 20, covers the empty case.
    /// </summary>
    private static readonly (string Building, string Good, int Amount, int Capacity)[] Piles =
    [
        ("BuildingOrchard1", "Apple", 40, 40),
        ("BuildingLumberHut", "Wood", 12, 60),
        ("BuildingQuarryHut", "Stone", 33, 45),
        ("BuildingSawmill", "Plank", 20, 20),
        ("BuildingStall1", GameData.REGULAR_COINS, 180, 400),
        ("BuildingKiln", "Brick", 3, 20),
        ("BuildingWeaver", "Cloth", 0, 20),
    ];

    protected override (ButtonRewardSmart Watch, Button Ticket) PaymentButtons => (View.ButtonReward, View.ButtonTickets);

    protected override void Fill(UiRewardedKeepsView view)
    {
        base.Fill(view);
        foreach (var (building, good, amount, capacity) in Piles)
        {
            var row = view.CollectionRewardedKeepsItem.AddItem();
            // A good without currency data still gets its row, only with a null icon.
            row.Show(GameData.GetCurrencyData(good)?.Icon, Samples.Text("building_caption_" + building));
            row.ShowFullness(amount, capacity);
        }
    }
}
