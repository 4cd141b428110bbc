/*
 * Keeps the input material of workshops in the wallets of their converter view. Deliver flies
 * goods from the hero and books each item as it lands, while Consume takes out one product's
 * share. Both go through Add, which copies the new total into the game data and asks for a save.
 * Restore puts saved totals back into the wallets. All of them work on the needs of the building's
 * current level.
 */
using Engine.Composition;
using Game.Controllers.Characters;
using Game.Controllers.Currencies;
using Game.Dao;
using Game.Models.Currency;
using Game.ObjectComponents.Buildings;
using Game.Signals;

namespace Game.Systems.Buildings;

/// <summary>The material that waits in workshops: the hero brings it, and each product takes its share.</summary>
public sealed class WorkshopInput(SignalBus signalBus, ICurrencyController currencyController,
    ICharactersController charactersController, IGameDataController gameDataController)
{
    /// <summary>How many products it is enough for.</summary>
    public static long CountProducts(GameEntity entity)
    {
        var needs = Needs(entity);
        // The scarcest material decides: 7 of one at 2 each and 9 of another at 4 each give min(3,
        // 2) = 2. A need of 0 or less counts as 0, which also avoids a division by zero.
        return needs.Count == 0 ? 0 : needs.Min(need => need.RequiredCurrency.Amount <= 0
            ? 0
            : Wallet(entity, need).AccumulatedProgressAmount / need.RequiredCurrency.Amount);
    }

    public static long Sum(GameEntity entity) =>
        Needs(entity).Sum(need => Wallet(entity, need).AccumulatedProgressAmount);

    /// <summary>
    /// Doesn't check that the material is there; CountProducts tells whether it is enough for one.
    /// </summary>
    public void Consume(GameEntity entity)
    {
        foreach (var need in Needs(entity))
            Add(entity, Wallet(entity, need), -need.RequiredCurrency.Amount);
    }

    /// <summary>The hero gives what he has, as far as it fits.</summary>
    public void Deliver(GameEntity entity)
    {
        if (charactersController.PlayerMain is not { } hero)
            return;
        var workshop = entity.ResourceConverter.Data;
        var goal = workshop.DropPoint ?? workshop.DropTriggerZone?.Transform ?? workshop.Transform;
        foreach (var need in Needs(entity))
        {
            var wallet = Wallet(entity, need);
            // Limited by both the free room and the hero's stock: with room for 8 and 5 in stock,
            // 5 fly. A running flight blocks a second one for the same material.
            var amount = Math.Min(wallet.Remaining, currencyController.GetAmount(need.RequiredCurrency.Id));
            if (amount <= 0 || wallet.SpendCurrencyTween is not null)
                continue;
            wallet.SpendCurrencyTween = currencyController.SpendGradualResources(wallet,
                new CurrencyAmount(need.RequiredCurrency.Currency, amount), goal.Position, hero.Transform, (_, item) =>
                {
                    if (item.CurrencyAmount is not { } landed)
                        return;
                    // Paid on landing, not at the start, and before Add asks for the save, so the
                    // save is requested after both sides have changed.
                    currencyController.SpendCurrency(landed);
                    Add(entity, wallet, landed.Amount);
                }, _ => wallet.SpendCurrencyTween = null, useSpeed: false);
        }
    }

    /// <summary>The hero has left. What is in the air still arrives.</summary>
    public static void StopDelivery(GameEntity entity)
    {
        foreach (var need in Needs(entity))
        {
            var wallet = Wallet(entity, need);
            wallet.SpendCurrencyTween?.Kill();
            // Deliver skips a wallet that still has a tween, so the mark must go before the hero
            // can deliver again.
            wallet.SpendCurrencyTween = null;
            wallet.ResetIsComplete();
        }
    }

    public static void Restore(GameEntity entity, IReadOnlyDictionary<string, long> amounts)
    {
        foreach (var need in Needs(entity))
        {
            var saved = amounts.GetValueOrDefault(need.RequiredCurrency.Id);
            // A saved 30 with a capacity of 20 becomes 20, and a missing entry becomes 0. The
            // inner Max keeps the upper bound from dropping below 0, where Clamp would throw.
            Wallet(entity, need).SetAccumulatedProgressAmount(Math.Clamp(saved, 0, Math.Max(need.Capacity, 0)));
        }
    }

    /// <summary>
    /// Empty without a converter, at level 0 or without data for the level, so callers' loops
    /// simply do nothing.
    /// </summary>
    private static IReadOnlyList<ProductionCurrencyConvertData> Needs(GameEntity entity) =>
        entity is { HasResourceConverter: true, BuildingView.BuildingView.Level: > 0 and var level }
            ? entity.ResourceConverter.Data.GetDataByBuildingLevel(level)?.RequiredCurrency ?? []
            : [];

    private static CurrencyWallet Wallet(GameEntity entity, ProductionCurrencyConvertData need)
    {
        var wallet = entity.ResourceConverter.Data.UiCurrencyConverterView!.GetWallet(need.RequiredCurrency.Id);
        // Set at each access, so the limit follows the capacity of the current level.
        wallet.SetMaxProgress(need.Capacity);
        return wallet;
    }

    private void Add(GameEntity entity, CurrencyWallet wallet, long amount)
    {
        wallet.IncrementProgress(amount);
        var all = gameDataController.CurrentGameData.LevelVo.ProductionCurrencyResourceConverterZoneAccumulated;
        var guid = entity.BuildingView.BuildingView.Guid;
        if (!all.TryGetValue(guid, out var saved))
            all.Add(guid, saved = []);
        // Stores the resulting total, not the change, so Restore can set it as it is.
        saved[wallet.CurrencyId] = wallet.AccumulatedProgressAmount;
        signalBus.Fire<SignalSaveGame>();
    }
}
