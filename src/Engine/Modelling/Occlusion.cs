using System.Runtime.CompilerServices;

namespace Engine.Modelling;

/// <summary>
/// Ambient occlusion: how much of the sky a point of a shape can't see. Rays are checked against a coarse grid of the
/// cells that contain a surface. This takes a millisecond, where checks against triangles would take seconds.
/// </summary>
internal sealed class Occlusion
{
    private const int Resolution = 44;
    private const int Steps = 9;

    private static readonly Vector3[] Directions = [.. SpreadDirections(26)];

    // PERF: one bit per cell. With bytes, these would be large objects, which only full garbage collections free.
    // Cell 35 is bit 3 of the second number: shifts only use the lowest five bits of the cell's index.
    private readonly uint[] _filledCells;
    private readonly int _width;
    private readonly int _height;
    private readonly int _depth;
    private readonly Vector3 _origin;
    private readonly float _cellSize;
    private readonly bool _hasGround;

    public Occlusion(Shape shape, bool hasGround)
    {
        var bounds = shape.Bounds;
        _hasGround = hasGround;
        _cellSize = MathF.Max(1e-4f, MathF.Max(bounds.Size.X, MathF.Max(bounds.Size.Y, bounds.Size.Z)) / Resolution);

        // One empty cell on each side.
        _origin = bounds.Min - new Vector3(_cellSize);
        _width = (int)(bounds.Size.X / _cellSize) + 3;
        _height = (int)(bounds.Size.Y / _cellSize) + 3;
        _depth = (int)(bounds.Size.Z / _cellSize) + 3;
        _filledCells = new uint[_width * _height * _depth / 32 + 1];

        foreach (var face in shape.Faces)
            Fill(shape.Points[face.A], shape.Points[face.B], shape.Points[face.C]);
    }

    /// <summary>Fraction of the sky that is hidden: from 0 in the open to 1 in the deepest hollow.</summary>
    // PERF: models are built once, at start, so they would all run in code that isn't optimised yet.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float At(Vector3 point, Vector3 normal)
    {
        var from = point + normal * (_cellSize * 1.7f);
        var hiddenSum = 0f;
        var sum = 0f;
        foreach (var direction in Directions)
        {
            var facing = Vector3.Dot(direction, normal);

            // Rays that nearly graze the surface would hit its own cells.
            if (facing < 0.25f)
                continue;

            sum += facing;
            hiddenSum += facing * Blockage(from, direction);
        }

        return sum > 0 ? hiddenSum / sum : 0;
    }

    /// <summary>From 0 if nothing is in the way to 1 if something is right there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private float Blockage(Vector3 from, Vector3 direction)
    {
        for (var step = 0; step < Steps; step++)
        {
            var position = from + direction * (_cellSize * 1.25f * step);
            var isBlocked = _hasGround && position.Y < 0;
            if (!isBlocked)
            {
                var gridPosition = (position - _origin) / _cellSize;
                var x = (int)gridPosition.X;
                var y = (int)gridPosition.Y;
                var z = (int)gridPosition.Z;
                if (gridPosition.X < 0 || gridPosition.Y < 0 || gridPosition.Z < 0
                    || x >= _width || y >= _height || z >= _depth)
                {
                    // Outside the grid, only the ground can be hit.
                    if (!_hasGround || direction.Y >= 0)
                        return 0;

                    continue;
                }

                var cell = (y * _depth + z) * _width + x;
                isBlocked = (_filledCells[cell >> 5] >> cell & 1) != 0;
            }

            if (isBlocked)
                return 1 - step / (float)Steps;
        }

        return 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Fill(Vector3 a, Vector3 b, Vector3 c)
    {
        var longest = MathF.Max((b - a).Length(), MathF.Max((c - a).Length(), (c - b).Length()));
        var count = Math.Clamp((int)(longest / _cellSize * 1.6f) + 1, 1, 120);
        for (var i = 0; i <= count; i++)
        {
            for (var j = 0; i + j <= count; j++)
            {
                var position = a + (b - a) * (i / (float)count) + (c - a) * (j / (float)count);
                var gridPosition = (position - _origin) / _cellSize;
                var cell = ((int)gridPosition.Y * _depth + (int)gridPosition.Z) * _width + (int)gridPosition.X;
                _filledCells[cell >> 5] |= 1u << cell;
            }
        }
    }

    /// <summary>Directions that are spread evenly over a sphere: a spiral that turns by the golden angle.</summary>
    private static IEnumerable<Vector3> SpreadDirections(int count)
    {
        const float goldenAngle = 2.399963f;
        for (var i = 0; i < count; i++)
        {
            var y = 1 - 2 * (i + 0.5f) / count;
            var (sin, cos) = MathF.SinCos(i * goldenAngle);
            var radius = MathF.Sqrt(1 - y * y);
            yield return new Vector3(cos * radius, y, sin * radius);
        }
    }
}
