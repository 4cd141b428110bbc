namespace Engine.Drawing;

/// <summary>
/// Sum of many planes that tells how far a point lies from all of them: squared distances, weighted by triangle area.
/// </summary>
internal readonly record struct ErrorQuadric(
    double Xx,
    double Xy,
    double Xz,
    double Xw,
    double Yy,
    double Yz,
    double Yw,
    double Zz,
    double Zw,
    double Ww,
    double Area)
{
    /// <param name="cross">Normal of the plane. Its length is the weight.</param>
    public static ErrorQuadric Of(Vector3 cross, Vector3 point)
    {
        var area = cross.Length();
        if (area < 1e-9f)
            return default;

        var normal = cross / area;
        double x = normal.X;
        double y = normal.Y;
        double z = normal.Z;
        var w = -(x * point.X + y * point.Y + z * point.Z);
        return new ErrorQuadric(x * x * area, x * y * area, x * z * area, x * w * area, y * y * area, y * z * area,
            y * w * area, z * z * area, z * w * area, w * w * area, area);
    }

    public static ErrorQuadric operator +(in ErrorQuadric a, in ErrorQuadric b) => new(a.Xx + b.Xx, a.Xy + b.Xy, a.Xz + b.Xz,
        a.Xw + b.Xw, a.Yy + b.Yy, a.Yz + b.Yz, a.Yw + b.Yw, a.Zz + b.Zz, a.Zw + b.Zw, a.Ww + b.Ww, a.Area + b.Area);

    /// <summary>Root mean square of the distances to all planes.</summary>
    public float DistanceOf(Vector3 point) => Area <= 0 ? 0 : (float)Math.Sqrt(Math.Max(0, ErrorAt(point)) / Area);

    /// <summary>Returns the best position for the point that replaces an edge: the nearest to all planes.</summary>
    public Vector3 BestPosition(Vector3 a, Vector3 b)
    {
        var middle = (a + b) / 2;

        // Cofactors of the matrix of the plane equations.
        var cofactorXx = Yy * Zz - Yz * Yz;
        var cofactorXy = Yz * Xz - Xy * Zz;
        var cofactorXz = Xy * Yz - Yy * Xz;
        var cofactorYy = Xx * Zz - Xz * Xz;
        var cofactorYz = Xz * Xy - Xx * Yz;
        var cofactorZz = Xx * Yy - Xy * Xy;
        var determinant = Xx * cofactorXx + Xy * cofactorXy + Xz * cofactorXz;

        // If the planes intersect at large enough angles, their intersection is the best position.
        if (determinant > 1e-3 * Area * Area * Area)
        {
            var intersection = new Vector3(
                (float)(-(cofactorXx * Xw + cofactorXy * Yw + cofactorXz * Zw) / determinant),
                (float)(-(cofactorXy * Xw + cofactorYy * Yw + cofactorYz * Zw) / determinant),
                (float)(-(cofactorXz * Xw + cofactorYz * Yw + cofactorZz * Zw) / determinant));
            if (Vector3.DistanceSquared(intersection, middle) < Vector3.DistanceSquared(a, b))
                return intersection;
        }

        var atA = ErrorAt(a);
        var atB = ErrorAt(b);
        var atMiddle = ErrorAt(middle);
        if (atMiddle <= atA && atMiddle <= atB)
            return middle;

        return atA < atB ? a : b;
    }

    /// <summary>Sum of the squared distances of a point from all planes, weighted by area.</summary>
    private double ErrorAt(Vector3 p) =>
        Xx * p.X * p.X + Yy * p.Y * p.Y + Zz * p.Z * p.Z + Ww
        + 2 * (Xy * p.X * p.Y + Xz * p.X * p.Z + Yz * p.Y * p.Z + Xw * p.X + Yw * p.Y + Zw * p.Z);
}
