using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Turns the pictures of the UI into textures. All have their top row first and colours that are multiplied by alpha
/// already, so they are drawn with <see cref="BlendMode.AlphaPremultiply"/>.
/// </summary>
public sealed unsafe class PictureTextures : IDisposable
{
    /// <summary>Models are drawn larger than asked for; the texture filter then rounds their edges.</summary>
    private const int Oversize = 2;

    /// <summary>From the viewer's upper left, low enough to reach faces under their hats.</summary>
    private static readonly Vector3 ToLamp = Vector3.Normalize(new Vector3(0.5f, 0.55f, 1));

    /// <summary>Still pictures from this width on are never shown smaller than they are.</summary>
    private const int LargeWidth = 1024;

    /// <summary>Units around the place of a small world in which things throw shadows.</summary>
    private const float VistaRadius = 10;

    private readonly GameLoop _loop;
    private readonly MeshPainter _meshes;
    private readonly FrameContent _content = new();
    private readonly ShadowMap _shadows = new(512);
    private readonly BackdropPainter _backdrop;
    private readonly ShaderProgram _copy = new("smooth", pixels: "copy");
    private readonly ShaderProgram _smooth = new("smooth");
    private readonly FlatSheet _sheet = new();
    private readonly Daylight _studio = MakeStudio();

    /// <summary>For who stands before the world itself.</summary>
    private readonly Daylight _outside = MakeStudio();

    private readonly Dictionary<Picture, Entry> _entries = [];
    private readonly List<Picture> _unused = [];
    private readonly List<Visual> _visuals = [];

    internal PictureTextures(GameLoop loop, MeshPainter meshes, BackdropPainter backdrop)
    {
        _loop = loop;
        _meshes = meshes;
        _backdrop = backdrop;
    }

    /// <summary>
    /// The texture of a picture, drawn first if it is new or alive. Ask before you begin to draw with a shader: the
    /// call leaves the state of flat drawing.
    /// </summary>
    public uint Get(Picture picture)
    {
        var frame = _loop.Clock.Frame;
        if (!_entries.TryGetValue(picture, out var entry))
        {
            entry = picture switch
            {
                PixelPicture pixels => new Entry { Texture = Load(pixels) },
                ModelPicture => new Entry(),
                Vista vista => Take(vista),
                _ => throw new NotSupportedException($"[PictureTextures] can't draw a {picture.GetType().Name}"),
            };
            _entries.Add(picture, entry);
        }

        if (picture is ModelPicture portrait)
        {
            var share = WantedShare(portrait);
            if (entry.Share < share || (portrait.IsLive && entry.LastUse != frame))
                Draw(portrait, entry, share);
        }

        entry.LastUse = frame;
        return entry.Texture;
    }

    /// <summary>Pictures that nobody has shown in so many frames are drawn anew when they are wanted again.</summary>
    internal void DropUnused(int frames)
    {
        foreach (var (picture, entry) in _entries)
        {
            if (entry.LastUse < _loop.Clock.Frame - frames)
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
        _copy.Dispose();
        _smooth.Dispose();
        _sheet.Dispose();
    }

    private static Daylight MakeStudio() => new()
    {
        SkyLight = Color.Hex("#EEF2FF"),
        GroundLight = Color.Hex("#F3E6D2"),
        Shade = Color.Hex("#9C8FE6"),
        FogStart = 1e6f,
        FogEnd = 2e6f,
    };

    private static uint Load(PixelPicture picture)
    {
        var pixels = Array.ConvertAll(picture.Rgba8, static pixel =>
        {
            var alpha = pixel >> 24;
            return Multiply(pixel & 255) | (Multiply((pixel >> 8) & 255) << 8) | (Multiply((pixel >> 16) & 255) << 16)
                | (alpha << 24);

            uint Multiply(uint part) => (part * alpha + 127) / 255;
        });
        fixed (uint* data = pixels)
        {
            var texture = Rlgl.LoadTexture(data, picture.Width, picture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            Filter(texture, picture.Width, picture.Height);
            return texture;
        }
    }

    private static void Filter(uint texture, int width, int height)
    {
        int levels;
        Rlgl.GenTextureMipmaps(texture, width, height, PixelFormat.UncompressedR8G8B8A8, &levels);
        Textures.Smooth(texture, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
    }

    /// <summary>
    /// Pictures are as large as a screen of <see cref="Canvas.ReferenceSize"/> shows them: smaller windows need fewer pixels. In few
    /// steps, as they are drawn again when the window grows.
    /// </summary>
    private float WantedShare(ModelPicture picture)
    {
        if (picture.IsLive)
            return 1;
        var shown = _loop.Module<Screen>().Size / Canvas.ReferenceSize;
        return Math.Clamp(MathF.Ceiling(MathF.Max(shown.X, shown.Y) * 3 - 0.01f) / 3, 1 / 3f, 1);
    }

    private void Draw(ModelPicture picture, Entry entry, float share)
    {
        if (entry.Share < share)
            entry.Release();
        entry.Share = share;
        var fullWidth = (int)MathF.Round(picture.Width * share);
        var fullHeight = (int)MathF.Round(picture.Height * share);
        var spares = GraphicsDriver.Habits.SparesPixels;
        // Live pictures are drawn in every frame.
        var oversize = picture.IsLive && spares ? 1 : Oversize;
        var (width, height) = (fullWidth * oversize, fullHeight * oversize);
        if (entry.Texture == 0)
            entry.MakeTarget(width, height, hasDepths: true);
        var light = picture.IsLive ? Outside() : _studio;
        light.ToSun = Vector3.Transform(ToLamp, Rotations.Euler(0, picture.Yaw, 0));
        var camera = entry.Camera ??= new PortraitCamera(picture);
        var view = camera.View(new Vector2(width, height));
        DrawThings(picture.Subject, entry, view, light, SunView.Around(camera.Foot, camera.Radius, light.ToSun));
        if (!picture.IsLive && spares)
        {
            (width, height) = (fullWidth, fullHeight);
            Redraw(entry, width, height, _copy);
        }

        MeshPainter.EndMeshes();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (picture.IsLive)
            return;
        // Large ones are shown one to one.
        if (picture.Width < LargeWidth || !spares)
            Filter(entry.Texture, width, height);
        entry.ReleaseTarget();
        entry.Camera = null;
        picture.ForgetSubject();
    }

    /// <summary>Between the light of the studio and that of the hour: he belongs there, and his face stays bright.</summary>
    private Daylight Outside()
    {
        const float share = 0.6f;
        var hour = _loop.Module<Daylight>();
        _outside.Sun = Color.Lerp(_studio.Sun, hour.Sun, share);
        _outside.SkyLight = Color.Lerp(_studio.SkyLight, hour.SkyLight, share);
        _outside.GroundLight = Color.Lerp(_studio.GroundLight, hour.GroundLight, share);
        _outside.Shade = Color.Lerp(_studio.Shade, hour.Shade, share);
        return _outside;
    }

    private Entry Take(Vista vista)
    {
        var size = _loop.Module<Screen>().Size;
        var (width, height) = ((int)size.X, (int)size.Y);
        var entry = new Entry();
        entry.MakeTarget(width, height, hasDepths: true);
        var (pose, light) = (vista.Camera, vista.Light);
        var view = new CameraView(pose.Position, pose.Rotation, pose.FieldOfView, size);
        DrawThings(vista.World, entry, view, light,
            SunView.Around(vista.World.Transform.Position, VistaRadius, light.ToSun));
        _backdrop.DrawSky(view, light, _loop.Clock.Time, hasWater: _content.Water is not null, isUpsideDown: true);
        if (_content.Water is { } water)
            _backdrop.DrawWater(view, water, light, _loop.Clock.Time, isUpsideDown: true);
        Redraw(entry, width, height, _smooth);
        MeshPainter.EndMeshes();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        entry.ReleaseTarget();
        return entry;
    }

    /// <summary>Upside down, since the card counts rows from the bottom and pictures begin with the top one.</summary>
    private void DrawThings(SceneObject things, Entry entry, in CameraView view, Daylight light, in Matrix4x4 sunView)
    {
        _visuals.Clear();
        things.GetAllInChildren(_visuals);
        _content.Gather(_visuals, view, uint.MaxValue, light.ToSun);
        _meshes.Load(_content);

        MeshPainter.BeginMeshes();
        _shadows.Begin();
        _meshes.DrawShadows(_content.Shadows, sunView, light, 0);

        MeshPainter.BeginMeshes(isUpsideDown: true);
        Rlgl.EnableFramebuffer(entry.Target);
        Rlgl.Viewport(0, 0, (int)view.ScreenSize.X, (int)view.ScreenSize.Y);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        _meshes.DrawSurfaces(_content.Solid, view.UpsideDown, light, 0, _shadows, sunView);
    }

    /// <summary>
    /// Without a graphics card textures take the program's own memory, and no screen is so fine that it would show more
    /// than the pixels asked for.
    /// </summary>
    private void Redraw(Entry entry, int width, int height, ShaderProgram shader)
    {
        var large = entry.Texture;
        entry.ReleaseTarget();
        entry.MakeTarget(width, height);
        Rlgl.EnableFramebuffer(entry.Target);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        shader.Use();
        shader.SetTexture("picture", 1, large);
        _sheet.Draw();
        Rlgl.EnableBackfaceCulling();
        Rlgl.UnloadTexture(large);
    }

    private sealed class Entry
    {
        public uint Texture { get; set; }

        public uint Target { get; private set; }

        /// <summary>The part of the picture's full size in which it was drawn.</summary>
        public float Share { get; set; }

        public long LastUse { get; set; }

        public PortraitCamera? Camera { get; set; }

        public void MakeTarget(int width, int height, bool hasDepths = false)
        {
            Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
            Textures.Smooth(Texture);
            Target = Rlgl.LoadFramebuffer();
            Rlgl.FramebufferAttach(Target, Texture, FramebufferAttachType.ColorChannel0,
                FramebufferAttachTextureType.Texture2D, 0);
            if (hasDepths)
            {
                Rlgl.FramebufferAttach(Target, Rlgl.LoadTextureDepth(width, height, true), FramebufferAttachType.Depth,
                    FramebufferAttachTextureType.Renderbuffer, 0);
            }
        }

        public void Release()
        {
            ReleaseTarget();
            if (Texture != 0)
                Rlgl.UnloadTexture(Texture);
            Texture = 0;
        }

        /// <summary>The depths go with it.</summary>
        public void ReleaseTarget()
        {
            if (Target != 0)
                Rlgl.UnloadFramebuffer(Target);
            Target = 0;
        }
    }
}
