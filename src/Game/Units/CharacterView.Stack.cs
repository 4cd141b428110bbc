using Game.Goods;
using Game.Tables;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Units;

/// <summary>
/// The items that the unit carries on its back. Implemented by <see cref="LootStack"/> and <see cref="LootCarrier"/>.
/// </summary>
public partial class CharacterView
{
    private readonly Subject<CurrencyAmount> _onStack = new();

    private LootCarrier Carrier => field ??= new LootCarrier(this);

    /// <summary>Lower end of the stack. It is the unit itself if no object was set.</summary>
    public Transform StackRoot => StackRootObject ?? Transform;

    public Transform? StackRootObject { get; init; }

    /// <inheritdoc cref="LootStack.Items"/>
    public IReadOnlyList<LootAnimation> Stack => Carrier.Stack.Items;

    public Observable<CurrencyAmount> OnStack => _onStack;

    /// <inheritdoc cref="LootStack.Changed"/>
    public Observable<Unit> OnLoadChange => Carrier.Stack.Changed;

    /// <inheritdoc cref="LootStack.Load"/>
    public IEnumerable<CurrencyAmount> Load => Carrier.Stack.Load;

    /// <summary>
    /// Whether the hero is in a zone that he can't carry items out of. Items that he has left there can only be picked up
    /// inside.
    /// </summary>
    public bool HasDropTriggerZoneActive { get; set; }

    /// <summary>Whether there is space left for another item. Items on their way to the stack are included.</summary>
    public bool CanStack() => Carrier.Stack.SpaceLeft > 0;

    public bool IsEmptyStack() => Stack.Count == 0;

    /// <inheritdoc cref="LootCarrier.CanDrop"/>
    public bool CanDrop() => Carrier.CanDrop;

    public void ReserveStackPlace(LootAnimation item) => Carrier.Stack.Reserve(item);

    /// <inheritdoc cref="LootStack.GetNextPosition"/>
    public Vector3 GetStackPosition(float nextElementHeight) => Carrier.Stack.GetNextPosition(nextElementHeight);

    public void StackLootAnimation(LootAnimation item)
    {
        Carrier.Stack.Add(item);
        if (item.CurrencyAmount is { } amount)
            _onStack.OnNext(amount);
        ShowMaxStackIndicator();
    }

    /// <summary>Shows that the hero can't carry any more items.</summary>
    public void ShowMaxStackIndicator()
    {
        if (IsMainPlayer && !CanStack())
            _charactersIndicatorViewPresenter.ShowMaxStackIndicator(IndicatorSpawnPoint ?? StackRoot);
    }

    /// <inheritdoc cref="LootStack.End"/>
    public void ClearStack()
    {
        Carrier.Stack.End();
        HideMaxStackIndicator();
    }

    /// <inheritdoc cref="LootStack.Straighten"/>
    public void ReApplyStack() => Carrier.Stack.Straighten();

    /// <summary>Returns the items with this currency, the newest first.</summary>
    public List<LootAnimation> GetLootAnimationsFromStackByCurrencyId(string currencyId) =>
        [.. Stack.Reverse().Where(item => item.CurrencyAmount?.Id == currencyId)];

    /// <inheritdoc cref="LootCarrier.Deliver"/>
    public void RemoveLootFromStack(LootAnimation item) => Carrier.Deliver(item);

    public void HideMaxStackIndicator()
    {
        if (IsMainPlayer)
            _charactersIndicatorViewPresenter.HideMaxStackIndicator();
    }

    /// <inheritdoc cref="LootCarrier.DropLoot"/>
    public void DropLoot(Vector3? target = null) => Carrier.DropLoot(target);

    public void DropLootInResourcePanel(LootAnimation? item) => Carrier.DropLootInResourcePanel(item);

    public void DropLootFromStackOnGround(LootAnimation item) => Carrier.DropLootFromStackOnGround(item);

    /// <inheritdoc cref="LootCarrier.DropLootInStackWithVisualClamp"/>
    public void DropLootInStackWithVisualClamp(CurrencyAmount currencyAmount, Vector3 targetPosition) =>
        Carrier.DropLootInStackWithVisualClamp(currencyAmount, targetPosition);

    /// <inheritdoc cref="LootCarrier.ClearLootFromStack"/>
    public void ClearLootFromStack() => Carrier.ClearLootFromStack();

    /// <inheritdoc cref="LootCarrier.DropLootInStockZone(OcCollectionZone, UiStorageErrorView)"/>
    public void DropLootInStockZone(OcCollectionZone collectionZone, UiStorageErrorView? uiStorageErrorView) =>
        Carrier.DropLootInStockZone(collectionZone, uiStorageErrorView);

    /// <inheritdoc cref="LootCarrier.DropLootInStockZone(int, TriggerZone, OcCollectionZone)"/>
    public void DropLootInStockZone(int dropCount, TriggerZone triggerZone, OcCollectionZone collectionZone) =>
        Carrier.DropLootInStockZone(dropCount, triggerZone, collectionZone);

    /// <inheritdoc cref="LootCarrier.DropLootFromStockZone"/>
    public void DropLootFromStockZone(IEnumerable<CurrencyAmount>? requiredCurrencyAmount, TriggerZone triggerZone,
        StockZone stockZone, Action? complete, Action<CurrencyAmount>? started = null) =>
        Carrier.DropLootFromStockZone(requiredCurrencyAmount, triggerZone, stockZone, complete, started);
}
