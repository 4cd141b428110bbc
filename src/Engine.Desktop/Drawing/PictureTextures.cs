using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Renders the pictures of the UI to textures. Their first row is the top one and their colours are premultiplied by alpha,
/// so they must be drawn with <see cref="BlendMode.AlphaPremultiply"/>.
/// </summary>
public sealed unsafe class PictureTextures : IDisposable
{
    /// <summary>Models are rendered at this multiple of their size. Scaling them down smooths their edges.</summary>
    private const int Supersampling = 2;

    /// <summary>
    /// Direction to the light, which comes from the viewer's upper left. It is low enough to reach faces under hats.
    /// </summary>
    private static readonly Vector3 ToLight = Vector3.Normalize(new Vector3(0.5f, 0.55f, 1));

    /// <summary>Still pictures of at least this width, in pixels, are always shown at full size.</summary>
    private const int UnscaledWidth = 1024;

    /// <summary>Number of sizes in which a picture can be rendered.</summary>
    private const int ResolutionSteps = 3;

    /// <summary>Radius around the origin of a <see cref="ScenePicture"/> in which objects cast shadows, in world units.</summary>
    private const float SceneShadowRadius = 10;

    private readonly GameLoop _loop;
    private readonly MeshPainter _meshes;
    private readonly FrameContent _content = new();
    private readonly ShadowMap _shadows = new(512);
    private readonly BackdropPainter _backdrop;
    private readonly ShaderProgram _copyShader = new("smooth", fragment: "copy");
    private readonly ShaderProgram _smoothShader = new("smooth");
    private readonly UnitSquare _square = new();
    private readonly Daylight _studioLight = CreateStudioLight();

    /// <summary>Light for live pictures, which are shown in front of the world.</summary>
    private readonly Daylight _liveLight = CreateStudioLight();

    private readonly Dictionary<Picture, PictureEntry> _entries = [];
    private readonly List<Picture> _unused = [];
    private readonly List<Visual> _visuals = [];

    internal PictureTextures(GameLoop loop, MeshPainter meshes, BackdropPainter backdrop)
    {
        _loop = loop;
        _meshes = meshes;
        _backdrop = backdrop;
    }

    /// <summary>
    /// Returns the texture of a picture. New and live pictures are rendered first, which changes the render state, so this
    /// must be called before a shader is bound.
    /// </summary>
    public uint Get(Picture picture)
    {
        var frame = _loop.Clock.Frame;
        if (!_entries.TryGetValue(picture, out var entry))
        {
            entry = CreateEntry(picture);
            _entries.Add(picture, entry);
        }

        if (picture is ModelPicture modelPicture)
        {
            var fraction = ResolutionFraction(modelPicture);
            if (entry.Fraction < fraction || (modelPicture.IsLive && entry.LastUsedFrame != frame))
                Draw(modelPicture, entry, fraction);
        }

        entry.LastUsedFrame = frame;
        return entry.Texture;
    }

    /// <summary>Deletes pictures that weren't shown in this many frames. They are rendered again if they are needed.</summary>
    internal void DropUnused(int frames)
    {
        foreach (var (picture, entry) in _entries)
        {
            if (entry.LastUsedFrame < _loop.Clock.Frame - frames)
                _unused.Add(picture);
        }

        foreach (var picture in _unused)
        {
            _entries.Remove(picture, out var entry);
            entry!.Release();
        }

        _unused.Clear();
    }

    public void Dispose()
    {
        foreach (var entry in _entries.Values)
            entry.Release();
        _shadows.Dispose();
        _copyShader.Dispose();
        _smoothShader.Dispose();
        _square.Dispose();
    }

    private static Daylight CreateStudioLight() => new()
    {
        SkyLight = Color.Hex("#EEF2FF"),
        GroundLight = Color.Hex("#F3E6D2"),
        Shade = Color.Hex("#9C8FE6"),
        FogStart = 1e6f,
        FogEnd = 2e6f,
    };

    /// <summary>Creates the texture of a new picture. Those of models are drawn later, at the size that they need.</summary>
    private PictureEntry CreateEntry(Picture picture) => picture switch
    {
        PixelPicture pixelPicture => new PictureEntry { Texture = Load(pixelPicture) },
        ModelPicture => new PictureEntry(),
        ScenePicture scenePicture => Render(scenePicture),
        _ => throw new NotSupportedException($"[PictureTextures] can't draw a {picture.GetType().Name}"),
    };

    private static uint Load(PixelPicture picture)
    {
        var pixels = Array.ConvertAll(picture.Rgba8, static pixel =>
        {
            var alpha = pixel >> 24;
            var red = Multiply(pixel & 255);
            var green = Multiply((pixel >> 8) & 255);
            var blue = Multiply((pixel >> 16) & 255);
            return red | (green << 8) | (blue << 16) | (alpha << 24);

            uint Multiply(uint part) => (part * alpha + 127) / 255;
        });
        fixed (uint* data = pixels)
        {
            var texture = Rlgl.LoadTexture(data, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            AddMipmaps(texture, picture.Width, picture.Height);
            return texture;
        }
    }

    private static void AddMipmaps(uint texture, int width, int height)
    {
        int levels;
        Rlgl.GenTextureMipmaps(texture, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Textures.Smooth(texture, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
    }

    /// <summary>
    /// Returns the fraction of its full size at which a picture is rendered. The full size is for screens of
    /// <see cref="Canvas.ReferenceSize"/>; smaller windows need fewer pixels. There are only a few steps, as pictures are
    /// rendered again when the window grows.
    /// </summary>
    private float ResolutionFraction(ModelPicture picture)
    {
        if (picture.IsLive)
            return 1;

        var scale = _loop.Module<Screen>().Size / Canvas.ReferenceSize;
        var neededFraction = MathF.Max(scale.X, scale.Y);

        // Without the tolerance, rounding errors could lead to the next step.
        var roundedFraction = MathF.Ceiling(neededFraction * ResolutionSteps - 0.01f) / ResolutionSteps;
        return Math.Clamp(roundedFraction, 1f / ResolutionSteps, 1);
    }

    private void Draw(ModelPicture picture, PictureEntry entry, float fraction)
    {
        if (entry.Fraction < fraction)
            entry.Release();
        entry.Fraction = fraction;

        var shownWidth = (int)MathF.Round(picture.Width * fraction);
        var shownHeight = (int)MathF.Round(picture.Height * fraction);
        var savesPixels = GraphicsDriver.Settings.LimitsTextureSize;

        // Live pictures are rendered in every frame.
        var supersampling = picture.IsLive && savesPixels ? 1 : Supersampling;
        var width = shownWidth * supersampling;
        var height = shownHeight * supersampling;
        if (entry.Texture == 0)
            entry.CreateTarget(width, height, hasDepths: true);

        var light = picture.IsLive ? MixLiveLight() : _studioLight;
        light.ToSun = Vector3.Transform(ToLight, Rotations.Euler(0, picture.Yaw, 0));
        entry.Camera ??= new PortraitCamera(picture);
        var view = entry.Camera.View(new Vector2(width, height));
        var sunView = SunView.Around(entry.Camera.Foot, entry.Camera.Radius, light.ToSun);
        DrawObjects(picture.Subject, entry, view, light, sunView);
        if (!picture.IsLive && savesPixels)
        {
            width = shownWidth;
            height = shownHeight;
            Redraw(entry, width, height, _copyShader);
        }

        MeshPainter.EndMeshes();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (picture.IsLive)
            return;

        // Large pictures are shown at full size and need no mipmaps.
        if (picture.Width < UnscaledWidth || !savesPixels)
            AddMipmaps(entry.Texture, width, height);

        entry.ReleaseTarget();
        entry.Camera = null;
        picture.ForgetSubject();
    }

    /// <summary>
    /// Returns a mixture of studio light and the current daylight, so that the hero fits into the scene and his face stays
    /// bright.
    /// </summary>
    private Daylight MixLiveLight()
    {
        const float daylightFraction = 0.6f;
        var daylight = _loop.Module<Daylight>();
        _liveLight.Sun = Color.Lerp(_studioLight.Sun, daylight.Sun, daylightFraction);
        _liveLight.SkyLight = Color.Lerp(_studioLight.SkyLight, daylight.SkyLight, daylightFraction);
        _liveLight.GroundLight = Color.Lerp(_studioLight.GroundLight, daylight.GroundLight, daylightFraction);
        _liveLight.Shade = Color.Lerp(_studioLight.Shade, daylight.Shade, daylightFraction);
        return _liveLight;
    }

    private PictureEntry Render(ScenePicture picture)
    {
        var size = _loop.Module<Screen>().Size;
        var width = (int)size.X;
        var height = (int)size.Y;
        var entry = new PictureEntry();
        entry.CreateTarget(width, height, hasDepths: true);

        var pose = picture.Camera;
        var light = picture.Light;
        var view = new CameraView(pose.Position, pose.Rotation, pose.FieldOfView, size);

        var sunView = SunView.Around(picture.World.Transform.Position, SceneShadowRadius, light.ToSun);
        DrawObjects(picture.World, entry, view, light, sunView);
        _backdrop.DrawSky(view, light, _loop.Clock.Time, hasWater: _content.Water is not null, isUpsideDown: true);
        if (_content.Water is { } water)
            _backdrop.DrawWater(view, water, light, _loop.Clock.Time, isUpsideDown: true);
        Redraw(entry, width, height, _smoothShader);

        MeshPainter.EndMeshes();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        entry.ReleaseTarget();
        return entry;
    }

    /// <summary>Renders objects upside down, as textures start with the bottom row and pictures with the top one.</summary>
    private void DrawObjects(SceneObject root, PictureEntry entry, in CameraView view, Daylight light, in Matrix4x4 sunView)
    {
        _visuals.Clear();
        root.GetAllInChildren(_visuals);
        _content.Gather(_visuals, view, uint.MaxValue, light.ToSun);
        _meshes.Load(_content);

        MeshPainter.BeginMeshes();
        _shadows.Begin();
        _meshes.DrawShadows(_content.Shadows, sunView, light, time: 0);

        MeshPainter.BeginMeshes(isUpsideDown: true);
        Rlgl.EnableFramebuffer(entry.Target);
        Rlgl.Viewport(0, 0, (int)view.ScreenSize.X, (int)view.ScreenSize.Y);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        _meshes.DrawSurfaces(_content.Solid, view.FlippedViewProjection, light, time: 0, _shadows, sunView);
    }

    /// <summary>
    /// Replaces the texture by a copy of the given size, drawn with this shader. Without a graphics card, textures take the
    /// program's own memory, and screens show no more than the requested pixels.
    /// </summary>
    private void Redraw(PictureEntry entry, int width, int height, ShaderProgram shader)
    {
        var oldTexture = entry.Texture;
        entry.ReleaseTarget();
        entry.CreateTarget(width, height);

        Rlgl.EnableFramebuffer(entry.Target);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();

        shader.Use();
        shader.SetTexture("picture", 1, oldTexture);
        _square.Draw();

        Rlgl.EnableBackfaceCulling();
        Rlgl.UnloadTexture(oldTexture);
    }
}
