using Game.Saves;
using R3;

namespace Game.Workshops;

/// <summary>
/// What can be made where, and what is being made: one thing at a building. It goes on while the game is closed. Lists
/// are the service's own and hold until the next question.
/// </summary>
public interface IRecipesService
{
    /// <summary>What was made has been taken away.</summary>
    Observable<GameEntity> OnClaim { get; }

    RecipeBuildingData? GetRecipeBuildingDataById(string buildingId);

    /// <summary>How long the building needs for it, and what opens it there.</summary>
    RecipeBuildingRecipeData? GetRecipeBuildingRecipeDataById(GameEntity entity, string recipeId);

    /// <summary>What goes in and what comes out.</summary>
    RecipeResourceData? GetRecipeResourceDataById(string recipeId);

    /// <returns>The id of the recipe by which a good is made there, or could be; null if none brings it.</returns>
    string? FindRecipe(GameEntity entity, string currencyId);

    Picture? GetRecipeIcon(string recipeId);

    /// <summary>The ids of all that can be made at a building now.</summary>
    IReadOnlyList<string> GetAllOutResFromAvailable(GameEntity entity);

    /// <summary>
    /// The newest recipe that the player may use for each level of the building; an older one comes again where a level
    /// has none for him yet.
    /// </summary>
    bool HasRecipeData(GameEntity entity, out IReadOnlyList<RecipeBuildingRecipeData> recipes);

    /// <summary>The craft that runs at a building, or waits there to be taken.</summary>
    RecipeDataVo? GetActiveCraft(GameEntity entity);

    /// <summary>Does nothing to a craft that runs already.</summary>
    void StartCraft(GameEntity entity, RecipeDataVo craft);

    /// <summary>The place is free again. What was made is the caller's to give out.</summary>
    void Claim(GameEntity entity);

    /// <param name="leftTime">Seconds; less than 0 when it has been done for a while.</param>
    /// <returns>Whether this is being made there.</returns>
    bool HasActiveTimer(GameEntity entity, string recipeId, out int leftTime, out int totalTime,
        out DateTime completeDateTime);

    /// <param name="skipTime">Seconds.</param>
    void SpeedUp(GameEntity entity, int skipTime);
}
