namespace Game.Entities;

public static class ObjectComponentExtensions
{
    /// <summary>Its building stands, and isn't being worked on.</summary>
    public static bool IsAtWork(this ObjectComponent role) =>
        role is { HasEntity: true, Entity.BuildingView.BuildingView.IsAtWork: true };

    /// <summary>Lets every role on the object join the entity, in the order in which the object lists them.</summary>
    public static void JoinRoles(this SceneObject target, GameEntity entity, Container container)
    {
        foreach (var role in target.Components.OfType<IObjectComponent>().ToArray())
        {
            container.Inject(role);
            role.SetEntity(entity);
        }
    }
}
