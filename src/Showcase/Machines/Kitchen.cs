/*
 * Sets up a kitchen that starts cooking its first recipe as soon as the level runs; the steps then
 * finish the dish and claim it, in that order.
 */
using Game.Workshops;

namespace Showcase.Machines;

/// <summary>A dish is being cooked. When it is done, the kitchen calls the hero.</summary>
public sealed class Kitchen : HomeBuildingExhibit
{
    private const string Id = "BuildingKitchen";

    private IRecipesService Recipes => Owner.Services.Get<IRecipesService>();

    private Crafting Crafting => Owner.Services.Get<Crafting>();

    private GameEntity Building => GetRole<OcResourceRecipes>(Id).Entity;

    protected override Vector2 HeroPosition => new(3.6f, -7.6f);

    protected override IEnumerable<(string Id, Vector2 Position, int Level)> Buildings => [(Id, new(0, -5), 2)];

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Done", () => Recipes.SpeedUp(Building, skipTime: 100000)),
        new("Taken", () => Crafting.Claim(Building)),
    ];

    protected override void Begin()
    {
        // The building must offer at least one recipe, since the first is taken without a check.
        Recipes.HasRecipeData(Building, out var recipes);
        var recipe = recipes[0].RecipeBld;
        // The hero earns exactly the ingredients beforehand, so that he can pay for the dish in
        // Buy.
        foreach (var need in Recipes.GetRecipeResourceDataById(recipe)!.InResources)
            Owner.Earn(need.Id, (int)need.Amount);
        Crafting.Buy(Building, recipe);
    }
}
