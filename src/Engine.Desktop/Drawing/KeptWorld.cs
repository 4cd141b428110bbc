using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// A picture of the sky and all that is at rest before a camera that rests, too. Without a graphics card most of a frame
/// goes into houses, ground and plants, which look the same in the next one. Each frame lays the picture under what moves, whose
/// shadows darken the ground in it.
/// </summary>
internal sealed class KeptWorld : IDisposable
{
    /// <summary>Seconds until the shadows of clouds have drifted so far that somebody could see it.</summary>
    private const double Lifetime = 0.3;

    /// <summary>
    /// For so many pictures it is kept on a slow machine, too, and while the daylight changes: keeping it would only cost more.
    /// </summary>
    private const int FewestPictures = 5;

    /// <summary>While it lasts for no more pictures than that, it isn't drawn again at once.</summary>
    private const int WorthKeeping = 2;

    /// <summary>
    /// Laying so many pixels of it under a picture takes as long as drawing a triangle. The bare ground of a battle is drawn
    /// sooner than copied.
    /// </summary>
    private const int PixelsPerTriangle = 45;

    private readonly ShaderProgram _copy = new("soften", pixels: "kept");
    private readonly ShaderProgram _darken = new("soften", pixels: "kept", variant: "SHADOWED");
    private readonly FlatSheet _sheet = new();
    private readonly ShadowedPlaces _places = new();
    private DrawTarget? _target;
    private CameraView _view;
    private ulong _wanted;
    private ulong _drawn;
    private double _time;
    private double _drawnAt;
    private int _light;
    private int _drawnIn;
    private int _age;

    /// <summary>Whether it still shows what is at rest. If not, it wants <see cref="Begin"/>.</summary>
    public bool IsCurrent => _drawn == _wanted
        && (_age < FewestPictures || (_light == _drawnIn && Math.Abs(_time - _drawnAt) < Lifetime));

    /// <summary>Asked once for each picture.</summary>
    /// <returns>Whether the camera stands where it stood in the last one.</returns>
    public bool Rests(in CameraView view)
    {
        var rests = view.ViewProjection == _view.ViewProjection && view.ScreenSize == _view.ScreenSize;
        _view = view;
        if (!rests)
            _drawn = 0;
        return rests;
    }

    /// <summary>Asked once for each picture.</summary>
    /// <param name="mark">Of all that is at rest, or 0 if nothing is.</param>
    /// <param name="triangles">Of the same.</param>
    /// <param name="time">That of the clouds.</param>
    /// <returns>
    /// False while something else rests in each of them, or too little: keeping that would only cost more.
    /// </returns>
    public bool Follow(ulong mark, int triangles, Daylight light, double time)
    {
        (_light, _time) = (light.Mark, time);
        _age++;
        var before = _wanted;
        _wanted = mark;
        return mark != 0 && (mark == before || _age > WorthKeeping)
            && triangles * PixelsPerTriangle >= _view.ScreenSize.X * _view.ScreenSize.Y;
    }

    /// <summary>Makes it what is drawn into.</summary>
    public void Begin()
    {
        (_drawn, _drawnIn, _drawnAt, _age) = (_wanted, _light, _time, 0);
        var size = _view.ScreenSize;
        if (_target?.Size != size)
        {
            _target?.Dispose();
            _target = new DrawTarget(size, Rlgl.LoadTextureDepth((int)size.X, (int)size.Y, false), depthsAreTexture: true);
        }

        _target.Begin();
    }

    /// <summary>Fills what is drawn into, which must be empty, with colours and depths.</summary>
    /// <param name="content">Whose moving things throw shadows on the ground.</param>
    public void Show(FrameContent content, WorldShadows shadows, Daylight light)
    {
        // The shadows may be a picture old.
        _places.Find(_view, light.ToSun, content.Patches, content.LastPatches);
        Rlgl.DisableBackfaceCulling();
        Use(_copy);
        _sheet.Draw(_places.Others, _view.ScreenSize);
        Use(_darken);
        var (sunPart, haze) = MeshPainter.LightOnGround(light);
        _darken.Set("toSheet", ToSheet(shadows.Area));
        _darken.Set("sunPart", sunPart);
        _darken.Set("haze", haze);
        _darken.Set("sheetSize", shadows.Map.Size);
        _darken.SetTexture("sheet", 3, shadows.Sheet);
        _sheet.Draw(_places.Shadowed, _view.ScreenSize);
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        _target?.Dispose();
        _copy.Dispose();
        _darken.Dispose();
        _sheet.Dispose();
    }

    private void Use(ShaderProgram shader)
    {
        shader.Use();
        shader.SetTexture("picture", 1, _target!.Texture);
        shader.SetTexture("depths", 2, _target.Depths);
    }

    /// <summary>From a pixel and its depth to the place in the sheet of light, which shows the ground pressed flat.</summary>
    private Matrix4x4 ToSheet(in SunArea area)
    {
        Matrix4x4.Invert(_view.ViewProjection, out var toWorld);
        var toPicture = Matrix4x4.CreateScale(2 / _view.ScreenSize.X, 2 / _view.ScreenSize.Y, 2)
            * Matrix4x4.CreateTranslation(-1, -1, -1);
        return toPicture * toWorld * Matrix4x4.CreateScale(1, 0, 1) * area.Matrix * Matrix4x4.CreateScale(0.5f)
            * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0);
    }
}
