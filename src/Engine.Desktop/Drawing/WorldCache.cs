using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Caches an image of the sky and of all objects at rest while the camera rests, too. Without a graphics card, most of a
/// frame's time is spent on buildings, ground and plants, which look the same in the next one. Each frame copies the image,
/// adds the shadows of moving objects on the ground, and then draws these objects.
/// </summary>
internal sealed class WorldCache : IDisposable
{
    /// <summary>Seconds until the shadows of clouds have moved noticeably.</summary>
    private const double MaxCloudSeconds = 0.3;

    /// <summary>
    /// The image is used for at least this many frames, even if they take long or the daylight changes. Otherwise caching
    /// would only cost time.
    /// </summary>
    private const int MinFrames = 5;

    /// <summary>
    /// If the objects at rest change within this many frames after the image was drawn, it isn't drawn again until they
    /// stay the same for a frame.
    /// </summary>
    private const int RecentFrames = 2;

    /// <summary>
    /// Copying this many pixels of the image takes as long as drawing a triangle. Simple scenes, such as the bare ground of
    /// a battle, are drawn faster than copied.
    /// </summary>
    private const int PixelsPerTriangle = 45;

    private readonly ShaderProgram _copyShader = new("soften", fragment: "cached");
    private readonly ShaderProgram _darkenShader = new("soften", fragment: "cached", variant: "SHADOWED");
    private readonly UnitSquare _square = new();
    private readonly ShadowedAreas _shadowedAreas = new();
    private DrawTarget? _target;
    private CameraView _view;
    private ulong _currentHash;
    private ulong _drawnHash;
    private double _time;
    private double _drawnTime;
    private int _lightHash;
    private int _drawnLightHash;
    private int _framesSinceDrawn;

    /// <summary>
    /// Whether the image still shows the objects at rest. If not, they must be drawn after <see cref="Begin"/>.
    /// </summary>
    public bool IsCurrent
    {
        get
        {
            var isSameLight = _lightHash == _drawnLightHash && Math.Abs(_time - _drawnTime) < MaxCloudSeconds;
            return _drawnHash == _currentHash && (_framesSinceDrawn < MinFrames || isSameLight);
        }
    }

    /// <summary>Compares the camera with that of the last frame. Must be called once in each frame.</summary>
    /// <returns>Whether the camera is where it was in the last frame.</returns>
    public bool UpdateView(in CameraView view)
    {
        var isAtRest = view.ViewProjection == _view.ViewProjection && view.ScreenSize == _view.ScreenSize;
        _view = view;

        // Once the camera has moved, the image shows another view and must be drawn again.
        if (!isAtRest)
            _drawnHash = 0;
        return isAtRest;
    }

    /// <summary>Compares the objects at rest with those of the last frame. Must be called once in each frame.</summary>
    /// <param name="hash">Hash of all objects at rest, or 0 if there are none, as always while the camera moves.</param>
    /// <param name="triangles">Number of triangles of these objects.</param>
    /// <param name="time">Time in seconds, which moves the clouds.</param>
    /// <returns>False if they change in every frame or are too simple, when caching them would only cost time.</returns>
    public bool UpdateObjects(ulong hash, int triangles, Daylight light, double time)
    {
        _lightHash = light.Hash;
        _time = time;
        _framesSinceDrawn++;

        var isUnchanged = hash == _currentHash;
        _currentHash = hash;
        var isWorthwhile = triangles * PixelsPerTriangle >= _view.ScreenSize.X * _view.ScreenSize.Y;
        return hash != 0 && isWorthwhile && (isUnchanged || _framesSinceDrawn > RecentFrames);
    }

    /// <summary>Makes the image the render target.</summary>
    public void Begin()
    {
        _drawnHash = _currentHash;
        _drawnLightHash = _lightHash;
        _drawnTime = _time;
        _framesSinceDrawn = 0;

        var size = _view.ScreenSize;
        if (_target?.Size != size)
        {
            _target?.Dispose();
            var depths = Rlgl.LoadTextureDepth((int)size.X, (int)size.Y, useRenderBuffer: false);
            _target = new DrawTarget(size, depths, depthsAreTexture: true);
        }

        _target.Begin();
    }

    /// <summary>Copies the image with its depths to the render target, which must be empty.</summary>
    /// <param name="content">The frame whose moving objects cast shadows on the ground.</param>
    public void Show(FrameContent content, WorldShadows shadows, Daylight light)
    {
        // The patches of both frames, as the shadows may be those of the last one.
        _shadowedAreas.Find(_view, light.ToSun, content.Patches.Current, content.Patches.Previous);
        Rlgl.DisableBackfaceCulling();
        Use(_copyShader);
        _square.Draw(_shadowedAreas.Others, _view.ScreenSize);

        Use(_darkenShader);
        var (sunPart, haze) = MeshPainter.LightOnGround(light);
        _darkenShader.Set("toLightMap", PixelToLightMap(shadows.Area));
        _darkenShader.Set("sunPart", sunPart);
        _darkenShader.Set("haze", haze);
        _darkenShader.Set("lightMapSize", shadows.Map.Size);
        _darkenShader.SetTexture("lightMap", 3, shadows.LightMap);
        _square.Draw(_shadowedAreas.Shadowed, _view.ScreenSize);
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        _target?.Dispose();
        _copyShader.Dispose();
        _darkenShader.Dispose();
        _square.Dispose();
    }

    private void Use(ShaderProgram shader)
    {
        shader.Use();
        shader.SetTexture("picture", 1, _target!.Texture);
        shader.SetTexture("depths", 2, _target.Depths);
    }

    /// <summary>
    /// Returns the matrix that converts a pixel and its depth to a position in the light map, in which the ground is flattened.
    /// </summary>
    private Matrix4x4 PixelToLightMap(in SunArea area)
    {
        Matrix4x4.Invert(_view.ViewProjection, out var toWorld);
        var toClipSpace = Matrix4x4.CreateScale(2 / _view.ScreenSize.X, 2 / _view.ScreenSize.Y, 2)
            * Matrix4x4.CreateTranslation(-1, -1, -1);
        var toFlatGround = toClipSpace * toWorld * Matrix4x4.CreateScale(1, 0, 1);

        // The sun's view ranges from -1 to 1, and its texture from 0 to 1.
        return toFlatGround * area.Matrix * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0);
    }
}
