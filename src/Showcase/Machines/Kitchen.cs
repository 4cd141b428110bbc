using System.Numerics;
using Game.Dto;
using Game.ObjectComponents.Buildings;
using Game.Services.Recipes;
using ProjectContext;

namespace Showcase.Machines;

/// <summary>Something is in the pot. When it is done the kitchen calls for the hero.</summary>
public sealed class Kitchen : MachineExhibit
{
    private const string Id = "BuildingKitchen";

    private IRecipesService Recipes => Owner.Services.Get<IRecipesService>();

    private GameEntity Building => Role<OcResourceRecipes>(Id).Entity;

    protected override Vector2 Visitor => new(3.6f, -7.6f);

    protected override IEnumerable<(string Id, Vector2 Place, int Level)> Places => [(Id, new(0, -5), 2)];

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Done", () => Recipes.SpeedUp(Building, 100000)),
        new("Taken", () => Recipes.Claim(Building)),
    ];

    protected override void Begin()
    {
        Recipes.HasRecipeData(Building, out var recipes);
        Recipes.StartCraft(Building, new RecipeDataVo
        {
            RecipeId = recipes[0].RecipeBld,
            StartDateTime = Owner.Services.Get<ITimeProvider>().UtcNow,
        });
    }
}
