using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws all particles, trails and lines with one call.</summary>
internal sealed class EffectPainter : IDisposable
{
    private readonly ShaderProgram _shader = new("soft");
    private readonly QuadStream<SoftVertex> _stream = new(SoftGeometry.MaxQuads, floats: [3, 2, 3], colors: 1);

    public void Draw(SoftGeometry geometry, in CameraView view, Daylight light, double time)
    {
        var quads = geometry.QuadCount;
        if (quads == 0)
            return;

        _stream.Upload(geometry.Vertices);
        Rlgl.EnableColorBlend();

        // Changing the blend mode resets the current shader, so this must come first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _shader.Use(view.ViewProjection, light, time);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();

        _stream.Use();
        _stream.Draw(0, quads);

        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        _stream.Dispose();
        _shader.Dispose();
    }
}
