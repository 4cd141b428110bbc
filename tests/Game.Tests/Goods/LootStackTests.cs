using Game.Effects;
using Game.Goods;

namespace Game.Tests.Goods;

public sealed class LootStackTests : IDisposable
{
    private readonly CurrencyWorld _purse = new();

    public void Dispose() => _purse.Dispose();

    [Fact]
    public void Goods_lie_in_columns_and_close_the_gap_when_one_is_taken()
    {
        var root = _purse.Loop.Stage.Add(new SceneObject("Back")).Transform;
        var stack = new LootStack(() => root, static () => 4) { ColumnHeight = 2, ColumnWidth = 0.5f };
        var pool = _purse.Container.Get<PoolController>();
        var items = Enumerable.Range(0, 3).Select(_ => pool.SpawnLootAnimation(_purse.Some("Wood", 1).Currency!)).ToList();
        stack.Reserve(items[0]);
        Assert.Equal(3, stack.SpaceLeft);

        items.ForEach(stack.Add);
        Assert.Equal(1, stack.SpaceLeft);

        var first = items[0].Transform.Position;
        var second = items[1].Transform.Position;
        var behind = items[2].Transform.Position;
        Assert.True(second.Y > first.Y && behind.Y == first.Y);
        Assert.Equal(first - 0.5f * Vector3.UnitZ, behind);

        stack.Remove(items[0]);
        stack.Straighten();
        Assert.Equal([first, second], stack.Items.Select(static item => item.Transform.Position));
    }

    [Fact]
    public void A_hero_who_can_carry_much_has_more_and_smaller_items_in_the_same_space()
    {
        var root = _purse.Loop.Stage.Add(new SceneObject("Back")).Transform;
        var most = 8;
        var stack = new LootStack(() => root, () => most) { ColumnHeight = 2, RowWidth = 2, MaxRows = 2 };
        var pool = _purse.Container.Get<PoolController>();
        var items = Enumerable.Range(0, 64).Select(_ => pool.SpawnLootAnimation(_purse.Some("Wood", 1).Currency!)).ToList();

        items.Take(8).ToList().ForEach(stack.Add);
        var usual = Measure();
        Assert.Equal(8, stack.Items.Select(static item => item.Transform.Position).Distinct().Count());

        most = 64;
        items.Skip(8).ToList().ForEach(stack.Add);
        Assert.Equal(64, stack.Items.Select(static item => item.Transform.Position).Distinct().Count());

        var dense = Measure();
        Assert.True(dense.X < 2 * usual.X && dense.Y <= usual.Y && dense.Z < 2 * usual.Z, $"{dense} instead of {usual}");

        stack.Remove(items[0]);
        Assert.Equal(Vector3.One, items[0].Transform.LocalScale);

        Vector3 Measure() => stack.Items.Select(static item => item.Transform.Position).Aggregate(Vector3.Max)
            - stack.Items.Select(static item => item.Transform.Position).Aggregate(Vector3.Min)
            + new Vector3(0, stack.Items[0].LootData.SizeInStack * stack.Items[0].Transform.LocalScale.Y, 0);
    }
}
