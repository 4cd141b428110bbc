using Game.Dto;
using Game.Settings.Tables;

namespace Game.Services.Recipes;

/// <summary>What is crafted where.</summary>
public interface IRecipesService
{
    RecipeResourceData? GetRecipeResourceDataById(string recipeId);

    /// <summary>The craft that runs at a building.</summary>
    RecipeDataVo? GetActiveCraft(GameEntity entity);

    /// <summary>The ids of all that can be made at a building now.</summary>
    IReadOnlyList<string> GetAllOutResFromAvailable(GameEntity entity);
}
