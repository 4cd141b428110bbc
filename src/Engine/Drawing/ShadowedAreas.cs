using Engine.Cameras;
using Engine.Ui;
using Engine.Ui.Painting;

namespace Engine.Drawing;

/// <summary>Finds the parts of the view in which shadows of moving objects may fall on the ground.</summary>
public sealed class ShadowedAreas
{
    private readonly ScreenCells _shadowedCells = new();
    private readonly ScreenCells _otherCells = new();
    private readonly List<Rect> _shadowed = [];
    private readonly List<Rect> _others = [];

    /// <summary>Rectangles as fractions of the view, measured from its bottom left corner. They don't overlap.</summary>
    public IReadOnlyList<Rect> Shadowed => _shadowed;

    /// <summary>Rectangles that cover the rest of the view.</summary>
    public IReadOnlyList<Rect> Others => _others;

    /// <param name="patches">Squares that cover the shadow casters: see <see cref="ShadowPatches"/>.</param>
    public void Find(in CameraView view, Vector3 toSun, params ReadOnlySpan<MeshBatches> patches)
    {
        foreach (var batches in patches)
        {
            foreach (var batch in batches.Filled)
            {
                foreach (ref readonly var patch in batch.Instances)
                    Add(patch, view.ViewProjection, toSun / toSun.Y);
            }
        }

        _shadowed.Clear();
        _others.Clear();
        _otherCells.Invert(_shadowedCells);
        _shadowedCells.MoveTo(_shadowed);
        _otherCells.MoveTo(_others);
    }

    private void Add(in MeshInstance patch, Matrix4x4 viewProjection, Vector3 slope)
    {
        var across = new Vector3(patch.X.X, patch.Y.X, patch.Z.X);
        var up = new Vector3(patch.X.Y, patch.Y.Y, patch.Z.Y);

        // The third column is the offset from the origin of the shadow caster to its centre.
        var center = new Vector3(patch.X.Z + patch.X.W, patch.Y.Z + patch.Y.W, patch.Z.Z + patch.Z.W);

        var low = new Vector2(1);
        var high = new Vector2(-1);
        for (var corner = 0; corner < 4; corner++)
        {
            // The shadow falls somewhere between the object and height 0, depending on the ground.
            var position = center + ((corner & 1) == 0 ? across : -across) + (corner < 2 ? up : -up);
            Include(position);
            Include(position - slope * MathF.Max(position.Y, 0));
        }

        if (low.X < high.X && low.Y < high.Y)
            _shadowedCells.Add(new ScreenCells.Block(low, high));

        void Include(Vector3 point)
        {
            var clip = Vector4.Transform(new Vector4(point, 1), viewProjection);
            if (clip.W <= 0)
                return;

            var screen = new Vector2(clip.X, clip.Y) / clip.W;
            low = Vector2.Min(low, screen);
            high = Vector2.Max(high, screen);
        }
    }
}
