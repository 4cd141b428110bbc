using Engine.Composition;
using Engine.Scenes;

namespace Game.ObjectComponents;

public static class ObjectComponentExtensions
{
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
