/*
 * Polls the kitchens on each Update and shows one of three states: upgrading, idle or crafting. It
 * keeps no progress itself but asks IRecipesService each time. The craft button is only hidden
 * here; ResourceRecipesAddedReactiveSystem shows it.
 */
using Game.Ui;

namespace Game.Workshops;

/// <summary>Shows the progress of kitchens, and when a dish is finished.</summary>
public sealed class ResourceRecipesExecuteSystem(GameContext gameContext, IRecipesService recipesService) : IUpdateSystem
{
    private readonly Group<GameEntity> _kitchens =
        gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.ResourceRecipes).NoneOf(GameMatcher.Destroyed));

    public void Update()
    {
        using var _ = _kitchens.GetEntities(out var entities);
        foreach (var entity in entities)
        {
            if (entity.Building.Level > 0
                && entity.ResourceRecipes.Data.UiCraftProgressView is { } view)
            {
                Show(entity, view);
            }
        }
    }

    private void Show(GameEntity entity, UiCraftProgressView view)
    {
        // Checked first, so an upgrade hides the timer even while a craft is running. The craft
        // itself isn't touched.
        if (entity.Building.HasUpgradeProcess)
        {
            view.ShowTimerWithAnimation(false);
            view.ShowButtonCraftWithAnimation(false);
        }
        else if (recipesService.GetActiveCraft(entity) is not { } craft)
        {
            view.AttentionState.SetState(EAttentionState.None, checkState: true);
            view.ShowTimerWithAnimation(false);
        }
        else if (recipesService.HasActiveTimer(entity, craft.RecipeId, out var remainingSeconds, out var totalSeconds,
            out _))
        {
            var icon = recipesService.GetRecipeIcon(craft.RecipeId);
            view.IconDone.Picture = icon;
            view.IconCurrency.Picture = icon;

            // HasActiveTimer stays true after the end, so a finished dish keeps its attention mark
            // until the craft is removed. With 30 of 90 seconds left the timer shows; at 0 or
            // below the mark replaces it.
            var isDone = remainingSeconds <= 0;
            view.ShowTimerWithAnimation(!isDone);
            view.AttentionState.SetState(isDone ? EAttentionState.Simple : EAttentionState.None, checkState: true);
            if (!isDone)
                view.UiTimeUpdate.UpdateTimer(remainingSeconds, totalSeconds);
        }
    }
}
