using System.Text;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Shaders from the Shaders folder. Each begins with what stands in common.glsl. The driver gets them when they are first
/// used: the title needs few, and shall not wait for the others.
/// </summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private static readonly List<ShaderProgram> All = [];

    private readonly string _name;
    private readonly byte[] _vertices;
    private readonly byte[] _fragments;
    private readonly Dictionary<string, int> _locations = [];
    private uint _id;
    private bool _isInUse;

    /// <param name="name">Of the two files, name.vert and name.frag.</param>
    /// <param name="drawsMeshes">The vertex shader wants what stands in instance.glsl.</param>
    /// <param name="pixels">The second file, if it has another name.</param>
    /// <param name="variant">What both shaders find defined.</param>
    public ShaderProgram(string name, bool drawsMeshes = false, string? pixels = null, string? variant = null)
    {
        var define = variant is null ? "" : $"#define {variant}\n";
        _name = name;
        _vertices = Code($"{name}.vert", define + (drawsMeshes ? Read("instance.glsl") : ""));
        _fragments = Code($"{pixels ?? name}.frag", define);
        All.Add(this);
    }

    /// <summary>Makes all that weren't used yet, so that no later picture has to wait for them.</summary>
    /// <exception cref="WindowException">The graphics driver can't use one of them.</exception>
    public static void MakeOthers()
    {
        foreach (var program in All)
            program.MakeOnce();
    }

    /// <summary>
    /// What nobody has used since this was called last leaves the driver. Without a graphics card each takes a megabyte of the
    /// program's memory, and a thousandth of a second when it is wanted again.
    /// </summary>
    public static void DropUnused()
    {
        foreach (var program in All)
        {
            if (!program._isInUse)
                program.Drop();
            program._isInUse = false;
        }
    }

    public void Use()
    {
        MakeOnce();
        _isInUse = true;
        Rlgl.EnableShader(_id);
    }

    /// <summary>Makes the program the current one and tells it what all shaders in common.glsl know.</summary>
    public void Use(in Matrix4x4 viewProjection, Daylight light, double time)
    {
        Use();
        Set("viewProjection", viewProjection);
        Set("fogColor", light.FogColor);
        Set("fogRange", new Vector2(light.FogStart, MathF.Max(light.FogEnd, light.FogStart + 0.01f)));
        // Sines of large numbers jump; an hour is long enough for nobody to see the one step.
        Set("time", (float)(time % 3600));
    }

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    public void Set(string name, Color value) => Set(name, new Vector3(value.R, value.G, value.B));

    /// <summary>The shader multiplies from the left: <c>vector * matrix</c>, as the rest of the engine does.</summary>
    public void Set(string name, in Matrix4x4 value) => Rlgl.SetUniformMatrix(Location(name), value);

    public void SetTexture(string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Set(name, &slot, ShaderUniformDataType.Int);
        Rlgl.ActiveTextureSlot(0);
    }

    public void Dispose()
    {
        All.Remove(this);
        Drop();
    }

    private void Drop()
    {
        if (_id != 0)
            Rlgl.UnloadShaderProgram(_id);
        _id = 0;
        _locations.Clear();
    }

    private void MakeOnce()
    {
        if (_id != 0)
            return;
        uint id;
        fixed (byte* vertices = _vertices, fragments = _fragments)
            id = Rlgl.LoadShaderCode((sbyte*)vertices, (sbyte*)fragments);
        // The library would go on with a shader of its own.
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
        {
            throw new WindowException(
                $"This computer's graphics driver can't run the game's shaders ({_name}); OpenGL 3.3 is needed.");
        }

        _id = id;
    }

    private static byte[] Code(string file, string before) =>
        Encoding.UTF8.GetBytes(Read("common.glsl") + before + Read(file) + "\0");

    private static string Read(string file)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream($"Shaders/{file}")
            ?? throw new FileNotFoundException($"[ShaderProgram] there is no shader file '{file}'");
        return new StreamReader(stream).ReadToEnd();
    }

    private void Set(string name, void* value, ShaderUniformDataType type) =>
        Rlgl.SetUniform(Location(name), value, (int)type, 1);

    private int Location(string name)
    {
        if (_locations.TryGetValue(name, out var location))
            return location;
        fixed (byte* text = Encoding.UTF8.GetBytes(name + "\0"))
            location = Rlgl.GetLocationUniform(_id, (sbyte*)text);
        _locations.Add(name, location);
        return location;
    }
}
