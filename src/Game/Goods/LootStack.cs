using Game.Tables;
using R3;

namespace Game.Goods;

/// <summary>
/// The items that a unit carries on its back. They form columns, and each row of columns is behind the previous one.
/// </summary>
/// <param name="root">Returns the bottom of the first row.</param>
/// <param name="maxItems">Returns the maximum number of items.</param>
public sealed class LootStack(Func<Transform> root, Func<int> maxItems)
{
    private readonly List<LootAnimation> _items = [];
    private readonly List<LootAnimation> _reservedItems = [];
    private readonly List<LootAnimation> _itemsOnGround = [];
    private readonly Subject<Unit> _changed = new();
    private float _currentScale;

    /// <summary>Items in a column.</summary>
    public int ColumnHeight { get; set; } = 10;

    public float ColumnWidth { get; set; } = 0.5f;

    /// <summary>Columns in a row.</summary>
    public int RowWidth { get; set; } = 1;

    /// <summary>Maximum number of rows. If the unit can carry more, all items are scaled down.</summary>
    public int MaxRows { get; set; } = int.MaxValue;

    /// <summary>The carried items, in the order in which they were added.</summary>
    public IReadOnlyList<LootAnimation> Items => _items;

    /// <summary>Raised when an item was added, reserved or removed.</summary>
    public Observable<Unit> Changed => _changed;

    /// <summary>Amounts of all items that are carried, are flying to the stack or were left on the ground.</summary>
    public IEnumerable<CurrencyAmount> Load => _items.Concat(_reservedItems).Concat(_itemsOnGround)
        .Select(static item => item.CurrencyAmount).OfType<CurrencyAmount>();

    /// <summary>Number of items that can still be added. Items that are flying here count as added.</summary>
    public int SpaceLeft => maxItems() - _items.Count - _reservedItems.Count;

    /// <summary>Scale with which the maximum number of items fits into the rows.</summary>
    private float ItemScale =>
        MathF.Min(1, MathF.Cbrt((float)ColumnHeight * RowWidth * MaxRows / Math.Max(1, maxItems())));

    public void Reserve(LootAnimation item)
    {
        _itemsOnGround.Remove(item);
        _reservedItems.Add(item);
        _changed.OnNext(Unit.Default);
    }

    /// <summary>Returns the world position of the next item.</summary>
    /// <param name="itemHeight">Height of the next item.</param>
    public Vector3 GetNextPosition(float itemHeight)
    {
        var itemScale = ItemScale;
        var columnsInRow = (int)MathF.Round(RowWidth / itemScale);
        var itemsInColumn = (int)MathF.Round(ColumnHeight / itemScale);
        var (row, indexInRow) = Math.DivRem(_items.Count, columnsInRow * itemsInColumn);
        var column = indexInRow % columnsInRow;

        // Adds the items below it. An item is on top of the one that was added a number of columns before it.
        var height = itemHeight;
        var firstInRow = _items.Count - indexInRow;
        for (var below = _items.Count - columnsInRow; below >= firstInRow; below -= columnsInRow)
            height += _items[below].LootData.SizeInStack;

        // The root is scaled down for units that have a basket.
        var bottom = root();
        var scale = itemScale * bottom.LocalScale.X;
        var columnWidth = ColumnWidth * scale;
        return bottom.Position + bottom.Up * (height * scale) - bottom.Forward * (row * columnWidth)
            + bottom.Right * ((column - (columnsInRow - 1) / 2f) * columnWidth);
    }

    public void Add(LootAnimation item)
    {
        _reservedItems.Remove(item);

        // If the unit can carry more than before, the existing items have to shrink as well.
        if (_items.Count > 0 && ItemScale != _currentScale)
            Straighten();

        Place(item);
        _changed.OnNext(Unit.Default);
    }

    public void Remove(LootAnimation item)
    {
        if (!_items.Remove(item))
            return;

        if (item.ShouldStack)
            item.Object.SetParent(null, keepWorldPlace: true);
        item.Transform.LocalScale = Vector3.One;
        _changed.OnNext(Unit.Default);
    }

    /// <summary>Removes an item that the unit leaves on the ground. It still counts as part of its load.</summary>
    public void LeaveOnGround(LootAnimation item)
    {
        _itemsOnGround.Add(item);
        Remove(item);
    }

    /// <summary>
    /// Destroys all items, including those that are flying here or were left on the ground. The hero's next object gets all
    /// of them in its stack.
    /// </summary>
    public void End()
    {
        LootAnimation[] allItems = [.. _items, .. _reservedItems, .. _itemsOnGround];
        _items.Clear();
        _reservedItems.Clear();
        _itemsOnGround.Clear();
        foreach (var item in allItems)
            item.DestroyProcess();
    }

    /// <summary>Moves the items to their positions again, which closes gaps.</summary>
    public void Straighten()
    {
        var items = _items.ToArray();
        _items.Clear();
        foreach (var item in items)
            Place(item);
    }

    private void Place(LootAnimation item)
    {
        var position = GetNextPosition(item.LootData.SizeInStack);
        item.Object.SetParent(root().Object, keepWorldPlace: false);
        item.Transform.Position = position;
        _currentScale = ItemScale;
        item.Transform.LocalScale = new Vector3(_currentScale);
        item.Transform.Forward = item.LootData.ShouldRotateInStack ? root().Up : root().Right;
        _items.Add(item);
    }
}
