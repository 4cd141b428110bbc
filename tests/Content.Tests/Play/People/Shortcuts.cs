using Game.Buildings;
using Game.Goods;
using Game.Missions;
using Game.Tables;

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

    /// <summary>Removes everything that has to be harvested before the building can be built.</summary>
    public static void ClearPlot(this HomePlayer player, BuildingView building)
    {
        foreach (var resource in building.Entity.UnlockBuildingByDestroyResources.Value.Resources)
            player.RunInFrame(() => resource.ApplyDamage(1000, player.Hero, isBaseTarget: true));
    }
}
