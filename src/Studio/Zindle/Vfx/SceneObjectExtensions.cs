namespace Zindle.Vfx;

public static class SceneObjectExtensions
{
    /// <summary>The names from the root down, for messages; also for objects that are gone.</summary>
    public static string GetScenePath(this SceneObject? sceneObject) =>
        sceneObject.Exists() ? sceneObject.Path : "Cannot extract path from destroyed object";

    /// <inheritdoc cref="GetScenePath(SceneObject?)"/>
    public static string GetScenePath(this Transform? transform) => GetScenePath(transform?.Object);
}
