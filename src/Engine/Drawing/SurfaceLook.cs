namespace Engine.Drawing;

/// <summary>
/// Colours and normals of a mesh while it is simplified: how visibly they change when an edge is collapsed, and how they
/// are blended then.
/// </summary>
internal sealed class SurfaceLook(WeldedMesh mesh)
{
    /// <summary>Cost of a flipped triangle. A colour that turns from white to black costs 1.</summary>
    private const float FlipCost = 0.5f;

    /// <summary>Cost of a normal that changes by 90 degrees.</summary>
    private const float NormalCost = 0.1f;

    /// <summary>Largest decrease of the cosine between the normal of a corner and that of its triangle.</summary>
    private const float MaxNormalDeviation = 0.08f;

    /// <summary>How much two corners differ in colour and normal; 1 is the difference between black and white.</summary>
    public static float Difference(in Vertex a, in Vertex b)
    {
        var difference = 0;
        for (var shift = 0; shift < 24; shift += 8)
        {
            var partOfA = (int)(a.Rgba8 >> shift & 255);
            var partOfB = (int)(b.Rgba8 >> shift & 255);
            difference = Math.Max(difference, Math.Abs(partOfA - partOfB));
        }

        return difference / 255f + NormalCost * (1 - Vector3.Dot(a.Normal, b.Normal));
    }

    /// <summary>Error from changed colours and flipped triangles when one end of an edge moves to a position.</summary>
    public float ChangeAt(int point, int other, Vector3 position)
    {
        var change = 0f;
        foreach (var face in mesh.FacesOf[point])
        {
            if (mesh.CornerAt(face, other) >= 0)
                continue;

            var corner = mesh.CornerAt(face, point);
            var second = WeldedMesh.Next(corner);
            var third = WeldedMesh.Next(second);
            var oldCross = mesh.Cross(face);
            var newCross = Vector3.Cross(mesh.PositionOf(second) - position, mesh.PositionOf(third) - position);
            var isFlipped = Vector3.Dot(oldCross, newCross) < -0.1f * oldCross.Length() * newCross.Length();
            change = MathF.Max(change, isFlipped ? FlipCost : LookChange(point, other, mesh.Corners[corner]));
        }

        return Vector3.Distance(mesh.Positions[point], position) * change;
    }

    /// <summary>
    /// Interpolates colour and normal between the ends of the edge where the surface is smooth. Flat surfaces keep theirs.
    /// </summary>
    public void Blend(int face, ref Vertex corner, ReadOnlySpan<(Vertex One, Vertex Other)> ends, float fraction)
    {
        foreach (var (one, other) in ends)
        {
            if (!LooksLike(one, corner) && !LooksLike(other, corner))
                continue;

            // Two opposite normals would add up to zero.
            var normal = Vector3.Normalize(Vector3.Lerp(one.Normal, other.Normal, fraction) + one.Normal * 1e-3f);
            var cross = mesh.Cross(face);
            if (Vector3.Dot(cross, corner.Normal - normal) > MaxNormalDeviation * cross.Length())
                continue;

            var color = Color.Lerp(Color.FromRgba8(one.Rgba8), Color.FromRgba8(other.Rgba8), fraction);
            corner = new Vertex(corner.Position, normal, color.ToRgba8());
            return;
        }
    }

    private static bool LooksLike(in Vertex a, in Vertex b) => a.Rgba8 == b.Rgba8 && a.Normal == b.Normal;

    /// <summary>How much the look of a corner changes, compared with the most similar corner on the edge.</summary>
    private float LookChange(int from, int to, in Vertex own)
    {
        var minDifference = 1f;
        foreach (var face in mesh.FacesOf[from])
        {
            var otherCorner = mesh.CornerAt(face, to);
            if (otherCorner < 0)
                continue;

            var nearCorner = mesh.Corners[mesh.CornerAt(face, from)];
            var replacement = LooksLike(nearCorner, own) ? mesh.Corners[otherCorner] : nearCorner;
            minDifference = MathF.Min(minDifference, Difference(own, replacement));
        }

        return minDifference;
    }
}
