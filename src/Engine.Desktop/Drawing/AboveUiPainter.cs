using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the objects that fly above the UI, over everything else.</summary>
internal sealed class AboveUiPainter(GameLoop loop, MeshPainter meshes)
{
    /// <summary>Space for the smoothed edges around an object, in pixels.</summary>
    private const float EdgeMargin = 2;

    private readonly FrameContent _content = new();

    /// <param name="smoothing">Smooths the edges. Null if multisampling does that.</param>
    /// <param name="shadows">The shader needs a shadow map, though these objects receive no shadows.</param>
    public void Draw(EffectPainter effects, SmoothingPass? smoothing, Lazy<WorldShadows> shadows)
    {
        var view = loop.Module<MainCamera>().View;
        _content.Gather(loop.Module<VisualList>().All, view, RenderLayers.AboveUi.Mask);
        if (_content.Solid.InstanceCount == 0 && _content.Soft.QuadCount == 0)
            return;

        var light = loop.Module<Daylight>();
        var time = loop.Clock.Time;
        meshes.Load(_content);

        MeshPainter.BeginMeshes();

        // Clears only the depths, so that no object of the world hides these.
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);

        if (smoothing is not null)
        {
            // Effects are drawn directly to the window: only the areas of the meshes are copied there at the end.
            effects.Draw(_content.Soft, view, light, time);
            MeshPainter.BeginMeshes();
            smoothing.BeginCutOut(view.ScreenSize);
        }

        meshes.DrawSurfaces(_content.Solid, view.ViewProjection, light, time, shadows.Value.Map, SunView.WithoutShadows);
        if (smoothing is null)
            effects.Draw(_content.Soft, view, light, time);
        else
            smoothing.DrawOver(GetAreas(view));
        MeshPainter.EndMeshes();
    }

    /// <summary>Returns the screen areas of the objects. PERF: only these are copied, as they are few and small.</summary>
    private IEnumerable<Rect> GetAreas(CameraView view)
    {
        foreach (var visual in loop.Module<VisualList>().All)
        {
            if (visual is not MeshRenderer renderer || renderer.Object.Layer != RenderLayers.AboveUi)
                continue;

            var bounds = renderer.Mesh.Bounds;
            var world = renderer.Transform.WorldMatrix;
            var middle = view.WorldToScreen(Vector3.Transform(bounds.Center, world));
            if (middle.Z < view.Near)
                continue;

            var radius = Vector3.TransformNormal(bounds.Size / 2, world).Length();
            var radiusInPixels = radius * view.Projection.M22 * view.ScreenSize.Y / 2 / middle.Z;
            var halfSize = new Vector2(radiusInPixels + EdgeMargin);
            yield return new Rect(new Vector2(middle.X, middle.Y) - halfSize, halfSize * 2);
        }
    }
}
