/*
 * Builds a harvestable tree for the tests, together with the scene objects that display its
 * stages.
 */
using Game.Buildings;
using Game.Entities;
using Game.Harvest;
using Game.Tables;

namespace Game.Tests.Harvest;

internal static class Grove
{
    /// <summary>Creates a tree with a stump and three further stages.</summary>
    public static InteractiveObject CreateTree(string guid, CurrencyAmount yield, float health = 100, bool growsAgain = true)
    {
        // The position in this array is the level that the view reports: 0 is the stump and 3 the
        // whole tree.
        SceneObject[] stages = [new("stump"), new("low"), new("high"), new("whole")];
        var levelView = new LevelView { Levels = LevelViewVo.OneByOne(stages) };
        var tree = new InteractiveObject
        {
            LevelView = levelView,
            ShouldOverrideDataFromConfig = false,
            Health = health,
            CollectedCurrency = yield,
            ShouldRepair = growsAgain,
            ShouldDestroyAfterCollect = !growsAgain,
        };
        var root = new SceneObject("look") { Components = { levelView } };
        foreach (var stage in stages)
            root.Add(stage);

        // The new object need not be returned, since callers reach it as tree.Object. They still
        // have to add it to a stage and inject the tree.
        _ = new SceneObject("Oak") { Components = { tree, new MapGuid(guid) }, Children = { root } };
        return tree;
    }
}
