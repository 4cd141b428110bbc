using R3;

namespace Game.Goods;

/// <summary>Goods on a back: rows of columns, each row behind the one before.</summary>
/// <param name="root">The lower end of the first column.</param>
/// <param name="most">Items that fit on it.</param>
public sealed class LootStack(Func<Transform> root, Func<int> most)
{
    private readonly List<LootAnimation> _items = [];
    private readonly List<LootAnimation> _reserved = [];
    private readonly List<LootAnimation> _left = [];
    private readonly Subject<Unit> _changed = new();
    private float _placedSize;

    /// <summary>Items one above the other.</summary>
    public int ColumnHeight { get; set; } = 10;

    public float ColumnWidth { get; set; } = 0.5f;

    /// <summary>Columns side by side.</summary>
    public int RowWidth { get; set; } = 1;

    /// <summary>Who can carry more than fits into so many rows has smaller items on his back.</summary>
    public int MostRows { get; set; } = int.MaxValue;

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<LootAnimation> Items => _items;

    /// <summary>Something has been added, announced or taken away.</summary>
    public Observable<Unit> Changed => _changed;

    /// <summary>All that it holds, what is on its way to it, and what was left behind.</summary>
    public IEnumerable<CurrencyAmount> Load =>
        _items.Concat(_reserved).Concat(_left).Select(static item => item.CurrencyAmount).OfType<CurrencyAmount>();

    /// <summary>Room that isn't taken either by what is still on its way.</summary>
    public int Free => most() - _items.Count - _reserved.Count;

    private float Size => MathF.Min(1, MathF.Cbrt((float)ColumnHeight * RowWidth * MostRows / Math.Max(1, most())));

    public void Reserve(LootAnimation item)
    {
        _left.Remove(item);
        _reserved.Add(item);
        _changed.OnNext(Unit.Default);
    }

    /// <summary>Where the next item belongs.</summary>
    public Vector3 PlaceOfNext(float height)
    {
        var size = Size;
        var across = (int)MathF.Round(RowWidth / size);
        var (row, place) = Math.DivRem(_items.Count, across * (int)MathF.Round(ColumnHeight / size));
        var column = place % across;
        for (var below = _items.Count - across; below >= _items.Count - place; below -= across)
            height += _items[below].LootData.SizeInStack;
        var back = root();
        // Whoever has a basket has small things in it.
        size *= back.LocalScale.X;
        var width = ColumnWidth * size;
        return back.Position + back.Up * (height * size) - back.Forward * (row * width)
            + back.Right * ((column - (across - 1) / 2f) * width);
    }

    public void Add(LootAnimation item)
    {
        _reserved.Remove(item);
        // Whoever has learned to carry more meanwhile has smaller items on his back, also those that are there already.
        if (_items.Count > 0 && Size != _placedSize)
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

    /// <summary>It lies where its carrier will come by again, and is still his.</summary>
    public void Leave(LootAnimation item)
    {
        _left.Add(item);
        Remove(item);
    }

    /// <summary>
    /// Also what is still on its way or was left behind: whoever comes in his place has all of it on his back.
    /// </summary>
    public void End()
    {
        LootAnimation[] all = [.. _items, .. _reserved, .. _left];
        _items.Clear();
        _reserved.Clear();
        _left.Clear();
        foreach (var item in all)
            item.DestroyProcess();
    }

    /// <summary>Closes the gaps.</summary>
    public void Straighten()
    {
        var items = _items.ToArray();
        _items.Clear();
        foreach (var item in items)
            Place(item);
    }

    private void Place(LootAnimation item)
    {
        var place = PlaceOfNext(item.LootData.SizeInStack);
        item.Object.SetParent(root().Object, keepWorldPlace: false);
        item.Transform.Position = place;
        _placedSize = Size;
        item.Transform.LocalScale = new Vector3(_placedSize);
        item.Transform.Forward = item.LootData.ShouldRotateInStack ? root().Up : root().Right;
        _items.Add(item);
    }
}
