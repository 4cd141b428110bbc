/*
 * Gives a building its entity: the view is added and linked before the roles on its object join.
 */
using Engine.Composition;
using Game.EcsCore;
using Game.ObjectComponents;

namespace Game.Models.Buildings;

public class BuildingView : EntityView
{
    public void CreateEntity(GameContext gameContext, Container container)
    {
        var entity = gameContext.CreateEntity();
        entity.AddBuildingView(this);
        Link(entity);
        Object.JoinRoles(entity, container);
    }
}
