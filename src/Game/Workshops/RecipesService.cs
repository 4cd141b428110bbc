/*
 * Decides which recipes a building offers, and tracks its running craft. The recipes come from
 * RecipesData, while crafts lie in the saved game by building guid, so a building has one at most.
 * No countdown is kept: HasActiveTimer derives the remaining time from the saved start. StartCraft
 * adds a craft, SpeedUp moves its start, and Claim removes it and then raises OnClaim.
 */
using Game.App;
using Game.Saves;
using Game.Tables;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.Workshops;

/// <inheritdoc/>
public sealed class RecipesService(
    SignalBus signalBus,
    GameData gameData,
    IPlayerService playerService,
    IGameDataController gameDataController,
    ITimeProvider timeProvider,
    IUpgradeTechnologiesSequenceController research,
    ITechnologiesUpgradeProvider technologyUpgrades) : IRecipesService
{
    private readonly Subject<GameEntity> _onClaim = new();
    private readonly List<string> _products = [];
    /// <summary>
    /// Shared buffer that HasRecipeData hands out and refills on each call, also when called by
    /// FindRecipe or GetAllOutResFromAvailable. Callers must copy the list to keep it.
    /// </summary>
    private readonly List<RecipeBuildingRecipeData> _recipes = [];

    public Observable<GameEntity> OnClaim => _onClaim;

    private RecipesData Table => gameData.GetDataBase<RecipesData>();

    private Dictionary<string, RecipeDataVo> Crafts => gameDataController.CurrentGameData.LevelVo.RecipesProgress;

    public RecipeBuildingData? GetRecipeBuildingDataById(string buildingId) =>
        Table.BuildingsRecipeData.GetValueOrDefault(buildingId);

    /// <summary>
    /// Searches all levels, whatever the building or player has reached, so a running craft is
    /// still found when HasRecipeData no longer offers its recipe.
    /// </summary>
    public RecipeBuildingRecipeData? GetRecipeBuildingRecipeDataById(GameEntity entity, string recipeId) =>
        GetRecipeBuildingDataById(entity.Building.BuildingData.Id)?.RecipesByLevel.Values
            .SelectMany(static recipes => recipes).FirstOrDefault(recipe => recipe.RecipeBld == recipeId);

    public RecipeResourceData? GetRecipeResourceDataById(string recipeId) => Table.Recipes.GetValueOrDefault(recipeId);

    public string? FindRecipe(GameEntity entity, string currencyId)
    {
        HasRecipeData(entity, out var recipes);
        var activeRecipeId = GetActiveCraft(entity)?.RecipeId ?? "";
        // The running recipe comes first, so it wins over an offered one with the same product.
        return recipes.Select(static recipe => recipe.RecipeBld).Prepend(activeRecipeId)
            .FirstOrDefault(id => GetRecipeResourceDataById(id)?.OutResources?.Id == currencyId);
    }

    public Picture? GetRecipeIcon(string recipeId) => GetRecipeResourceDataById(recipeId)?.OutResources?.Currency?.Icon;

    /// <summary>
    /// The returned list is refilled by the next call, and a product can occur in it more than
    /// once.
    /// </summary>
    public IReadOnlyList<string> GetAllOutResFromAvailable(GameEntity entity)
    {
        _products.Clear();
        HasRecipeData(entity, out var recipes);
        foreach (var recipe in recipes)
        {
            if (GetRecipeResourceDataById(recipe.RecipeBld)?.OutResources is { } product)
                _products.Add(product.Id);
        }

        return _products;
    }

    /// <summary>
    /// Picks one recipe for each level the building has reached: the last available one, or else
    /// the one picked before. With a at level 1, a locked b at level 2, and c and d available at
    /// level 3, a building of level 3 gets a, a, d. Levels before the first available recipe add
    /// nothing. If the result is false, the list is empty.
    /// </summary>
    public bool HasRecipeData(GameEntity entity, out IReadOnlyList<RecipeBuildingRecipeData> recipes)
    {
        recipes = _recipes;
        _recipes.Clear();
        var building = entity.Building;
        if (GetRecipeBuildingDataById(building.BuildingData.Id) is not { } buildingRecipes)
            return false;

        RecipeBuildingRecipeData? newestRecipe = null;
        foreach (var (level, levelRecipes) in buildingRecipes.RecipesByLevel)
        {
            if (building.Level < level)
                continue;

            newestRecipe = levelRecipes.LastOrDefault(IsAvailable) ?? newestRecipe;
            if (newestRecipe is not null)
                _recipes.Add(newestRecipe);
        }

        return _recipes.Count > 0;
    }

    /// <summary>
    /// Reading can change the saved game: a craft whose recipe is gone from either lookup is
    /// removed, which frees the building for another.
    /// </summary>
    public RecipeDataVo? GetActiveCraft(GameEntity entity)
    {
        var guid = entity.Building.Guid;
        if (!Crafts.TryGetValue(guid, out var craft))
            return null;

        if (Table.Recipes.ContainsKey(craft.RecipeId) && GetRecipeBuildingRecipeDataById(entity, craft.RecipeId) is not null)
            return craft;

        // The saved game comes from a version that had this recipe, or offered it at this building.
        Crafts.Remove(guid);
        return null;
    }

    public void StartCraft(GameEntity entity, RecipeDataVo craft)
    {
        // A craft already running at this building stays, and the new one is ignored.
        Crafts.TryAdd(entity.Building.Guid, craft);
        signalBus.Fire<SignalSaveGame>();
    }

    public void Claim(GameEntity entity)
    {
        // The removal also guards against claiming twice. It comes before OnClaim, so subscribers
        // find the building free.
        if (!Crafts.Remove(entity.Building.Guid))
            return;

        signalBus.Fire<SignalSaveGame>();
        _onClaim.OnNext(entity);
    }

    /// <summary>
    /// Also returns true once the time is up, with a leftTime of 0 or less: of 60 seconds, 15 are
    /// left after 45, and -10 after 70. Fractions are cut off, so 0.4 seconds count as 0.
    /// </summary>
    public bool HasActiveTimer(GameEntity entity, string recipeId, out int leftTime, out int totalTime,
        out DateTime completeDateTime)
    {
        leftTime = 0;
        totalTime = 0;
        completeDateTime = timeProvider.UtcNow;
        if (GetActiveCraft(entity) is not { } craft || craft.RecipeId != recipeId
            || GetRecipeBuildingRecipeDataById(entity, recipeId) is not { } recipe)
        {
            return false;
        }

        craft.StartDateTime = timeProvider.GetStart(craft.StartDateTime);
        totalTime = recipe.ProduceTime;
        completeDateTime = craft.StartDateTime.AddSeconds(totalTime);
        leftTime = (int)(completeDateTime - timeProvider.UtcNow).TotalSeconds;
        return true;
    }

    public void SpeedUp(GameEntity entity, int skipTime)
    {
        if (GetActiveCraft(entity) is not { } craft)
            return;

        // An earlier start means an earlier end: with 60 seconds from 12:00:00, skipping 20 moves
        // the end from 12:01:00 to 12:00:40.
        craft.StartDateTime = craft.StartDateTime.AddSeconds(-skipTime);
        signalBus.Fire<SignalSaveGame>();
    }

    private bool IsAvailable(RecipeBuildingRecipeData recipe) =>
        recipe.RequiredLevel <= playerService.Player.Level.CurrentValue && recipe.RequiredTechnology.All(IsResearched);

    /// <summary>Whether the technology is researched. Some effects determine this themselves.</summary>
    private bool IsResearched(string technology)
    {
        var record = research.GetOrCreateUpgradeSequenceDto(technology);
        var row = research.GetTechnologiesDataProvider().GetTechnoSequencesDataById(technology, record.level);
        var effect = technologyUpgrades.GetTechnologiesUpgrade(row.Type);
        // Only a positive answer of the effect decides. Without an effect, or if it reports
        // nothing or incomplete, the research record does.
        if (effect?.CheckAdditionComplete(technology, out var isComplete) == true && isComplete)
            return true;

        return research.IsDone(record);
    }
}
