using Game.App;

namespace Game.Entities;

/// <summary>Creates an entity for an object that isn't a building. Only the first role of the object is added.</summary>
public sealed class SceneObjectComponentInject : InjectedSceneComponent
{
    public void Construct(GameContext gameContext, Container container)
    {
        if (Get<IObjectComponent>() is not { } role)
            return;

        var entity = gameContext.CreateEntity();
        container.Inject(role);
        role.SetEntity(entity);
    }
}
