using Engine.Drawing;
using Engine.Loop;
using Game.Buildings;
using Game.Goods;
using Game.Harvest;
using Game.Rewards;
using Game.Trade;
using Game.Workshops;
using Game.World;

namespace Game.Units;

/// <summary>
/// Marks, and whatever he can take or whom he can go to. Whoever clicks on a coin or an axe mostly sees the ground beside it.
/// </summary>
internal sealed class ClickableThings(GameLoop loop)
{
    /// <summary>How high one clicks on signs and prices, and how far from the middle of their mark.</summary>
    private const float Sign = 1.1f, Price = 0.5f, MarkRadius = 1.35f;

    /// <summary>How high one clicks on people, and how far from their middle.</summary>
    private const float Person = 2.1f, Elbow = 0.5f;

    /// <summary>How far from the middle of a coin, or of a heap or a chest, one still clicks on it.</summary>
    private const float Coin = 0.5f, Heap = 1.2f;

    /// <summary>With its open lid; a tool in its block is as high.</summary>
    private const float Chest = 1.6f;

    public IEnumerable<ClickTarget> Find(List<TriggerZone> marks)
    {
        // Nobody is led onto a price from beside it, unless that is his task.
        foreach (var mark in marks)
            yield return new ClickTarget(mark, IsPrice(mark) ? Price : Sign, IsTask(mark) ? ClickedWay.Clear : MarkRadius, mark);
        foreach (var loot in loop.Stage.FindAll<LootAnimation>().Where(static loot => loot.IsForHero))
            yield return new ClickTarget(loot, Coin, Coin);
        foreach (var thing in loop.Stage.FindAll<CollectableObject>())
            yield return new ClickTarget(thing, Chest, Heap);
        foreach (var thing in loop.Stage.FindAll<Plaything>())
            yield return new ClickTarget(thing, Coin, Coin);
        foreach (var pile in loop.Stage.FindAll<OcCollectionZone>())
        {
            if (pile is { StockZone: { IsEmpty: false } goods, CollectTriggerZone: { } mark })
                yield return new ClickTarget(goods, Coin, Heap, mark);
        }

        foreach (var queue in loop.Stage.FindAll<CharacterFormation>())
        {
            var mark = queue.Object.GetInParents<BuildingView>() is { } shop ? UseOf(shop, marks) : null;
            foreach (var customer in queue.Character)
                yield return new ClickTarget(customer, Person, Elbow, mark);
            if (queue.Seller is { } seller)
                yield return new ClickTarget(seller, Person, Elbow, mark);
        }

        // Over their heads one sees ground that is far behind them. Past his own soldiers he is sent on.
        foreach (var person in loop.Stage.FindAll<CharacterView>().Where(static person => person.IsBot || person.IsEnemy))
            yield return new ClickTarget(person, Person, Elbow);
        foreach (var chest in loop.Stage.FindAll<OcRwChest>())
        {
            if (chest is { IsActive: true, PlacementView: { } look, ActivateTriggerZone: { } mark }
                && look.Object.GetInChildren<MeshRenderer>() is { } box)
                yield return new ClickTarget(box, Chest, Heap, mark);
        }
    }

    /// <summary>
    /// Where his task is paid, or else where something would happen now. Prices are what plots are clicked for, not houses.
    /// </summary>
    public static TriggerZone? UseOf(BuildingView building, List<TriggerZone> marks)
    {
        var own = marks.FindAll(mark => mark.Object.GetInParents<BuildingView>() == building);
        return own.Find(IsTask) ?? own.Find(mark =>
            building.Level == 0 || (!IsPrice(mark) && mark.HasUseFor?.Invoke() != false));
    }

    private static bool IsPrice(TriggerZone mark) => mark.CanvasTriggerZone is CanvasBuild;

    private static bool IsTask(TriggerZone mark) => IsPrice(mark) && mark.IsForTask?.Invoke() == true;
}
