using Game.Ui;

namespace Game.Workshops;

/// <summary>Shows the progress of kitchens, and when a dish is finished.</summary>
public sealed class ResourceRecipesExecuteSystem(GameContext context, IRecipesService recipes) : IUpdateSystem
{
    private readonly Group<GameEntity> _kitchens =
        context.GetGroup(GameMatcher.AllOf(GameMatcher.ResourceRecipes).NoneOf(GameMatcher.Destroyed));

    public void Update()
    {
        using var _ = _kitchens.GetEntities(out var entities);
        foreach (var entity in entities)
        {
            if (entity.BuildingView.BuildingView.Level > 0
                && entity.ResourceRecipes.Data.UiCraftProgressView is { } view)
            {
                Show(entity, view);
            }
        }
    }

    private void Show(GameEntity entity, UiCraftProgressView view)
    {
        if (entity.BuildingView.BuildingView.HasUpgradeProcess)
        {
            view.ShowTimerWithAnimation(false);
            view.ShowButtonCraftWithAnimation(false);
        }
        else if (recipes.GetActiveCraft(entity) is not { } craft)
        {
            view.AttentionState.SetState(EAttentionState.None, checkState: true);
            view.ShowTimerWithAnimation(false);
        }
        else if (recipes.HasActiveTimer(entity, craft.RecipeId, out var left, out var total, out var _))
        {
            view.IconCurrency.Picture = view.IconDone.Picture = recipes.GetRecipeIcon(craft.RecipeId);
            view.ShowTimerWithAnimation(left > 0);
            view.AttentionState.SetState(left > 0 ? EAttentionState.None : EAttentionState.Simple, checkState: true);
            if (left > 0)
                view.UiTimeUpdate.UpdateTimer(left, total);
        }
    }
}
