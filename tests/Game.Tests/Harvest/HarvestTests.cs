/*
 * Checks what happens to a tree when it is hit: the wood it pays, the stage it shows, its regrowth
 * or final removal, and the axe level it demands. The constructor sets up a Village whose fake
 * currency controller notes each payment in _yields, adds the hero and starts the level. AddTree
 * then places a ready tree in the running level, tests hit it through ApplyDamage, and Play lets
 * time pass.
 */
using Game.Goods;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Tests.Buildings;
using Game.Units;

namespace Game.Tests.Harvest;

public sealed class HarvestTests : IDisposable
{
    private static readonly CurrencyData Wood = new() { Name = "Wood" };

    private readonly List<long> _yields = [];
    private readonly CharacterView _hero = new();
    private readonly Village _village;

    public HarvestTests()
    {
        _village = new Village(Fake.For<ICurrencyController>((nameof(ICurrencyController.AddCurrency),
            (CurrencyAmount yield, bool _, bool _, bool _) => _yields.Add(yield.Amount))));
        // The hero carries the main player's tag and is added before the level starts.
        _village.Add(new SceneObject("Hero") { Tag = CharactersHelper.MainPlayerTag, Components = { _hero } });
        _village.StartLevel();
    }

    public void Dispose() => _village.Dispose();

    /// <summary>
    /// The running total is rounded down and each hit pays the difference. With 50 health, 7 wood
    /// and 10 damage, the totals 1.4, 2.8, 4.2, 5.6 and 7 give 1, 1, 2, 1 and 2. Hits that earn
    /// nothing yet make no payment, so 1 wood over four hits appears once, and damage beyond the
    /// remaining health earns nothing extra.
    /// </summary>
    [Theory]
    [InlineData(100, 10, 30, new long[] { 3, 3, 3, 1 })]
    [InlineData(100, 1, 25, new long[] { 1 })]
    [InlineData(50, 7, 10, new long[] { 1, 1, 2, 1, 2 })]
    [InlineData(30, 5, 100, new long[] { 5 })]
    public void Each_hit_pays_its_share_and_all_of_them_pay_the_whole_amount(float health, long amount, float damage,
        long[] expectedYields)
    {
        var tree = AddTree(health, amount);
        // Ends when the tree is felled. No time passes in the loop, so the tree cannot grow again
        // meanwhile.
        while (tree.CanCollect)
            tree.ApplyDamage(damage, _hero, isBaseTarget: true);

        Assert.Equal(expectedYields, _yields);
    }

    [Fact]
    public void A_felled_tree_is_a_stump_until_it_has_grown_again()
    {
        var tree = AddTree(100, 10);
        // Leaves 60 of 100 health, which shows stage 2 of 0 to 3. The next hit takes exactly the
        // rest and leads to stage 0.
        tree.ApplyDamage(40, _hero, isBaseTarget: true);
        Assert.Equal(2, tree.GetLevelView().CurrentLevel);

        tree.ApplyDamage(60, _hero, isBaseTarget: true);
        Assert.Equal(0, tree.GetLevelView().CurrentLevel);
        Assert.False(tree.CanCollect);

        // Regrowth is bracketed: not yet after 9 seconds, but complete after 10.5, with full
        // health and the last stage at once.
        _village.Play(9);
        Assert.False(tree.CanCollect);

        _village.Play(1.5);
        Assert.Equal(3, tree.GetLevelView().CurrentLevel);
        Assert.True(tree.CanCollect);
        Assert.Equal(100f, tree.CurrentHealth);
    }

    [Fact]
    public void What_is_cleared_for_good_is_remembered_and_vanishes()
    {
        var clearedGuids = new List<string>();
        _village.Container.Signals.Subscribe<SignalCollectedResourceDestroyGuid>(signal => clearedGuids.Add(signal.Guid));
        var tree = AddTree(10, 1, growsAgain: false);

        tree.ApplyDamage(10, _hero, isBaseTarget: true);
        // The second hit strikes a tree that is already cleared. It must cause neither another
        // signal nor another save.
        tree.ApplyDamage(10, _hero, isBaseTarget: true);

        Assert.Equal(["old oak"], clearedGuids);
        Assert.Equal(1, _village.SaveCount);
        Assert.False(tree.IsAlive);

        // The tree counts as dead right after the hit, but its object is expected to be gone only
        // after some time has passed.
        _village.Play(1.5);
        Assert.False(tree.Exists());
    }

    [Fact]
    public void A_weak_axe_does_nothing_and_the_player_is_told_why_when_he_asks()
    {
        var requiredLevels = new List<int>();
        _village.Container.Signals.Subscribe<SignalShowRequiredUpgradeLevel>(signal => requiredLevels.Add(signal.RequiredLevel));
        var tree = AddTree(100, 10);
        tree.RequiresUpgradeType = EUpgradeSequenceType.ObjectsDamageItemTypeAxe;
        tree.RequiresUpgradeLevel = 2;
        var axe = new UpgradeSequenceDto { Type = EUpgradeSequenceType.ObjectsDamageItemTypeAxe, Level = 1 };
        _hero.UpgradeSequenceDtoList.Add(axe);

        // A hit with too weak an axe is ignored silently. The required level is announced by
        // CheckApplyDamageCondition below, so repeated hits do not flood the player with messages.
        tree.ApplyDamage(50, _hero, isBaseTarget: true);
        Assert.Equal(100, tree.CurrentHealth);
        Assert.Empty(requiredLevels);

        // The upgrade levels are counted from 0, but the player sees them from 1.
        Assert.False(tree.CheckApplyDamageCondition(_hero, isBaseTarget: true));
        Assert.Equal([3], requiredLevels);

        // The hero's list holds this same object, so raising its level takes effect without adding
        // it again.
        axe.Level = 2;
        tree.ApplyDamage(50, _hero, isBaseTarget: true);
        Assert.Equal(50, tree.CurrentHealth);
    }

    private InteractiveObject AddTree(float health, long amount, bool growsAgain = true)
    {
        var tree = Grove.CreateTree("old oak", new CurrencyAmount(Wood, amount), health, growsAgain);
        _village.Add(tree.Object);
        // The tree was created outside the container, so it gets its services here, before its
        // level view is initialised.
        _village.Container.Inject(tree);
        tree.InitLevelView();
        return tree;
    }
}
