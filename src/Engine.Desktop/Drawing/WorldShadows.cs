using System.Diagnostics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// The shadows in the world. Those of static objects are drawn once for an area that is larger than the view, and again
/// when one of the objects changes or the camera leaves the area. Moving objects are added in each frame, but cast shadows
/// only on the ground. The ground has a light map, in which it is flattened, so that even ground behind a cliff has its own
/// pixels.
/// </summary>
internal sealed class WorldShadows : IDisposable
{
    /// <summary>
    /// Minimum time between two updates of moving shadows, in seconds. More frequent ones wouldn't be visible.
    /// </summary>
    private const double MovingInterval = 1 / 75.0;

    /// <summary>
    /// Minimum time between two updates of static shadows, in seconds, if frames are drawn ahead and the camera stays in
    /// their area. Trees keep disappearing where they would hide the walking hero, and without a graphics card, an update
    /// takes as long as a whole frame.
    /// </summary>
    private const double StaticInterval = 0.4;

    private readonly FrameContent _staticContent = new();
    private readonly ShaderProgram _softenShader = new("soften");
    private readonly ShaderProgram _copyShader = new("soften", fragment: "copyPixel");
    private readonly UnitSquare _square = new();
    private readonly GroundLightMap _groundMap;
    private readonly GroundLightMap _softenedMap;

    /// <summary>Light maps of the ground with all shadows, which are used in turn.</summary>
    private readonly GroundLightMap[] _maps;

    private int _latestMap;
    private int _shownMap;

    /// <summary>Number of <see cref="_maps"/> that don't show the latest static shadows yet.</summary>
    private int _outdatedMaps;

    private int _staticHash;

    // Timestamps in real time, as buildings can also change while the game is paused.
    private long _lastDraw;
    private long _lastStaticDraw;

    public WorldShadows(int size)
    {
        Map = new ShadowMap(size);
        _softenedMap = new GroundLightMap(size);
        _maps = [new GroundLightMap(size), new GroundLightMap(size)];

        // Can use the first map's texture: its content is softened at once, and both maps are drawn again afterwards.
        _groundMap = new GroundLightMap(_maps[0]);
    }

    public SunArea Area { get; private set; }

    /// <summary>Shadow map of the static objects.</summary>
    public ShadowMap Map { get; }

    /// <summary>Light map of the ground with all shadows.</summary>
    public uint LightMap => _maps[_shownMap].Texture;

    /// <summary>Light map of the ground with the shadows of static objects only.</summary>
    public uint StaticLightMap => _softenedMap.Texture;

    /// <summary>Reuses the last shadows for another frame if they are recent and cover its area.</summary>
    public bool TryKeep(in SunArea neededArea)
    {
        if (Stopwatch.GetElapsedTime(_lastDraw).TotalSeconds >= MovingInterval || !Area.Covers(neededArea))
            return false;

        _shownMap = _latestMap;
        return true;
    }

    /// <summary>Updates the shadows for a frame. Load the content and call <see cref="MeshPainter.BeginMeshes"/> first.</summary>
    /// <param name="isAhead">
    /// Whether shadows of moving objects may be one frame old, and those of static ones as old as
    /// <see cref="StaticInterval"/>. Without a graphics card, reading a texture that was just drawn would mean to wait until
    /// all cores have finished everything.
    /// </param>
    public void Draw(FrameContent content, in SunArea neededArea, IReadOnlyList<Visual> visuals, MeshPainter meshes,
        Daylight light, double time, bool isAhead)
    {
        var isCovered = Area.Covers(neededArea);
        var mayUpdate = !isAhead || Stopwatch.GetElapsedTime(_lastStaticDraw).TotalSeconds >= StaticInterval;
        var redrawsStatic = !isCovered || (_staticHash != content.StaticHash && mayUpdate);
        if (!isCovered)
            Area = neededArea.Widen().Align(Map.Size);

        if (redrawsStatic)
        {
            _staticHash = content.StaticHash;
            _lastStaticDraw = Stopwatch.GetTimestamp();
            DrawStatic(content, visuals, meshes, light);
            meshes.Load(content);
            _outdatedMaps = _maps.Length;
        }

        _lastDraw = Stopwatch.GetTimestamp();
        var previousMap = _latestMap;
        _latestMap = 1 - previousMap;
        _shownMap = isAhead && !redrawsStatic ? previousMap : _latestMap;

        _maps[_latestMap].Begin();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        if (_outdatedMaps > 0)
        {
            _outdatedMaps--;
            Fill(_copyShader, _softenedMap.Texture);
        }
        else
        {
            meshes.DrawPatches(content.Patches.Oldest, Area, light, _groundMap.Depths, _softenedMap.Texture);
        }

        Rlgl.EnableBackfaceCulling();
        meshes.DrawGroundShadows(content.Shadows, Area, light, time, _groundMap.Depths);
        Rlgl.EnableDepthTest();
    }

    public void Dispose()
    {
        Map.Dispose();
        _groundMap.Dispose();
        _softenedMap.Dispose();
        foreach (var lightMap in _maps)
            lightMap.Dispose();
        _softenShader.Dispose();
        _copyShader.Dispose();
        _square.Dispose();
    }

    private void DrawStatic(FrameContent content, IReadOnlyList<Visual> visuals, MeshPainter meshes, Daylight light)
    {
        _staticContent.ThrowsShadows = content.ThrowsShadows;
        _staticContent.GatherStatic(visuals, Area, RenderLayers.World, content.Number);
        meshes.Load(_staticContent);

        Map.Begin();
        meshes.DrawShadows(_staticContent.Shadows, Area.Matrix, light, time: 0);

        _groundMap.Begin();
        Rlgl.ClearColor(255, 255, 255, 255);
        Rlgl.ClearScreenBuffers();
        meshes.DrawGroundLight(_staticContent.Ground, Area, light, Map);

        _softenedMap.Begin();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Fill(_softenShader, _groundMap.Texture);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
    }

    private void Fill(ShaderProgram shader, uint lightMap)
    {
        shader.Use();
        shader.SetTexture("source", 1, lightMap);
        _square.Draw();
    }
}
