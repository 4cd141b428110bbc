using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Tweens;
using Game.Units;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Goods;

/// <summary>Keeps what the player owns, and shows it on its way to him and from him.</summary>
public interface ICurrencyController
{
    /// <summary>The id of every currency, while the saved game is applied.</summary>
    Observable<string> OnCurrencyInit { get; }

    Observable<Unit> OnCurrencyInitComplete { get; }

    Observable<string> OnCurrencyChange { get; }

    Observable<CurrencyAmount> OnCurrencySpend { get; }

    /// <summary>What has really been added: converted, if it converts.</summary>
    Observable<CurrencyAmount> OnCurrencyAdd { get; }

    /// <summary>Nothing has changed for a second.</summary>
    Observable<Unit> OnCurrencyChangeSequenceComplete { get; }

    IReadOnlyDictionary<string, long> Currencies { get; }

    void AddCurrency(CurrencyAmount amount, bool playSound = true, bool skipConverted = false,
        bool skipSendAnalytics = false);

    /// <summary>It is on its way to the player, and his already: whoever quits meanwhile finds it counted.</summary>
    /// <param name="isWaiting">Until the player takes it: only his next level counts what he has left.</param>
    void AddTransaction(CurrencyAmount amount, bool isWaiting = false);

    /// <summary>It has arrived. It is counted once, however late it comes.</summary>
    void CompleteTransaction(CurrencyAmount amount);

    /// <summary>Takes what there is; who needs all of it asks first.</summary>
    void SpendCurrency(CurrencyAmount? amount, bool playSound = true);

    void SpendCurrencies(IEnumerable<CurrencyAmount?> amounts, bool playSound = true);

    void RemoveCurrencies(IEnumerable<CurrencyAmount> amounts);

    void SetCurrency(CurrencyAmount amount);

    CurrencyData? GetCurrencyDataById(string id);

    Picture? GetIcon(string id);

    CurrencyData? GetXpCurrencyData();

    CurrencyData? GetBallistaXpCurrencyData();

    CurrencyData? GetTicketCurrencyData();

    CurrencyData? GetBattleEnergyCurrencyData();

    long GetTicketCurrencyAmount();

    bool TryParseCurrency(string currencyTypeId, int amount, out CurrencyAmount? currencyAmount);

    IReadOnlyDictionary<string, CurrencyData> CurrencyData { get; }

    bool HasCurrency(CurrencyAmount amount);

    bool HasCurrency(string id);

    bool HasCurrency(string currencyId, long count);

    bool HasCurrency(IEnumerable<CurrencyAmount> amounts);

    bool HasTickets();

    long GetAmount(CurrencyData currencyData);

    long GetAmount(string id);

    /// <summary>
    /// Items fly from the target, mostly the hero, to the position. Each one that lands is the caller's to spend.
    /// </summary>
    /// <param name="useSpeed">Takes no longer than a second.</param>
    Tween SpendGradualResources(ICurrencyWallet currencyView, CurrencyAmount currency, Vector3 position, Transform target,
        Action<ICurrencyWallet, LootAnimation>? onFlyComplete, Action<ICurrencyWallet>? complete, bool useSpeed);

    /// <summary>Flies there from the root, and is added when it lands.</summary>
    Tween SpendToResourcePanel(CurrencyAmount currencyAmount, Transform root);

    /// <inheritdoc cref="SpendToResourcePanel"/>
    Tween SpendGradualToResourcePanel(CurrencyAmount currencyAmount, Transform root,
        Action<LootAnimation>? flyComplete = null);

    /// <summary>Items leap to the hero. Adding the currency is up to the caller.</summary>
    Tween PlayerMainAddCurrency(CurrencyAmount currency, Vector3 position, Transform target, Action? complete = null,
        Action<int>? iteration = null);

    Sequence DropCurrencyByLootList(List<LootAnimation> lootAnimations, Transform target, bool playSound,
        Action<LootAnimation>? iterationFlyComplete = null);

    Sequence DropCurrencyByLootListInCurrencyView(ICurrencyWallet currencyView, List<LootAnimation> lootAnimations,
        Transform? target, bool playSound, Action<ICurrencyWallet, LootAnimation>? onFlyComplete = null,
        Action<ICurrencyWallet>? complete = null);

    Sequence DropCurrencyLoot(LootAnimation lootAnimation, Transform target, bool playSound,
        Action<LootAnimation>? iterationFlyComplete = null);

    /// <summary>Fills a pile, and remembers it.</summary>
    /// <param name="currencyAmount">Its amount is the number of items.</param>
    /// <param name="amountInLoot">What one item carries.</param>
    /// <param name="additionalLast">What the last one carries besides.</param>
    /// <param name="started">Called with each item, which belongs to the pile from then on.</param>
    Sequence AddToDropZone(GameEntity entity, TriggerZone triggerZone, StockZone? stockZone, Transform target,
        Transform source, CurrencyAmount currencyAmount, Action? complete = null, Action<LootAnimation>? flyComplete = null,
        long amountInLoot = 1, long additionalLast = 0, Action<LootAnimation>? started = null);

    Sequence GetSetCurrencyLootListByZone(TriggerZone triggerZone, List<LootAnimation> lootAnimations, Transform? target,
        bool playSound, Action? complete = null, Action<LootAnimation>? iterationAdd = null,
        Action<LootAnimation>? iterationFlyComplete = null, bool drop = true);

    LootAnimation DropOnTheGround(CurrencyAmount currencyAmount, Vector3 spawnPosition, bool shouldStack,
        float curveMult = 1);

    void DropInCharacterStack(CurrencyAmount currencyAmount, Vector3 spawnPosition, CharacterView characterView);

    void DropLootInGround(CurrencyAmount currencyAmount, Vector3 position, bool shouldStack, int maxInDrop,
        CharacterView? characterOwner = null, float curveMult = 1);

    /// <summary>Ends the items of <see cref="SpendGradualResources"/> that fly there: the hero has left.</summary>
    void ClearSpendGradualResources(ICurrencyWallet currencyView);

    /// <summary>The price of the next level of a building.</summary>
    bool HasUpgradePrice(GameEntity entity, out IReadOnlyList<CurrencyAmount>? price);

    CurrencyAmount GetConverted(CurrencyAmount amount);

    void SpendTicketReward();

    string GetCaptionLocalize(CurrencyData currencyData);

    /// <summary>What one of it sells for, with all that was learned about selling.</summary>
    long GetAmountWithUpgrade(string currencyId);

    void CurrencySendAnalyticsEvent(CurrencySendAnalyticsEventData data);

    /// <summary>The game no longer gives it out.</summary>
    bool IsUnused(string currencyId);
}
