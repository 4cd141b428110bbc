/*
 * Connects a kitchen's trigger zone, craft button and level to each other. Entering or leaving the
 * zone shows or hides the button, a click opens the craft window, and each level change runs Show
 * again. Zone and view are both optional.
 */
using Game.Buildings;
using Game.Ui;
using R3;

namespace Game.Workshops;

/// <summary>Offers the recipes of a kitchen while the hero stands at it.</summary>
public sealed class ResourceRecipesAddedReactiveSystem(GameContext gameContext, IUiCraftViewPresenter craftWindow,
    ILocalizationSetter localizationSetter) : ABuildingRoleSystem(gameContext, GameMatcher.ResourceRecipes)
{
    protected override void Connect(GameEntity entity)
    {
        var kitchen = entity.ResourceRecipes.Data;
        var building = entity.Building;
        if (kitchen.ActivateUiTriggerZone is { } uiZone)
        {
            uiZone.OnActivate.Subscribe(_ => ShowButton(entity, true)).EndWith(building);
            uiZone.OnDeactivate.Subscribe(_ => ShowButton(entity, false)).EndWith(building);
        }

        if (kitchen.UiCraftProgressView is { } view)
        {
            view.ButtonCraft.Clicked.Subscribe(_ => craftWindow.Open(entity)).EndWith(view.ButtonCraft);
            view.ButtonCraft.Object.Active = false;
            localizationSetter.InitLocalizable(view);
        }

        // Applies the current level at once, since the subscription below is for changes.
        Show(kitchen, building.Level);
        building.OnLevelChange.Subscribe(level => Show(kitchen, level)).EndWith(building);
    }

    private static void ShowButton(GameEntity entity, bool isVisible)
    {
        // During an upgrade the zone has no effect on the button, which
        // ResourceRecipesExecuteSystem keeps hidden.
        if (!entity.Building.HasUpgradeProcess)
            entity.ResourceRecipes.Data.UiCraftProgressView?.ShowButtonCraftWithAnimation(isVisible);
    }

    private static void Show(OcResourceRecipes kitchen, int level)
    {
        kitchen.ActivateUiTriggerZone?.Object.Active = level > 0;
        if (kitchen.UiCraftProgressView is not { } view)
            return;

        view.Object.Active = level > 0;
        // Brings the button back after a level change if the zone is active at that moment.
        // Without a zone it stays hidden.
        view.ShowButtonCraftWithAnimation(kitchen.ActivateUiTriggerZone?.IsActive == true);
    }
}
