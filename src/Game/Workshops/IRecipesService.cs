using Game.Saves;
using R3;

namespace Game.Workshops;

/// <summary>
/// Recipes of buildings, and what is being crafted there: one recipe at a time, also while the game is closed. Returned
/// lists are reused by the next call.
/// </summary>
public interface IRecipesService
{
    /// <summary>Raised when the player has collected a product.</summary>
    Observable<GameEntity> OnClaim { get; }

    RecipeBuildingData? GetRecipeBuildingDataById(string buildingId);

    /// <summary>Returns the crafting time and the requirements of a recipe at this building.</summary>
    RecipeBuildingRecipeData? GetRecipeBuildingRecipeDataById(GameEntity entity, string recipeId);

    /// <summary>Returns the ingredients and the product of a recipe.</summary>
    RecipeResourceData? GetRecipeResourceDataById(string recipeId);

    /// <returns>Id of the active or an available recipe for these goods. Null if there is none.</returns>
    string? FindRecipe(GameEntity entity, string currencyId);

    Picture? GetRecipeIcon(string recipeId);

    /// <summary>Returns the ids of all goods that can be crafted at the building now.</summary>
    IReadOnlyList<string> GetAllOutResFromAvailable(GameEntity entity);

    /// <summary>
    /// Lists the newest recipe that the player can use for each level of the building. If there is none for a level yet, the
    /// one of the level before it is repeated.
    /// </summary>
    bool HasRecipeData(GameEntity entity, out IReadOnlyList<RecipeBuildingRecipeData> recipes);

    /// <summary>Returns the craft that is in progress, or finished and not yet collected.</summary>
    RecipeDataVo? GetActiveCraft(GameEntity entity);

    /// <summary>Starts a craft, unless there is already one at the building.</summary>
    void StartCraft(GameEntity entity, RecipeDataVo craft);

    /// <summary>Removes the craft. The caller has to give the product to the player.</summary>
    void Claim(GameEntity entity);

    /// <param name="leftTime">Remaining seconds. Negative if the craft was finished a while ago.</param>
    /// <returns>Whether there is a craft of this recipe at the building.</returns>
    bool HasActiveTimer(GameEntity entity, string recipeId, out int leftTime, out int totalTime,
        out DateTime completeDateTime);

    /// <param name="skipTime">Time to skip, in seconds.</param>
    void SpeedUp(GameEntity entity, int skipTime);
}
