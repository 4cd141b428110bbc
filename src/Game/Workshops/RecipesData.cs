/*
 * Turns the rows of TableData into two lookups: recipes by id, and for each building its recipes
 * by level. One row can carry both kinds of data, so ApplyData reads the rows twice, first for
 * recipes and then, in ApplyBuildings, for buildings. In both passes an empty cell continues what
 * a row above began, so the order of rows matters. ApplyData needs a filled TableData and rebuilds
 * both lookups from nothing. RecipesService joins them by looking up RecipeBld as a RecipeId.
 */
using Game.Tables;

namespace Game.Workshops;

/// <summary>Table of the recipes with their ingredients and products, and of the buildings and levels that offer them.</summary>
public sealed class RecipesData : DataContainerBase
{
    private readonly Dictionary<string, RecipeResourceData> _recipes = [];
    private readonly Dictionary<string, RecipeBuildingData> _buildings = [];

    public List<RecipeScheme> TableData { get; } = [];

    public IReadOnlyDictionary<string, RecipeResourceData> Recipes => _recipes;

    public IReadOnlyDictionary<string, RecipeBuildingData> BuildingsRecipeData => _buildings;

    public override void ApplyData()
    {
        _recipes.Clear();
        _buildings.Clear();
        RecipeResourceData? recipe = null;
        foreach (var row in TableData.InRecords(static row => row.RecipeId, static row => row.InRes))
        {
            // An empty RecipeId adds another ingredient to the recipe above: rows (soup, carrot 2)
            // and (empty, water 1) give one soup with two ingredients. The first row read must
            // therefore have an id. An id that returns later resumes its recipe and replaces its
            // product.
            if (row.RecipeId.Length > 0)
            {
                if (!_recipes.TryGetValue(row.RecipeId, out recipe))
                {
                    recipe = new RecipeResourceData();
                    _recipes.Add(row.RecipeId, recipe);
                }

                recipe.OutResources = GameData.DeserializeCurrencyAmount(row.OutRes, row.OutResAmount);
            }

            GameData.DeserializeAndAddCurrencyAmount(row.InRes, row.InResAmount, recipe!.InResources);
        }

        ApplyBuildings();
    }

    private void ApplyBuildings()
    {
        // Rows before the first BuildingId go into this object, which isn't in _buildings, so no
        // lookup finds them.
        var building = new RecipeBuildingData();

        // If the level is empty, that of the row above applies, even if it belongs to another building.
        var level = 0;
        foreach (var row in TableData.InRecords(static row => row.BuildingId, static row => row.RecipeBld))
        {
            if (row.BuildingId.Length > 0 && !_buildings.TryGetValue(row.BuildingId, out building))
            {
                building = new RecipeBuildingData();
                _buildings.Add(row.BuildingId, building);
            }

            // Zero counts as empty: rows (A, 2), (empty, 0) and (B, 0) put their recipes at level
            // 2, B's too.
            if (row.UnlockBldLevel > 0)
                level = row.UnlockBldLevel;

            // Empty cells are dropped, so a recipe without technologies gets an empty list, which
            // IsAvailable in RecipesService accepts.
            string[] technologies = [row.RequiredTechnology1, row.RequiredTechnology2];
            building!.Add(level, new RecipeBuildingRecipeData
            {
                RecipeBld = row.RecipeBld,
                RequiredLevel = row.RequiredLevel,
                ProduceTime = row.ProduceTime,
                RequiredTechnology = [.. technologies.Where(static technology => technology.Length > 0)],
            });
        }
    }
}

public sealed record RecipeScheme
{
    public string RecipeId { get; init; } = "";

    [Refers(ReferenceKind.Currency)]
    public string InRes { get; init; } = "";

    public int InResAmount { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string OutRes { get; init; } = "";

    public int OutResAmount { get; init; }

    [Refers(ReferenceKind.Building)]
    public string BuildingId { get; init; } = "";

    public int UnlockBldLevel { get; init; }

    [Refers(ReferenceKind.Recipe)]
    public string RecipeBld { get; init; } = "";

    /// <summary>Required level of the player.</summary>
    public int RequiredLevel { get; init; }

    [Refers(ReferenceKind.Technology)]
    public string RequiredTechnology1 { get; init; } = "";

    [Refers(ReferenceKind.Technology)]
    public string RequiredTechnology2 { get; init; } = "";

    /// <summary>Crafting time in seconds.</summary>
    public int ProduceTime { get; init; }
}

public sealed class RecipeResourceData
{
    public List<CurrencyAmount> InResources { get; } = [];

    public CurrencyAmount? OutResources { get; internal set; }
}

public sealed class RecipeBuildingData
{
    /// <summary>
    /// Keeps the levels in the order they were first added. HasRecipeData in RecipesService walks
    /// them in this order when it carries a recipe on to later levels.
    /// </summary>
    private readonly OrderedDictionary<int, List<RecipeBuildingRecipeData>> _recipesByLevel = [];

    /// <summary>The recipes by the building level that unlocks them, in the order of the table.</summary>
    public IReadOnlyDictionary<int, List<RecipeBuildingRecipeData>> RecipesByLevel => _recipesByLevel;

    internal void Add(int level, RecipeBuildingRecipeData recipe)
    {
        if (!_recipesByLevel.TryGetValue(level, out var recipes))
        {
            recipes = [];
            _recipesByLevel.Add(level, recipes);
        }

        // Later rows come last, and HasRecipeData prefers the last available recipe of a level.
        recipes.Add(recipe);
    }
}

public sealed record RecipeBuildingRecipeData
{
    public required string RecipeBld { get; init; }

    public int RequiredLevel { get; init; }

    public int ProduceTime { get; init; }

    public IReadOnlyList<string> RequiredTechnology { get; init; } = [];
}
