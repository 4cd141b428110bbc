/*
 * Checks where LootStack places the items that a hero carries, and how it counts free space. Items
 * come from the real pool of a CurrencyWorld, which isn't loaded because no balance matters here.
 * Each test creates a stack on an empty root object, adds items and compares their positions.
 */
using Game.Effects;
using Game.Goods;

namespace Game.Tests.Goods;

public sealed class LootStackTests : IDisposable
{
    private readonly CurrencyWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Goods_lie_in_columns_and_close_the_gap_when_one_is_taken()
    {
        var root = _world.Loop.Stage.Add(new SceneObject("Back")).Transform;
        var stack = new LootStack(() => root, static () => 4) { ColumnHeight = 2, ColumnWidth = 0.5f };
        var items = SpawnItems(3);
        // A reserved item takes up space before it arrives. Adding it later must not count it
        // again: 4 - 3 items leaves 1.
        stack.Reserve(items[0]);
        Assert.Equal(3, stack.SpaceLeft);

        items.ForEach(stack.Add);
        Assert.Equal(1, stack.SpaceLeft);

        var first = items[0].Transform.Position;
        var second = items[1].Transform.Position;
        var behind = items[2].Transform.Position;
        Assert.True(second.Y > first.Y);
        Assert.Equal(first.Y, behind.Y);
        // Two items fill the first column, so the third starts a new one, a column width further
        // back.
        Assert.Equal(first - 0.5f * Vector3.UnitZ, behind);

        stack.Remove(items[0]);
        // Closes the gap: the remaining two move into the places of the first column.
        stack.Straighten();
        Assert.Equal([first, second], stack.Items.Select(static item => item.Transform.Position));
    }

    [Fact]
    public void A_hero_who_can_carry_much_has_more_and_smaller_items_in_the_same_space()
    {
        var root = _world.Loop.Stage.Add(new SceneObject("Back")).Transform;
        // The stack asks for this through a function, so the change to 64 below reaches the
        // existing stack.
        var capacity = 8;
        var stack = new LootStack(() => root, () => capacity) { ColumnHeight = 2, RowWidth = 2, MaxRows = 2 };
        var items = SpawnItems(64);

        items.Take(8).ToList().ForEach(stack.Add);
        var sizeOfFew = MeasureSize();
        Assert.Equal(8, GetPositions().Distinct().Count());

        capacity = 64;
        items.Skip(8).ToList().ForEach(stack.Add);
        Assert.Equal(64, GetPositions().Distinct().Count());

        var sizeOfMany = MeasureSize();
        // Eight items fill 2 * 2 * 2 places. If 64 take half the spacing, four in a row span 3 *
        // 0.5 = 1.5 of the old steps instead of 1, hence the limit of twice the size.
        Assert.True(sizeOfMany.X < 2 * sizeOfFew.X && sizeOfMany.Y <= sizeOfFew.Y && sizeOfMany.Z < 2 * sizeOfFew.Z,
            $"{sizeOfMany} instead of {sizeOfFew}");

        // An item that leaves the stack must get its full size back, as it may be used elsewhere.
        stack.Remove(items[0]);
        Assert.Equal(Vector3.One, items[0].Transform.LocalScale);

        IEnumerable<Vector3> GetPositions() => stack.Items.Select(static item => item.Transform.Position);

        Vector3 MeasureSize()
        {
            var item = stack.Items[0];
            // Positions only span from item to item, so one item's height is added: two full items
            // and four half ones then come out equally high.
            var itemHeight = item.LootData.SizeInStack * item.Transform.LocalScale.Y;
            var max = GetPositions().Aggregate(Vector3.Max);
            var min = GetPositions().Aggregate(Vector3.Min);
            return max - min + new Vector3(0, itemHeight, 0);
        }
    }

    private List<LootAnimation> SpawnItems(int count)
    {
        var pool = _world.Container.Get<PoolController>();
        var wood = _world.Amount("Wood", 1).Currency!;
        return [.. Enumerable.Range(0, count).Select(_ => pool.SpawnLootAnimation(wood))];
    }
}
