namespace Game.Entities;

public static class ObjectComponentExtensions
{
    /// <summary>Whether the building is built and not being upgraded.</summary>
    public static bool IsAtWork(this ObjectComponent role) =>
        role is { HasEntity: true, Entity.Building.IsAtWork: true };

    /// <summary>Adds all roles of the object to the entity, in their order on the object.</summary>
    public static void JoinRoles(this SceneObject target, GameEntity entity, Container container)
    {
        foreach (var role in target.Components.OfType<IObjectComponent>().ToArray())
        {
            container.Inject(role);
            role.SetEntity(entity);
        }
    }
}
