using Game.Balancing;
using Game.Equipment;
using Game.Goods;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Content.Tests.Rules;

/// <summary>
/// With the tools of each rank, the hero needs fewer hits than with those of the previous rank. Once a single hit is enough,
/// better tools are useless.
/// </summary>
public sealed class HarvestSpeed : ContentRule
{
    /// <summary>Each tool, with the object at the harvester's hut that it is used on.</summary>
    private static readonly (string Tool, string Object)[] Uses =
        [("Axe", "Pine"), ("Pickaxe", "Rock"), ("Scissors", "Sheep"), ("FishingRod", "Shoal")];

    public override void Check(GameData gameData, KnownNames names, TableErrors errors)
    {
        var savedGame = new GameDataVo();
        var equipment = new InventoryItemsProvider(new SignalBus(), gameData, Fake.For<ICurrencyController>(),
            Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), savedGame)));
        var items = gameData.GetDataBase<ItemsData>().TableData;
        var objects = gameData.GetDataBase<InteractiveObjectsData>().TableData;
        foreach (var (tool, target) in Uses)
        {
            var previous = int.MaxValue;
            foreach (var (rank, index) in gameData.RarityData.Select(static (row, index) => (row.Rarity, index)))
            {
                var itemsOfRank = items.Where(item => item.Rarity == rank && item.ItemID.Length > 0)
                    .Select(static item => new InventoryItemDto { Id = item.ItemID, Level = item.UpgradeMaxLv, IsEquip = true });
                savedGame.InventoryItems = new(itemsOfRank.Select(static item => KeyValuePair.Create(item.Id, item)));
                var hits = (int)MathF.Ceiling(objects.Find(row => row.ObjectID == target)!.Health / DamageOf(tool, index));
                if (hits >= previous)
                {
                    errors.Add(nameof(ItemsData), items.FindIndex(item => item.ItemType == tool && item.Rarity == rank) + 1,
                        nameof(ItemsScheme.StatsValue), $"{target} needs {hits} hits, and {previous} with the previous rank");
                }

                previous = hits;
            }
        }

        float DamageOf(string tool, int rank)
        {
            const string stat = nameof(EUpgradeSequenceType.ObjectsDamage);

            // The hero is trained a little better for each rank.
            var line = gameData.GetUpgradeSequences().First(line => line.RequiredItemType == tool);
            var training = line.Sequence[(rank + 1) * line.Sequence.Count / gameData.RarityData.Count - 1].Value;
            return (training + equipment.GetInventoryItemsStatWithModificator(stat, equipment.GetEquippedBySlot(tool)!))
                * equipment.GetInventoryItemsStatModifier(stat);
        }
    }
}
