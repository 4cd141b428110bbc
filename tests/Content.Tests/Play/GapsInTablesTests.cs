/*
 * Takes entries out of the tables, or changes them, and checks that the game copes with what still
 * refers to them. Two tests alter the tables before the scene is built, through StartWith, and so
 * play a whole game with the gap. The other two alter them in a running game, after a craft or a
 * purchase has begun.
 */
using Content.Scenes;
using Game.Equipment;
using Game.Saves;
using Game.Tables;
using Game.UiViews;
using Game.Upgrades;
using Game.Workshops;

namespace Content.Tests.Play;

/// <summary>Remote tables may lack something that the game or a saved game already uses.</summary>
public sealed class GapsInTablesTests
{
    [Fact]
    public void A_technology_without_levels_is_skipped()
    {
        var forgotten = "";
        using var player = StartWith(tables =>
        {
            var lessons = tables.GetDataBase<TechnologiesData>().TechnoData;
            // The technology loses its levels but stays in the unlock order, so the game still
            // comes across its name.
            forgotten = lessons.TechnoUnlockOrderData.Values.First()[0].Type;
            ((IDictionary<string, TechnoSequencesData[]>)lessons.TechnoSequencesData).Remove(forgotten);
        });
        // Creates the record of progress that a saved game would hold for this technology.
        // Reaching level 2 and meeting the lessons then has to get past it.
        player.RunInFrame(() =>
            player.GetService<IUpgradeTechnologiesSequenceController>().GetOrCreateUpgradeSequenceDto(forgotten));
        player.RiseTo(2);
        player.MeetLessons();
        player.Play(2);
        Assert.Empty(player.Errors);
    }

    [Fact]
    public void Swords_with_an_unknown_merge_result_cannot_be_merged()
    {
        Log.ToConsole = false;
        using var player = StartWith(static tables =>
        {
            var things = tables.GetDataBase<ItemsData>().TableData;
            var sword = things.FindIndex(static row => row.ItemID == "Sword_Normal");
            // Only the result is unknown: the swords themselves remain valid, can be owned and can
            // be selected.
            things[sword] = things[sword] with { MergeResult = "Sword_Unknown" };
        });
        player.Play(2);

        player.RunInFrame(() => player.GetService<IInventoryItemsProvider>().AddItems([.. Enumerable.Repeat("Sword_Normal", 3)]));
        player.RunInFrame(() => player.GetService<IUiCharacterItemMergeViewPresenter>().Open(["Weapon"], static () => { }));
        player.WaitForScreen<UiCharacterItemMergeView>();

        var window = player.Screen<UiCharacterItemMergeView>()!;
        // Works on a copy of the list, as pressing a cell may change the collection during the
        // loop.
        foreach (var sword in window.CollectionInventoryCells.GetItems().ToArray())
            player.Press<UiCharacterItemMergeView>(_ => sword.ButtonSelect);
        Assert.All(window.CollectionInventoryCells.GetItems(), static sword => Assert.True(sword.MergeSelected.Active));
        // All three swords are selected, which leaves the unknown result as the reason why the
        // button is locked.
        Assert.False(window.ButtonMerge.Interactable);
        // Errors are allowed here, but only those that name the missing result. An empty list
        // passes too.
        Assert.All(player.Errors, static error => Assert.Contains("mergeResult = Sword_Unknown not found", error));
    }

    [Fact]
    public void A_dish_that_a_kitchen_no_longer_offers_does_not_block_the_others()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var kitchen = player.Building("BuildingKitchen").Entity;
        var recipes = player.GetService<IRecipesService>();
        recipes.StartCraft(kitchen, new RecipeDataVo { RecipeId = "Bread" });
        Assert.NotNull(recipes.GetActiveCraft(kitchen));

        var table = player.GetService<GameData>().GetDataBase<RecipesData>();
        var bread = table.TableData.FindIndex(static row => row.RecipeBld == "Bread");
        // The craft that has begun still asks for "Bread", which no longer matches this row. It
        // must then count as no craft at all, or the kitchen would stay occupied.
        table.TableData[bread] = table.TableData[bread] with { RecipeBld = "Stew" };
        table.ApplyData();
        Assert.Null(recipes.GetActiveCraft(kitchen));
    }

    [Fact]
    public void A_paid_technology_that_no_longer_takes_time_can_be_claimed()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Give("RegularCoins", 10_000);
        var lessons = player.GetService<TechnologyPurchases>();
        var levels = player.GetService<ITechnologiesDataProvider>().GetTechnoSequencesData();
        // Needs a lesson that takes time, as the test removes that time later, and one that the
        // 10,000 coins can pay for.
        var id = levels.Keys.First(id => lessons.NextOf(id).LearnTime > 0 && lessons.CanBuy(id));
        Assert.True(lessons.Buy(id));

        // Changes the first level, the one just bought. No time is played afterwards, so the claim
        // succeeds only if the new duration counts and not the one at the purchase.
        levels[id][0] = levels[id][0] with { LearnTime = 0 };
        Assert.True(lessons.Claim(id));
    }

    private static HomePlayer StartWith(Action<GameData> change) => new(play: (scene, project) =>
    {
        // The order matters: whatever the scene reads from the tables while it is built must
        // already show the gap.
        change(project.Get<GameData>());
        LogicScene.Build(scene, project);
    });
}
