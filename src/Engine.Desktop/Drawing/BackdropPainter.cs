using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the sky and the water.</summary>
internal sealed unsafe class BackdropPainter : IDisposable
{
    /// <summary>Half the width of the water, in world units. Fog hides its edge.</summary>
    private const float WaterHalfWidth = 600;

    private readonly ShaderProgram _skyShader = new("sky");
    private readonly ShaderProgram _waterShader = new("water");
    private readonly UnitSquare _square = new();

    /// <summary>
    /// Pixels of the ripple texture. They are computed in the background, as this takes a while and the title screen shows no
    /// water.
    /// </summary>
    private Task<uint[]>? _ripplePixels = Task.Run(Ripples.MakePixels);

    private uint _rippleTexture;
    private GridField? _shore;
    private uint _shoreTexture;

    /// <summary>Fills all pixels that no mesh covers.</summary>
    /// <param name="isUpsideDown">For pictures of the UI, whose first row is the top one.</param>
    public void DrawSky(in CameraView view, Daylight light, double time, bool hasWater, bool isUpsideDown = false)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, view.Rotation);

        // From the centre of the frame to its upper border, at a distance of 1.
        var toBorder = Vector3.Transform(Vector3.UnitY, view.Rotation) / view.Projection.M22;

        // The upper border of the frame is below the horizon, so ground or water fills the view.
        if (hasWater && forward.Y + toBorder.Y < 0)
            return;

        _skyShader.Use(view.ViewProjection, light, time);
        _skyShader.Set("heights", new Vector2(forward.Y, isUpsideDown ? -toBorder.Y : toBorder.Y));
        _skyShader.Set("skyTop", light.SkyTop);
        _skyShader.Set("skyRise", light.SkyRise);

        Rlgl.DisableBackfaceCulling();
        _square.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void DrawWater(in CameraView view, WaterSurface water, Daylight light, double time, bool isUpsideDown = false)
    {
        var shore = water.Shore;
        if (_shoreTexture == 0 || shore != _shore)
            LoadShore(shore);

        if (_ripplePixels is not null)
        {
            _rippleTexture = Ripples.MakeTexture(_ripplePixels.GetAwaiter().GetResult());
            _ripplePixels = null;
        }

        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);

        _waterShader.Use(isUpsideDown ? view.FlippedViewProjection : view.ViewProjection, light, time);
        _waterShader.Set("surface", new Vector4(view.Position.X, view.Position.Z, water.Transform.Position.Y, WaterHalfWidth));
        _waterShader.Set("shoreArea", ShoreArea(shore));
        _waterShader.Set("shallow", water.Shallow);
        _waterShader.Set("deep", water.Deep);
        _waterShader.Set("foam", water.Foam);
        _waterShader.SetTexture("shore", 1, _shoreTexture);
        _waterShader.SetTexture("ripples", 2, _rippleTexture);

        Rlgl.DisableBackfaceCulling();
        _square.Draw();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
    }

    public void Dispose()
    {
        _skyShader.Dispose();
        _waterShader.Dispose();
        _square.Dispose();
        if (_rippleTexture != 0)
            Rlgl.UnloadTexture(_rippleTexture);
        if (_shoreTexture != 0)
            Rlgl.UnloadTexture(_shoreTexture);
    }

    /// <summary>Returns the corner of the shore's texture in the world (X, Y), and 1 / its size (Z, W).</summary>
    private static Vector4 ShoreArea(GridField? shore)
    {
        if (shore is null)
            return Vector4.Zero;

        var corner = shore.Origin - new Vector2(shore.Step / 2);
        return new Vector4(corner, 1 / (shore.Width * shore.Step), 1 / (shore.Depth * shore.Step));
    }

    private void LoadShore(GridField? shore)
    {
        if (_shoreTexture != 0)
            Rlgl.UnloadTexture(_shoreTexture);
        _shore = shore;
        fixed (float* distances = shore?.Values ?? [float.MinValue])
        {
            _shoreTexture = Rlgl.LoadTexture(distances, shore?.Width ?? 1, shore?.Depth ?? 1,
                PixelFormat.UncompressedR32, 1);
        }

        Textures.Smooth(_shoreTexture);
    }
}
