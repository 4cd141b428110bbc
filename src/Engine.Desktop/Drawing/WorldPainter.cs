using Engine.Cameras;
using Engine.Drawing;
using Engine.Loop;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the scene as the main camera sees it.</summary>
internal sealed class WorldPainter(GameLoop loop, MeshPainter meshes, int shadowMapSize) : IDisposable
{
    /// <summary>Of selected things, as a part of half the picture's height.</summary>
    private const float OutlineWidth = 0.0075f;

    private readonly FrameContent _content = new();
    private readonly ShadowMap _shadows = new(shadowMapSize);
    private readonly BackdropPainter _backdrop = new();
    private readonly SoftPainter _soft = new();

    public void Draw()
    {
        var view = loop.Module<MainCamera>().View;
        var light = loop.Module<Daylight>();
        var time = loop.Clock.Time;
        var sunView = SunView.Fit(view, light.ToSun, _shadows.Size);
        _content.Gather(loop.Module<VisualList>().All, view, RenderLayers.World, sunView);
        meshes.Load(_content);

        MeshPainter.BeginMeshes();
        _shadows.Begin();
        meshes.DrawShadows(_content, sunView, light, time);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)view.ScreenSize.X, (int)view.ScreenSize.Y);

        meshes.DrawSurfaces(_content.Solid, view.ViewProjection, light, time, _shadows, sunView);
        _backdrop.DrawSky(view, light, time);
        if (_content.Water is { } water)
            _backdrop.DrawWater(view, water, light, time);
        meshes.DrawOutlines(_content, light, time, OutlineWidth);
        if (_content.SeeThrough.InstanceCount > 0)
        {
            Rlgl.EnableColorBlend();
            meshes.DrawSurfaces(_content.SeeThrough, view.ViewProjection, light, time, _shadows, sunView);
        }

        _soft.Draw(_content.Soft, view, light, time);
        MeshPainter.EndMeshes();
    }

    public void Dispose()
    {
        _shadows.Dispose();
        _backdrop.Dispose();
        _soft.Dispose();
    }
}
