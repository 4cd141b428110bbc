using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the scene as the main camera sees it.</summary>
internal sealed class WorldPainter(GameLoop loop, MeshPainter meshes) : IDisposable
{
    private readonly FrameContent _content = new();
    private readonly ShadowMap _shadows = new(GraphicsDriver.IsSoftware ? 1024 : 2048);
    private readonly BackdropPainter _backdrop = new();
    private readonly SoftPainter _soft = new();

    /// <summary>A graphics card smooths edges by itself, with multisampling.</summary>
    private readonly SmoothingPass? _smoothing = GraphicsDriver.IsSoftware ? new SmoothingPass() : null;

    public bool DrawsOnlyMeshes { get; set; }

    /// <param name="drawLast">What else stands in the world: the canvases in it.</param>
    public void Draw(Action drawLast)
    {
        var view = loop.Module<MainCamera>().View;
        var light = loop.Module<Daylight>();
        var time = loop.Clock.Time;
        var sunView = SunView.Fit(view, light.ToSun, _shadows.Size);
        _content.Gather(loop.Module<VisualList>().All, view, RenderLayers.World, light.ToSun);
        meshes.Load(_content);

        MeshPainter.BeginMeshes();
        _shadows.Begin();
        meshes.DrawShadows(_content, sunView, light, time);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)view.ScreenSize.X, (int)view.ScreenSize.Y);
        var smoothing = DrawsOnlyMeshes ? null : _smoothing;
        smoothing?.Begin(view.ScreenSize);
        Raylib.ClearBackground(light.FogColor.ToWindow());
        meshes.DrawSurfaces(_content.Solid, view.ViewProjection, light, time, _shadows, sunView);
        if (!DrawsOnlyMeshes)
            DrawRest(light, time);
        smoothing?.End();
        MeshPainter.EndMeshes();

        void DrawRest(Daylight light, double time)
        {
            _backdrop.DrawSky(view, light, time, _content.Water is not null);
            if (_content.Water is { } water)
                _backdrop.DrawWater(view, water, light, time);
            if (loop.Module<Screen>().ShowsOutlines)
                meshes.DrawOutlines(_content, light, time);
            if (_content.SeeThrough.InstanceCount > 0)
            {
                Rlgl.EnableColorBlend();
                meshes.DrawSurfaces(_content.SeeThrough, view.ViewProjection, light, time, _shadows, sunView);
            }

            _soft.Draw(_content.Soft, view, light, time);
            drawLast();
        }
    }

    /// <summary>Draws what flies above the UI. It hides only itself.</summary>
    public void DrawAboveUi()
    {
        var view = loop.Module<MainCamera>().View;
        _content.Gather(loop.Module<VisualList>().All, view, RenderLayers.AboveUi.Mask);
        if (_content.Solid.InstanceCount == 0 && _content.Soft.QuadCount == 0)
            return;
        var light = loop.Module<Daylight>();
        var time = loop.Clock.Time;
        meshes.Load(_content);
        MeshPainter.BeginMeshes();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        meshes.DrawSurfaces(_content.Solid, view.ViewProjection, light, time, _shadows, SunView.WithoutShadows);
        _soft.Draw(_content.Soft, view, light, time);
        MeshPainter.EndMeshes();
    }

    public void Dispose()
    {
        _shadows.Dispose();
        _backdrop.Dispose();
        _soft.Dispose();
        _smoothing?.Dispose();
    }
}
