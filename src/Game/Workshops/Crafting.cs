using Game.App;
using Game.Goods;
using Game.Saves;

namespace Game.Workshops;

/// <summary>Lets the player craft goods: pay for the ingredients, wait, and collect the product.</summary>
public sealed class Crafting(IRecipesService recipes, ICurrencyController currencyController, ITimeProvider timeProvider)
{
    /// <summary>Pays for the ingredients and starts to craft.</summary>
    /// <returns>False if the building is busy or goods are missing. In this case, nothing is paid.</returns>
    public bool Buy(GameEntity building, string recipeId)
    {
        if (recipes.GetActiveCraft(building) is not null || recipes.GetRecipeResourceDataById(recipeId) is not { } recipe
            || !currencyController.HasCurrency(recipe.InResources))
        {
            return false;
        }

        // Started before the payment, since code that reacts to the payment may look for a free kitchen.
        recipes.StartCraft(building, new RecipeDataVo { RecipeId = recipeId, StartDateTime = timeProvider.UtcNow });
        currencyController.SpendCurrencies(recipe.InResources);
        return true;
    }

    /// <summary>Gives the finished product to the player.</summary>
    /// <returns>The product, or null if there is none or it isn't finished yet.</returns>
    public PendingReward? Claim(GameEntity building)
    {
        if (recipes.GetActiveCraft(building) is not { RecipeId: var id }
            || !recipes.HasActiveTimer(building, id, out var remainingSeconds, out _, out _) || remainingSeconds > 0)
        {
            return null;
        }

        recipes.Claim(building);
        return currencyController.Give(recipes.GetRecipeResourceDataById(id)?.OutResources);
    }
}
