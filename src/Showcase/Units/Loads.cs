/*
 * Shows six characters made from the game's prefabs, each loaded until it can take no more. Build
 * binds sample data, fakes and the real classes for loot in a container, starts it, and copies the
 * units through it. FillStack then gets loot items from the container's factory and hands them to
 * the unit one by one.
 */
using Game.Effects;
using Game.Equipment;
using Game.Goods;
using Game.Saves;
using Game.Tables;
using Game.Units;
using R3;
using Showcase.Screens;
using Support;

namespace Showcase.Units;

/// <summary>The hero and his workers, each with as many goods on the back as possible.</summary>
public sealed class Loads : Exhibit
{
    /// <summary>
    /// Turn is the angle around the vertical axis in degrees. The same hero appears twice, so his
    /// load of wool is seen from two sides.
    /// </summary>
    private static readonly (string Unit, string Good, float Turn)[] Workers =
    [
        ("HeroWarden", "Wool", 0), ("HeroWarden", "Wool", 70), ("BotPorter", "Apple", 20), ("BotWoodcutter", "Wood", 0),
        ("BotQuarrier", "Stone", 0), ("BotFisher", "Fish", 20),
    ];

    public override string Group => "Units";

    public override void Build(Scene scene)
    {
        // Fake.For is the fallback of the container, so only what needs real behaviour or fixed
        // answers is bound below.
        var container = new Container(scene) { Fallback = Fake.For };
        container.Bind(Samples.GameData);
        var contexts = new Contexts();
        container.Bind(contexts.Game).AsSelf();
        container.Bind(contexts.Attribute).AsSelf();
        // This fake has fixed answers: the equipment never changes, the inventory is empty, the
        // weapon is a sword, and the modifier of 1 leaves a multiplied stat as it is.
        container.Bind(Fake.For<IInventoryItemsProvider>(
            (nameof(IInventoryItemsProvider.OnEquipChange), Observable.Never<string>()),
            (nameof(IInventoryItemsProvider.GetEquippedItems), new List<InventoryItemDto>()),
            (nameof(IInventoryItemsProvider.GetEquippedWeaponId), "Sword"),
            (nameof(IInventoryItemsProvider.GetActualWeaponId), (string tool) => tool),
            (nameof(IInventoryItemsProvider.GetInventoryItemsStatModifier), 1f)));

        container.Bind<GoodsInTransit>();
        container.Bind<CurrencyFlights>();
        container.Bind<PoolController>();
        container.Bind<LootAnimationFactory>();
        container.Start();

        var assets = scene.Stage.Loop.Module<Assets>();
        for (var i = 0; i < Workers.Length; i++)
        {
            var (id, currency, turn) = Workers[i];
            var unit = container.Copy(assets.Get<Template<CharacterView>>("Prefabs/Characters/" + id));
            unit.Blackboard.Set(BlackBoardNames.CHARACTERS_CONTROLLER, container.Get<ICharactersController>());
            // Centres the row, with 1.4 between neighbours: six units stand from x = -3.5 to 3.5.
            unit.Transform.LocalPosition = new Vector3(1.4f * (i - (Workers.Length - 1) / 2f), 0, 0);
            unit.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
            FillStack(unit, Samples.GameData.GetCurrencyData(currency)!, container.Get<ILootAnimationFactory>());
        }

        Showroom.Furnish(scene, 4.4f, 0.8f, 18);
    }

    private static void FillStack(CharacterView unit, CurrencyData currency, ILootAnimationFactory factory)
    {
        // The loop ends only when CanStack turns false, so each stacked item has to use up some of
        // the unit's room.
        while (unit.CanStack())
        {
            var item = factory.Create(currency);
            item.SetCurrencyAmount(new CurrencyAmount(currency, 1));
            item.SetShouldStack(true);
            unit.StackLootAnimation(item);
        }
    }
}
