namespace Engine.Drawing;

/// <summary>
/// Squares that cover, as seen from the sun, all moving shadow casters. Shadows on the ground are drawn into two textures
/// in turn, and are wiped from the older one where the squares were two frames ago.
/// </summary>
public sealed class ShadowPatches
{
    /// <summary>Slightly more than the radius of a shadow caster, since shadows have soft edges.</summary>
    private const float RadiusFactor = 1.1f;

    /// <summary>
    /// A square from -1 to 1. Its Z is 1, so that an instance's matrix can add the offset
    /// from the shadow caster's origin to its centre.
    /// </summary>
    private static readonly Mesh Square = new("Patch",
        [CornerAt(-1, -1), CornerAt(1, -1), CornerAt(1, 1), CornerAt(-1, 1)], [0, 1, 2, 0, 2, 3]);

    private Vector3 _right;
    private Vector3 _up;

    public MeshBatches Current { get; private set; } = new();

    /// <summary>The squares of the previous frame.</summary>
    public MeshBatches Previous { get; private set; } = new();

    /// <summary>The squares of the frame before the previous one.</summary>
    public MeshBatches Oldest { get; private set; } = new();

    internal void StartFrame(Vector3 toSun)
    {
        (Current, Previous, Oldest) = (Oldest, Current, Previous);
        Current.Clear();

        _right = Vector3.Normalize(Vector3.Cross(toSun, Vector3.UnitZ)) * RadiusFactor;
        _up = Vector3.Normalize(Vector3.Cross(_right, toSun)) * RadiusFactor;
    }

    /// <param name="shadow">
    /// Instance of the shadow. The square has the same origin, so the shader moves both to the same height on the ground.
    /// </param>
    internal void Add(Vector3 center, float radius, in MeshInstance shadow)
    {
        ref var square = ref Current.Add(Square);
        square.X = new Vector4(_right.X * radius, _up.X * radius, center.X - shadow.X.W, shadow.X.W);
        square.Y = new Vector4(_right.Y * radius, _up.Y * radius, center.Y - shadow.Y.W, shadow.Y.W);
        square.Z = new Vector4(_right.Z * radius, _up.Z * radius, center.Z - shadow.Z.W, shadow.Z.W);
    }

    private static Vertex CornerAt(float x, float y) => new(new Vector3(x, y, 1), Vector3.UnitZ, rgba8: 0);
}
