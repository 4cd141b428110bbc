/*
 * Keeps the unit's load as a list whose order is also its layout: an item's index decides its
 * column and height. ReserveStackPlace holds room for an item on its way, and StackLootAnimation
 * turns that into a piled item; DropLoot, DropLootInStockZone and ClearLootFromStack take items
 * off again through RemoveLootFromStack. Removing one leaves the others where they are, so gaps
 * stay until ReApplyStack is called. Steps that run later work on a copy of the list taken when
 * they were planned, since the list changes under them.
 */
using System.Numerics;
using Engine.Composition;
using Engine.Scenes;
using Engine.Tweens;
using Game.Controllers.Ads;
using Game.Controllers.Currencies;
using Game.Models.Currency;
using Game.Models.Loot;
using Game.Settings;
using Game.Signals;
using R3;

namespace Game.Models.Character;

/// <summary>What the unit carries on its back: columns of loot items, each behind the one before.</summary>
public partial class CharacterView
{
    private const double LongestDropStep = 0.1;

    private static readonly Layer FxLayer = Layer.Named("3dFx");

    private readonly List<LootAnimation> _stack = [];
    private readonly List<LootAnimation> _reservedStackPlace = [];
    private readonly Subject<CurrencyAmount> _onStack = new();

    [Inject]
    private readonly GameData? _gameData = null;

    [Inject]
    private readonly ICurrencyController? _currencyController = null;

    private Sequence? _dropTween;

    /// <summary>The lower end of the stack; the unit itself where it has none of its own.</summary>
    public Transform StackRoot => StackRootObject ?? Transform;

    public Transform? StackRootObject { get; init; }

    /// <summary>The oldest item first.</summary>
    public IReadOnlyList<LootAnimation> Stack => _stack;

    public Observable<CurrencyAmount> OnStack => _onStack;

    /// <summary>It stands in a zone that gives out what it dropped.</summary>
    public bool HasDropTriggerZoneActive { get; set; }

    /// <summary>
    /// At least 1, because GetStackPosition divides by it; 10 without game data.
    /// </summary>
    private int ColumnHeight => Math.Max(1, _gameData?.playerStackMaxHeight ?? 10);

    /// <summary>There is room, also for what is still on its way.</summary>
    public bool CanStack() => _stack.Count + _reservedStackPlace.Count < MaxStack;

    public bool IsEmptyStack() => _stack.Count == 0;

    /// <summary>It has something and isn't giving it away yet.</summary>
    public bool CanDrop() => _stack.Count > 0 && _dropTween is null or { IsOver: true };

    public void ReserveStackPlace(LootAnimation item) => _reservedStackPlace.Add(item);

    /// <summary>Where the next item belongs.</summary>
    public Vector3 GetStackPosition(float nextElementHeight)
    {
        // With 10 to a column and 23 items, the next belongs in column 2, on top of items 20 to 22
        // and two element widths behind the root.
        var column = _stack.Count / ColumnHeight;
        return StackRoot.Position + StackRoot.Up * (GetStackHeight(column) + nextElementHeight)
            - StackRoot.Forward * (column * (_gameData?.stackElementWidth ?? 0.5f));
    }

    /// <summary>
    /// Sums from the column's first item to the end of the stack, which is the height of that
    /// column only if it is the last.
    /// </summary>
    public float GetStackHeight(int column) =>
        _stack.Skip(column * ColumnHeight).Sum(static item => item.LootData.SizeInStack);

    public void StackLootAnimation(LootAnimation item)
    {
        // Released here, or the item would count twice when CanStack is asked below.
        _reservedStackPlace.Remove(item);
        Pile(item);
        if (item.CurrencyAmount is { } amount)
            _onStack.OnNext(amount);
        if (IsMainPlayer && !CanStack())
            _indicators?.ShowMaxStackIndicator(item.Transform);
    }

    /// <summary>Closes the gaps.</summary>
    public void ReApplyStack()
    {
        var items = _stack.ToArray();
        // Emptied first, because Pile works out each place from what is in the list by then.
        // OnStack stays silent, as nothing new has come.
        _stack.Clear();
        foreach (var item in items)
            Pile(item);
    }

    /// <summary>The newest first.</summary>
    public List<LootAnimation> GetLootAnimationsFromStackByCurrencyId(string currencyId)
    {
        var found = _stack.FindAll(item => item.CurrencyAmount?.Id == currencyId);
        found.Reverse();
        return found;
    }

    public void RemoveLootFromStack(LootAnimation item)
    {
        // An item that DropLootInStockZone sent off no longer stacks and has been settled in its
        // pile by now, so it keeps its parent.
        if (_stack.Remove(item) && item.ShouldStack)
            item.Object.SetParent(null, keepWorldPlace: true);
    }

    public void HideMaxStackIndicator()
    {
        if (IsMainPlayer)
            _indicators?.HideMaxStackIndicator();
    }

    /// <summary>Gives away all that it carries, the top first: to the purse, or to a place on the ground.</summary>
    public void DropLoot(Vector3? target = null)
    {
        // Items that the broken-off drop hadn't reached are still in the stack and go with this
        // one.
        _dropTween?.Kill();
        var items = _stack.AsEnumerable().Reverse().ToArray();
        // With a longest duration of 1, five items start 0.1 apart but twenty only 0.05, so a big
        // load doesn't take longer to get going.
        var step = (float)Math.Min(LongestDropStep, (_gameData?.maxDropDuration ?? 1) / Math.Max(1, items.Length));
        var drop = new Sequence();
        for (var i = 0; i < items.Length; i++)
        {
            var item = items[i];
            drop.Insert(i * step, Change.Wait(0, () =>
            {
                if (target is not { } place)
                {
                    DropLootInResourcePanel(item);
                    return;
                }

                item.SetFlyPosition(place);
                item.SetNeedCheckPlayerMainDropTriggerZoneActive(true);
                DropLootFromStackOnGround(item);
            }));
        }

        _dropTween = drop;
        drop.OnComplete(HideMaxStackIndicator).EndWith(this);
    }

    public void DropLootInResourcePanel(LootAnimation? item)
    {
        if (!item.Exists())
            return;
        item.SetLayer(FxLayer);
        // The item stays in the stack, and takes up room, until it arrives; only then is its
        // amount credited.
        item.FlyToResourcesPanel(StackRoot, arrived =>
        {
            if (arrived.CurrencyAmount is { } amount)
                _currencyController?.AddCurrency(amount);
            RemoveLootFromStack(arrived);
            arrived.DestroyProcess();
            if (_stack.Count == 0)
                _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialResourceConverted));
        });
    }

    public void DropLootFromStackOnGround(LootAnimation item)
    {
        if (item.CurrencyAmount is { } amount)
            item.DropOnTheGround(amount);
        RemoveLootFromStack(item);
    }

    /// <summary>Receives goods. Where there isn't a place for each, some items are worth more.</summary>
    public void DropLootInStackWithVisualClamp(CurrencyAmount currencyAmount, Vector3 targetPosition)
    {
        var free = MaxStack - _stack.Count;
        if (free <= 0 || _currencyController is not { } currencies)
            return;
        var total = currencyAmount.Amount;
        var count = Math.Min(total, free);
        for (var i = 0; i < count; i++)
        {
            // The first item carries the remainder, so nothing is lost: 10 goods on 4 free places
            // become 4, 2, 2 and 2.
            var share = total / count + (i == 0 ? total % count : 0);
            currencies.DropInCharacterStack(new CurrencyAmount(currencyAmount.Currency!, share), targetPosition, this);
        }
    }

    /// <summary>The goods are paid for and vanish, one after the other.</summary>
    public void ClearLootFromStack()
    {
        var items = _stack.AsEnumerable().Reverse().ToArray();
        for (var i = 0; i < items.Length; i++)
        {
            var item = items[i];
            // The wait grows with the index: with a delay of 0.05, the third from the top goes
            // after 0.1.
            Loop.Timers.After(i * item.LootData.LootDropData.SpendDelayInSequence, () =>
            {
                RemoveLootFromStack(item);
                item.DestroyProcess();
            }, unscaled: true).EndWith(item);
        }
    }

    public void ClearStack()
    {
        foreach (var item in _stack.ToArray())
            item.DestroyProcess();
        _stack.Clear();
    }

    private void Pile(LootAnimation item)
    {
        // Worked out before the item joins the list, or its own height would count twice; applied
        // after the change of parent, which would otherwise move the item again.
        var place = GetStackPosition(item.LootData.SizeInStack);
        item.Object.SetParent(StackRoot.Object, keepWorldPlace: false);
        item.Transform.Position = place;
        item.Transform.Forward = item.LootData.ShouldRotateInStack ? StackRoot.Up : StackRoot.Right;
        _stack.Add(item);
    }
}
