/*
 * Looks up the purchase multiplier for a house level in the rows that HousesData provides, and
 * writes it into the trader data of a customer.
 */
using Game.Buildings;
using Game.Units;

namespace Game.Trade;

/// <summary>Sets how much the customers from a house pay, depending on its level.</summary>
public class OcSetBotPurchaseMultFromBuildingLevel : OcSetBotByBuildingLevelBase<float>
{
    public float GetPurchaseMult(int level) => GetRow(level);

    protected override IReadOnlyDictionary<string, List<float>>? FindRows() =>
        GameData.GetDataBase<HousesData>().GetBotPurchaseMult();

    protected override void AddComponent() => Entity.AddSetBotPurchaseMultFromBuildingLevel(this);

    protected override void Apply(CharacterView bot, int level)
    {
        // The two checks are independent, so a customer with both components gets the same
        // multiplier in each.
        if (bot.Entity.HasCharacterTrader)
            bot.Entity.CharacterTrader.Data.PurchaseMult = GetPurchaseMult(level);
        if (bot.Entity.HasCharacterCounterTrader)
            bot.Entity.CharacterCounterTrader.Data.PurchaseMult = GetPurchaseMult(level);
    }
}
