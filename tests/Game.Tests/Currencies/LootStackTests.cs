/*
 * Checks how LootStack arranges carried goods and counts its free places. Pooled items are
 * reserved, added and removed, and their positions are compared.
 */
using System.Numerics;
using Engine.Scenes;
using Game.Controllers.Pools;
using Game.Models.Character;

namespace Game.Tests.Currencies;

public sealed class LootStackTests : IDisposable
{
    private readonly Purse _purse = new();

    public void Dispose() => _purse.Dispose();

    [Fact]
    public void Goods_lie_in_columns_and_close_the_gap_when_one_is_taken()
    {
        var root = _purse.Loop.Stage.Add(new SceneObject("Back")).Transform;
        var stack = new LootStack(() => root, static () => 4) { ColumnHeight = 2, ColumnWidth = 0.5f };
        var pool = _purse.Container.Get<PoolController>();
        var items = Enumerable.Range(0, 3).Select(_ => pool.SpawnLootAnimation(_purse.Some("Wood", 1).Currency!)).ToList();
        stack.Reserve(items[0]);
        // A reservation takes one of the four places before the item arrives.
        Assert.Equal(3, stack.Free);

        items.ForEach(stack.Add);
        // Three items leave one place free, so the reserved item isn't counted twice.
        Assert.Equal(1, stack.Free);
        var (first, second, behind) = (items[0].Transform.Position, items[1].Transform.Position, items[2].Transform.Position);
        Assert.True(second.Y > first.Y && behind.Y == first.Y);
        // Columns hold two items, so the third starts a new one behind.
        Assert.Equal(first - 0.5f * Vector3.UnitZ, behind);

        stack.Remove(items[0]);
        // Moves the remaining items into the first places.
        stack.Straighten();
        Assert.Equal([first, second], stack.Items.Select(static item => item.Transform.Position));
    }
}
