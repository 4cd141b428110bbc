using System.Text;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// A vertex and a fragment shader from the Shaders folder, each preceded by common.glsl. They are compiled when they are
/// first used, as the title screen needs only few and should appear soon.
/// </summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private static readonly List<ShaderProgram> All = [];

    private readonly string _name;
    private readonly byte[] _vertexSource;
    private readonly byte[] _fragmentSource;
    private readonly Dictionary<string, int> _locations = [];
    private uint _id;
    private bool _isInUse;

    /// <param name="name">Name of the two files, without .vert and .frag.</param>
    /// <param name="drawsMeshes">Whether the vertex shader needs instance.glsl.</param>
    /// <param name="fragment">Name of the fragment shader's file, if it differs.</param>
    /// <param name="variant">A symbol that is defined in both shaders.</param>
    public ShaderProgram(string name, bool drawsMeshes = false, string? fragment = null, string? variant = null)
    {
        var define = variant is null ? "" : $"#define {variant}\n";
        _name = name;
        _vertexSource = GetSource($"{name}.vert", define + (drawsMeshes ? Read("instance.glsl") : ""));
        _fragmentSource = GetSource($"{fragment ?? name}.frag", define);
        All.Add(this);
    }

    /// <summary>Compiles all programs that weren't used yet, so that no later frame is delayed.</summary>
    /// <exception cref="WindowException">The graphics driver can't compile a shader.</exception>
    public static void CompileOthers()
    {
        foreach (var program in All)
            program.CompileOnce();
    }

    /// <summary>
    /// Deletes all programs that weren't used since the last call. Without a graphics card, each takes 1 MB of memory, and
    /// compiling it again takes 1 ms.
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
        CompileOnce();
        _isInUse = true;
        Rlgl.EnableShader(_id);
    }

    /// <summary>Activates the program and sets the uniforms of common.glsl.</summary>
    public void Use(in Matrix4x4 viewProjection, Daylight light, double time)
    {
        Use();
        Set("viewProjection", viewProjection);
        Set("fogColor", light.FogColor);
        Set("fogRange", new Vector2(light.FogStart, MathF.Max(light.FogEnd, light.FogStart + 0.01f)));

        // The sines of large numbers are inexact. The jump once an hour isn't noticeable.
        Set("time", (float)(time % 3600));
    }

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    public void Set(string name, Color value) => Set(name, new Vector3(value.R, value.G, value.B));

    /// <summary>Shaders must write <c>vector * matrix</c>, as in the rest of the engine.</summary>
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

    private void CompileOnce()
    {
        if (_id != 0)
            return;

        uint id;
        fixed (byte* vertexSource = _vertexSource, fragmentSource = _fragmentSource)
            id = Rlgl.LoadShaderCode((sbyte*)vertexSource, (sbyte*)fragmentSource);

        // The library falls back to a default shader.
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
        {
            throw new WindowException(
                $"This computer's graphics driver can't run the game's shaders ({_name}); OpenGL 3.3 is needed.");
        }

        _id = id;
    }

    private static byte[] GetSource(string file, string prefix) =>
        Encoding.UTF8.GetBytes(Read("common.glsl") + prefix + Read(file) + "\0");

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
