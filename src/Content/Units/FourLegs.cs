/*
 * Names the parts of four-legged animals and builds them as nested scene objects, so that a child
 * moves along with its parent.
 */
namespace Content.Units;

/// <summary>The parts of four-legged animals. Animation clips refer to them by these names.</summary>
public static class FourLegs
{
    public const string Body = "Body";
    public const string Head = "Head";
    public const string FrontLeft = "FrontLeft";
    public const string FrontRight = "FrontRight";
    public const string BackLeft = "BackLeft";
    public const string BackRight = "BackRight";

    /// <summary>
    /// The joint is relative to the parent, so a child's joint counts from this part's joint, not
    /// from the ground.
    /// </summary>
    internal static SceneObject Part(string name, Mesh mesh, Vector3 joint, params ReadOnlySpan<SceneObject> children)
    {
        var part = new SceneObject(name)
        {
            Transform = { LocalPosition = joint },
            Components = { new MeshRenderer(mesh) { IsDynamic = true } },
        };
        foreach (var child in children)
            part.Children.Add(child);
        return part;
    }
}
