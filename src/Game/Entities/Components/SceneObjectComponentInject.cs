namespace Game.Entities;

/// <summary>Makes an entity for a world object that is no building. Only the first of its roles joins it.</summary>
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
