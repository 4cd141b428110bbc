using Game.Goods;
using Game.Saves;
using Game.World;

namespace Game.Workshops;

/// <summary>How the player has something made: he pays with goods, waits, and takes it away.</summary>
public sealed class Crafting(IRecipesService recipes, ICurrencyController currencyController, ITimeProvider timeProvider)
{
    /// <returns>False if the building is busy or something is missing; then nothing was paid.</returns>
    public bool Buy(GameEntity building, string recipeId)
    {
        if (recipes.GetActiveCraft(building) is not null || recipes.GetRecipeResourceDataById(recipeId) is not { } recipe
            || !currencyController.HasCurrency(recipe.InResources))
            return false;
        // First the work: whoever sees the goods go and looks for a free kitchen shall not find this one.
        recipes.StartCraft(building, new RecipeDataVo { RecipeId = recipeId, StartDateTime = timeProvider.UtcNow });
        currencyController.SpendCurrencies(recipe.InResources);
        return true;
    }

    /// <returns>What was made; null if there is nothing to take, or not yet.</returns>
    public Gift? Claim(GameEntity building)
    {
        if (recipes.GetActiveCraft(building) is not { RecipeId: var id }
            || !recipes.HasActiveTimer(building, id, out var left, out _, out _) || left > 0)
            return null;
        recipes.Claim(building);
        return currencyController.Give(recipes.GetRecipeResourceDataById(id)?.OutResources);
    }
}
