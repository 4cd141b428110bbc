using System.Numerics;
using Engine.Composition;
using Engine.Scenes;
using Game.Models.Currency;
using Game.Models.Loot;
using Game.Settings;
using R3;

namespace Game.Models.Character;

/// <summary>What the unit carries on its back: columns of loot items, each behind the one before.</summary>
public partial class CharacterView
{
    private readonly List<LootAnimation> _stack = [];
    private readonly List<LootAnimation> _reservedStackPlace = [];
    private readonly Subject<CurrencyAmount> _onStack = new();

    [Inject]
    private readonly GameData? _gameData = null;

    /// <summary>The lower end of the stack; the unit itself where it has none of its own.</summary>
    public Transform StackRoot => StackRootObject ?? Transform;

    public Transform? StackRootObject { get; init; }

    /// <summary>The oldest item first.</summary>
    public IReadOnlyList<LootAnimation> Stack => _stack;

    public Observable<CurrencyAmount> OnStack => _onStack;

    /// <summary>It stands in a zone that gives out what it dropped.</summary>
    public bool HasDropTriggerZoneActive { get; set; }

    /// <summary>There is room, also for what is still on its way.</summary>
    public bool CanStack() => _stack.Count + _reservedStackPlace.Count < MaxStack;

    public void ReserveStackPlace(LootAnimation item) => _reservedStackPlace.Add(item);

    /// <summary>Where the next item belongs.</summary>
    public Vector3 GetStackPosition(float nextElementHeight)
    {
        var column = _stack.Count / ColumnHeight;
        return StackRoot.Position + StackRoot.Up * (GetStackHeight(column) + nextElementHeight)
            - StackRoot.Forward * (column * (_gameData?.stackElementWidth ?? 0.5f));
    }

    public float GetStackHeight(int column) =>
        _stack.Skip(column * ColumnHeight).Sum(static item => item.LootData.SizeInStack);

    public void StackLootAnimation(LootAnimation item)
    {
        _reservedStackPlace.Remove(item);
        var place = GetStackPosition(item.LootData.SizeInStack);
        item.Object.SetParent(StackRoot.Object, keepWorldPlace: false);
        item.Transform.Position = place;
        item.Transform.Forward = item.LootData.ShouldRotateInStack ? StackRoot.Up : StackRoot.Right;
        _stack.Add(item);
        if (item.CurrencyAmount is { } amount)
            _onStack.OnNext(amount);
    }

    private int ColumnHeight => Math.Max(1, _gameData?.playerStackMaxHeight ?? 10);
}
