using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A pair of shaders from the Shaders folder. Both begin with what stands in common.glsl.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private const int FragmentStage = 0x8B30;
    private const int VertexStage = 0x8B31;

    private readonly Dictionary<string, int> _locations = [];
    private readonly uint _id;

    /// <exception cref="WindowException">The graphics driver can't use the shaders.</exception>
    public ShaderProgram(string vertexFile, string fragmentFile)
    {
        var vertex = Compile(vertexFile, VertexStage);
        var fragment = Compile(fragmentFile, FragmentStage);
        _id = Rlgl.LoadShaderProgram(vertex, fragment);
        if (_id == 0)
            throw Unusable($"{vertexFile} with {fragmentFile}");
    }

    public void Use() => Rlgl.EnableShader(_id);

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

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

    private static uint Compile(string file, int stage)
    {
        var source = Encoding.UTF8.GetBytes(Read("common.glsl") + Read(file) + "\0");
        fixed (byte* code = source)
        {
            var id = Rlgl.CompileShader((sbyte*)code, stage);
            return id == 0 ? throw Unusable(file) : id;
        }
    }

    private static string Read(string file)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream($"Shaders/{file}")
            ?? throw new FileNotFoundException($"[ShaderProgram] there is no shader file '{file}'");
        return new StreamReader(stream).ReadToEnd();
    }

    private static WindowException Unusable(string what) =>
        new($"This computer's graphics driver can't run the game's shaders ({what}); OpenGL 3.3 is needed.");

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
