namespace Zindle.Vfx;

public static class SceneObjectExtensions
{
    /// <summary>Returns the path from the root, for messages. Also accepts destroyed objects.</summary>
    public static string GetScenePath(this SceneObject? sceneObject) =>
        sceneObject.Exists() ? sceneObject.Path : "Cannot extract path from destroyed object";

    /// <inheritdoc cref="GetScenePath(SceneObject?)"/>
    public static string GetScenePath(this Transform? transform) => GetScenePath(transform?.Object);
}
