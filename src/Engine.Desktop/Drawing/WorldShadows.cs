using System.Diagnostics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// The shadows of the world. Those of standing things are drawn once, for a wider area than the camera sees, and
/// again when one of them leaves its place or the camera the area. Each picture adds what moves, on the ground only.
/// The ground has a sheet of light that shows it pressed flat, so that each place has a pixel even behind a cliff.
/// </summary>
internal sealed class WorldShadows : IDisposable
{
    /// <summary>Seconds between two looks at what moves: no screen shows more pictures.</summary>
    private const double LiveStep = 1 / 75.0;

    /// <summary>
    /// The same for what stands. While the player walks, trees step out of his way all the time; one look at all shadows
    /// costs as much as a whole picture.
    /// </summary>
    private const double StandingStep = 0.4;

    private readonly FrameContent _standing = new();
    private readonly ShaderProgram _soften = new("soften");
    private readonly ShaderProgram _restore = new("soften", pixels: "restore");
    private readonly FlatSheet _square = new();
    private readonly SunMap _ground;
    private readonly SunMap _softened;

    /// <summary>They take turns, see <see cref="Draw"/>.</summary>
    private readonly SunMap[] _live;

    private int _turn;
    private int _shown;
    private int _outdated;
    private int _mark;

    /// <summary>In real time: a paused game may be built in, too.</summary>
    private long _drawnAt;

    private long _standingDrawnAt;

    public WorldShadows(int size)
    {
        Map = new ShadowMap(size);
        _softened = new SunMap(size);
        _live = [new SunMap(size), new SunMap(size)];
        // What it shows is softened at once, and both live sheets are drawn anew after that.
        _ground = new SunMap(_live[0]);
    }

    public SunArea Area { get; private set; }

    /// <summary>How far the sun's light reaches between the standing things.</summary>
    public ShadowMap Map { get; }

    /// <summary>How much of it comes down to the ground, moving things included.</summary>
    public uint Sheet => _live[_shown].Sheet;

    /// <summary>The same without the moving things.</summary>
    public uint StandingSheet => _softened.Sheet;

    /// <summary>Shows what was drawn last once more, if that will do for another picture.</summary>
    public bool TryKeep(in SunArea needed)
    {
        if (Stopwatch.GetElapsedTime(_drawnAt).TotalSeconds >= LiveStep || !Area.Covers(needed))
            return false;
        _shown = _turn;
        return true;
    }

    /// <summary>Expects the content to be loaded and the state of <see cref="MeshPainter.BeginMeshes"/>.</summary>
    /// <param name="isAhead">
    /// The shadows of moving things may be a picture old. Without a graphics card, whoever reads what was just drawn has
    /// to wait until all cores are done with everything.
    /// </param>
    public void Draw(FrameContent content, in SunArea needed, IReadOnlyList<Visual> visuals, MeshPainter meshes,
        Daylight light, double time, bool isAhead)
    {
        var isCovered = Area.Covers(needed);
        var isNew = !isCovered || (_mark != content.StandingMark
            && (!isAhead || Stopwatch.GetElapsedTime(_standingDrawnAt).TotalSeconds >= StandingStep));
        if (!isCovered)
            Area = needed.Widen().Align(Map.Size);
        if (isNew)
        {
            _mark = content.StandingMark;
            _standingDrawnAt = Stopwatch.GetTimestamp();
            DrawStanding(content, visuals, meshes, light);
            meshes.Load(content);
            _outdated = _live.Length;
        }

        _drawnAt = Stopwatch.GetTimestamp();
        _turn = 1 - _turn;
        _shown = isAhead && !isNew ? 1 - _turn : _turn;
        _live[_turn].Begin();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        if (_outdated > 0)
        {
            _outdated--;
            Fill(_restore, _softened.Sheet);
        }
        else
        {
            meshes.DrawPatches(content.OldPatches, Area, light, _ground.Depths, _softened.Sheet);
        }

        Rlgl.EnableBackfaceCulling();
        meshes.DrawGroundShadows(content.Shadows, Area, light, time, _ground.Depths);
        Rlgl.EnableDepthTest();
    }

    public void Dispose()
    {
        Map.Dispose();
        _ground.Dispose();
        _softened.Dispose();
        foreach (var sheet in _live)
            sheet.Dispose();
        _soften.Dispose();
        _restore.Dispose();
        _square.Dispose();
    }

    private void DrawStanding(FrameContent content, IReadOnlyList<Visual> visuals, MeshPainter meshes, Daylight light)
    {
        _standing.ThrowsShadows = content.ThrowsShadows;
        _standing.GatherStanding(visuals, Area, RenderLayers.World, content.Number);
        meshes.Load(_standing);
        Map.Begin();
        meshes.DrawShadows(_standing.Shadows, Area.Matrix, light, 0);
        _ground.Begin();
        Rlgl.ClearColor(255, 255, 255, 255);
        Rlgl.ClearScreenBuffers();
        meshes.DrawGroundLight(_standing.Ground, Area, light, Map);
        _softened.Begin();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Fill(_soften, _ground.Sheet);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
    }

    private void Fill(ShaderProgram shader, uint sheet)
    {
        shader.Use();
        shader.SetTexture("sheet", 1, sheet);
        _square.Draw();
    }
}
