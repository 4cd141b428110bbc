/*
 * Starts the animated movement of goods between units, stocks, the ground and the resource panel,
 * and hands back the tween, sequence or item where there is one to follow. Most methods pass their
 * arguments straight on to _flights or _counterFlights; drops on the ground have steps of their
 * own. These note the goods first and then leave them to the carrier's back, or settle them on
 * landing through CompleteTransaction, which raises the balance.
 */
using System.Numerics;
using Engine.Scenes;
using Engine.Tweens;
using Game.Units;
using Game.Workshops;
using Game.World;

namespace Game.Goods;

/// <summary>What is seen of all the coming and going.</summary>
public sealed partial class CurrencyController
{
    /// <summary>
    /// Both callbacks receive the wallet, so one handler can serve several wallets without
    /// capturing them.
    /// </summary>
    public Tween SpendGradualResources(ICurrencyWallet currencyView, CurrencyAmount currency, Vector3 position,
        Transform target, Action<ICurrencyWallet, LootAnimation>? onFlyComplete, Action<ICurrencyWallet>? complete,
        bool useSpeed) =>
        _flights.ToWallet(currencyView, currency, position, target, onFlyComplete, complete, useSpeed);

    /// <summary>
    /// The wallet alone identifies the flights, so pass the one that was given to
    /// SpendGradualResources.
    /// </summary>
    public void ClearSpendGradualResources(ICurrencyWallet currencyView) => _flights.ClearSpent(currencyView);

    public Tween SpendToResourcePanel(CurrencyAmount currencyAmount, Transform root) =>
        _counterFlights.Send(currencyAmount, root);

    public Tween SpendGradualToResourcePanel(CurrencyAmount currencyAmount, Transform root,
        Action<LootAnimation>? flyComplete = null) => _counterFlights.SendGradually(currencyAmount, root, flyComplete);

    public Tween PlayerMainAddCurrency(CurrencyAmount currency, Vector3 position, Transform target,
        Action? complete = null, Action<int>? iteration = null) =>
        _flights.ToHero(currency, position, target, complete, iteration);

    /// <summary>
    /// The spread copies the list, so the caller may clear or refill its own while the flight runs.
    /// The items themselves are shared.
    /// </summary>
    public Sequence DropCurrencyByLootList(List<LootAnimation> lootAnimations, Transform target, bool playSound,
        Action<LootAnimation>? iterationFlyComplete = null) =>
        _flights.OfItems([.. lootAnimations], target, playSound, iterationFlyComplete);

    public Sequence DropCurrencyLoot(LootAnimation lootAnimation, Transform target, bool playSound,
        Action<LootAnimation>? iterationFlyComplete = null) =>
        _flights.OfItems([lootAnimation], target, playSound, iterationFlyComplete);

    public Sequence DropCurrencyByLootListInCurrencyView(ICurrencyWallet currencyView,
        List<LootAnimation> lootAnimations, Transform? target, bool playSound,
        Action<ICurrencyWallet, LootAnimation>? onFlyComplete = null, Action<ICurrencyWallet>? complete = null) =>
        _flights.OfItemsIntoWallet(currencyView, [.. lootAnimations], target, playSound, onFlyComplete, complete);

    public Sequence GetSetCurrencyLootListByZone(TriggerZone triggerZone, List<LootAnimation> lootAnimations,
        Transform? target, bool playSound, Action? complete = null, Action<LootAnimation>? iterationAdd = null,
        Action<LootAnimation>? iterationFlyComplete = null, bool drop = true) => _flights.ThroughZone(triggerZone,
        [.. lootAnimations], target, playSound, complete, iterationAdd, iterationFlyComplete, drop);

    public Sequence AddToDropZone(GameEntity entity, TriggerZone triggerZone, StockZone? stockZone, Transform target,
        Transform source, CurrencyAmount currencyAmount, Action? complete = null,
        Action<LootAnimation>? flyComplete = null, long amountInLoot = 1, long additionalLast = 0,
        Action<LootAnimation>? started = null) =>
        _flights.IntoPile(entity, triggerZone, stockZone, target, source, currencyAmount, complete, flyComplete,
            amountInLoot, additionalLast, started);

    public LootAnimation DropOnTheGround(CurrencyAmount currencyAmount, Vector3 spawnPosition, bool shouldStack,
        float curveMult = 1)
    {
        var item = _flights.ToGround(currencyAmount, spawnPosition, shouldStack, curveMult);
        // Done before the branch, so that goods bound for a back are noted as well as loose ones.
        _underway.Note(currencyAmount);
        // Else it is settled by the back that it comes onto.
        if (shouldStack)
            return item;
        item.SetNeedShowResourceIndicator(true);
        // OnLanding reacts to the first landing only, so one item can't complete its transaction
        // twice. No callback is given for the end of the flight, so an item removed before it
        // lands adds nothing here.
        CurrencyFlights.OnLanding(item, _ => CompleteTransaction(currencyAmount));
        return item;
    }

    public void DropLootInGround(CurrencyAmount currencyAmount, Vector3 position, bool shouldStack, int maxInDrop,
        CharacterView? characterOwner = null, float curveMult = 1)
    {
        foreach (var share in LootShares.OnGround(currencyAmount.Amount, maxInDrop))
        {
            // Each share gets a CurrencyAmount of its own, since every piece is noted and settled
            // separately and a transaction is told apart by the guid of its amount.
            var piece = new CurrencyAmount(currencyAmount.Currency, share);
            DropOnTheGround(piece, position, shouldStack, curveMult).SetOwnerCharacterView(characterOwner);
        }
    }

    public void DropInCharacterStack(CurrencyAmount currencyAmount, Vector3 spawnPosition, CharacterView characterView) =>
        _flights.OntoBack(currencyAmount, spawnPosition, characterView);
}
