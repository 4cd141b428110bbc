using Game.App;
using Game.Goods;
using Game.Saves;

namespace Game.Workshops;

/// <summary>Lets the player craft goods: pay for the ingredients, wait, and collect the product.</summary>
public sealed class Crafting(
    IRecipesService recipesService,
    ICurrencyController currencyController,
    ITimeProvider timeProvider)
{
    /// <summary>Pays for the ingredients and starts to craft.</summary>
    /// <returns>False if the building is busy or goods are missing. In this case, nothing is paid.</returns>
    public bool Buy(GameEntity building, string recipeId)
    {
        if (recipesService.GetActiveCraft(building) is not null
            || recipesService.GetRecipeResourceDataById(recipeId) is not { } recipe
            || !currencyController.HasCurrency(recipe.InResources))
        {
            return false;
        }

        // Started before the payment, since code that reacts to the payment may look for a free kitchen.
        var craft = new RecipeDataVo { RecipeId = recipeId, StartDateTime = timeProvider.UtcNow };
        recipesService.StartCraft(building, craft);
        currencyController.SpendCurrencies(recipe.InResources);
        return true;
    }

    /// <summary>Gives the finished product to the player.</summary>
    /// <returns>The product, or null if there is none or it isn't finished yet.</returns>
    public PendingReward? Claim(GameEntity building)
    {
        if (recipesService.GetActiveCraft(building) is not { RecipeId: var id }
            || !recipesService.HasActiveTimer(building, id, out var remainingSeconds, out _, out _)
            || remainingSeconds > 0)
        {
            return null;
        }

        recipesService.Claim(building);
        return currencyController.Give(recipesService.GetRecipeResourceDataById(id)?.OutResources);
    }
}
