using Game.Buildings;
using Game.Equipment;
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Tables;
using Game.Units;
using Game.Workshops;

namespace Content.Tests.Play;

/// <summary>Changes the game in ways that a player can't, so that a test needn't play up to what it checks.</summary>
public static class Shortcuts
{
    /// <summary>
    /// Starts the first mission of this type with all these parameters. Its number would change with each mission that is added
    /// before it.
    /// </summary>
    public static void BeginMission(this HomePlayer player, string type, params string[] parameters)
    {
        var missions = player.GetService<GameData>().GetDataBase<MissionsData>().MissionsDatas;
        var mission = missions.First(row =>
            row.MissionType == type && !parameters.Except([row.ParamX, row.ParamY, row.ParamZ]).Any());
        player.GetService<IMissionsController>().SetNewMissionIndexDebug(missions.IndexOf(mission));
    }

    /// <summary>Adds goods that the test doesn't want to work for.</summary>
    public static void Give(this HomePlayer player, string currency, long amount)
    {
        var currencies = player.GetService<ICurrencyController>();
        currencies.AddCurrency(new CurrencyAmount(currencies.GetCurrencyDataById(currency), amount), skipConverted: true);
    }

    /// <summary>Gives the player what the next level of a building costs.</summary>
    public static void GivePriceOf(this HomePlayer player, BuildingView building)
    {
        foreach (var price in HomePlayer.PricesOf(building))
            player.Give(price.Id, price.Amount);
    }

    /// <summary>Removes everything that the player has of a currency.</summary>
    public static void Spend(this HomePlayer player, string currency)
    {
        var currencies = player.GetService<ICurrencyController>();
        currencies.SpendCurrency(new CurrencyAmount(currencies.GetCurrencyDataById(currency), player[currency]));
    }

    /// <summary>Puts goods on the hero's back.</summary>
    public static void LoadHero(this HomePlayer player, string currency, long amount)
    {
        var goods = new CurrencyAmount(player.GetService<GameData>().GetCurrencyData(currency), amount);
        player.Hero.DropLootInStackWithVisualClamp(goods, player.Hero.Transform.Position);
    }

    /// <summary>Replaces the goods or coins that lie on the pile of a building.</summary>
    public static void SetPile(this HomePlayer player, BuildingView building, string currency, long amount) =>
        player.GetService<ICollectionZoneAddedReactiveSystem>().SetCollectionStockZoneData(building.Entity,
            [new CurrencyAmount(player.GetService<GameData>().GetCurrencyData(currency), amount)]);

    /// <summary>Creates an item and puts it on.</summary>
    public static void Equip(this HomePlayer player, string item)
    {
        var items = player.GetService<IInventoryItemsProvider>();
        items.Equip(items.CreateItem(item, save: true).Guid);
    }

    public static void StartConstruction(this HomePlayer player, BuildingView building) =>
        player.GetService<IBuildTriggerZoneAddedReactiveSystem>()
            .Build(building.Entity, complete: null, skipFirstAnimation: false);

    /// <summary>Completes a new building, which then introduces itself.</summary>
    public static void FinishConstruction(this HomePlayer player, BuildingView building) =>
        player.GetService<IBuildTriggerZoneAddedReactiveSystem>()
            .BuildProcessDone(building.Entity, complete: null, skipFirstAnimation: false);

    /// <summary>Starts an upgrade as if it were paid.</summary>
    public static void StartUpgrade(this HomePlayer player, BuildingView building) =>
        player.GetService<SignalBus>().Fire(new SignalStartBuildingUpgrade(building.Entity, DisableEffects: false));

    /// <summary>Shows an arrow that takes priority over that of the mission.</summary>
    public static void ShowArrowTo(this HomePlayer player, Transform target) =>
        player.GetService<ITargetIndicatorsController>().CreateIndicatorCommon(target).HasPriority = true;

    public static void TakeDamage(this ITargetDamage target, float damage, IAttacking? attacker = null) =>
        target.ApplyDamage(new DamageData(damage, attacker), isBaseTarget: true);

    /// <summary>Removes everything that has to be harvested before the building can be built.</summary>
    public static void ClearPlot(this HomePlayer player, BuildingView building)
    {
        foreach (var resource in building.Entity.UnlockBuildingByDestroyResources.Value.Resources)
            player.RunInFrame(() => resource.ApplyDamage(1000, player.Hero, isBaseTarget: true));
    }
}
