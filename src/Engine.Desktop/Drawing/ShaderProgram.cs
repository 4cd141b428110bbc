using System.Numerics;
using System.Text;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Shaders from the Shaders folder. Each begins with what stands in common.glsl.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private readonly Dictionary<string, int> _locations = [];
    private readonly uint _id;

    /// <param name="name">Of the two files, name.vert and name.frag.</param>
    /// <param name="drawsMeshes">The vertex shader wants what stands in instance.glsl.</param>
    /// <param name="pixels">The second file, if it has another name.</param>
    /// <param name="variant">What both shaders find defined.</param>
    /// <exception cref="WindowException">The graphics driver can't use the shaders.</exception>
    public ShaderProgram(string name, bool drawsMeshes = false, string? pixels = null, string? variant = null)
    {
        var define = variant is null ? "" : $"#define {variant}\n";
        var vertices = Code($"{name}.vert", define + (drawsMeshes ? Read("instance.glsl") : ""));
        var fragments = Code($"{pixels ?? name}.frag", define);
        fixed (byte* vertexCode = vertices, fragmentCode = fragments)
            _id = Rlgl.LoadShaderCode((sbyte*)vertexCode, (sbyte*)fragmentCode);
        // The library would go on with a shader of its own.
        if (_id == 0 || _id == Rlgl.GetShaderIdDefault())
        {
            throw new WindowException(
                $"This computer's graphics driver can't run the game's shaders ({name}); OpenGL 3.3 is needed.");
        }
    }

    public void Use() => Rlgl.EnableShader(_id);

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

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Rlgl.SetUniform(Location(name), first, (int)ShaderUniformDataType.Vec4, values.Length);
    }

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

    public void Dispose() => Rlgl.UnloadShaderProgram(_id);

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
