using System.Numerics;
using Engine.Desktop.Drawing;
using Engine.Drawing;
using Engine.Loop;
using Engine.Ui;
using Engine.Ui.Painting;
using Engine.Ui.Texts;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>Draws all canvases with one shader: as a rule with a draw call for each picture that they show.</summary>
internal sealed unsafe class UiRenderer : IDisposable
{
    private readonly GameLoop _loop;
    private readonly PictureTextures _pictures;
    private readonly UiFrame _frame = new();
    private readonly GlyphAtlas _atlas;
    private readonly ShaderProgram _shader = new("ui");
    private readonly ShaderProgram _insides = new("ui", pixels: "inside");
    private readonly ShaderProgram _rims = new("ui", variant: "HAS_RIM");
    private readonly UiLayer _layer = new();
    private readonly KeptUi? _kept = GraphicsDriver.IsSoftware ? new KeptUi() : null;
    private readonly uint[] _arrays = new uint[3];
    private readonly uint[] _vertices = new uint[3];
    private readonly int[] _capacities = new int[3];
    private readonly uint _indices;
    private int _turn;

    public UiRenderer(GameLoop loop, PictureTextures pictures)
    {
        (_loop, _pictures) = (loop, pictures);
        var fonts = loop.Module<Fonts>();
        fonts.Metrics = fonts.Metrics as FontLibrary ?? new FontLibrary();
        _atlas = new GlyphAtlas((FontLibrary)fonts.Metrics);
        var indices = new ushort[UiFrame.MostQuadsInBatch * 6];
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (ushort)(i / 6 * 4 + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 });
        fixed (ushort* data = indices)
            _indices = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
    }

    /// <summary>
    /// Gathers what there is to draw. New pictures and letters are made here, before the world is drawn.
    /// </summary>
    public void Prepare()
    {
        _loop.Module<Canvases>().Paint(_frame, _atlas);
        _atlas.Tidy();
        foreach (ref readonly var batch in _frame.Batches)
        {
            if (batch.Picture is { } picture)
                _pictures.Get(picture);
        }

        _kept?.Parts.Sort(_frame);
        if (!_frame.Vertices.IsEmpty)
            Upload(_frame.Vertices);
    }

    /// <summary>The canvases in the world, hidden by what stands before them.</summary>
    public void DrawInWorld() => Draw(_frame.Batches, isInWorld: true);

    public void DrawOnScreen()
    {
        if (_kept?.Follow(_loop.Module<Screen>().Size) != true)
        {
            Draw(_frame.Batches, isInWorld: false);
            return;
        }

        if (!_kept.IsCurrent)
        {
            _kept.Begin();
            Draw(_kept.Parts.Standing, isInWorld: false);
            Rlgl.DisableFramebuffer();
        }

        _kept.Show();
        Draw(_kept.Parts.Moving, isInWorld: false);
    }

    public void Dispose()
    {
        for (var i = 0; i < _arrays.Length; i++)
        {
            if (_capacities[i] > 0)
                Release(i);
        }

        Rlgl.UnloadVertexBuffer(_indices);
        _atlas.Dispose();
        _shader.Dispose();
        _insides.Dispose();
        _rims.Dispose();
        _layer.Dispose();
        _kept?.Dispose();
    }

    private void Draw(ReadOnlySpan<UiBatch> batches, bool isInWorld)
    {
        var (hasBegun, layer) = (false, 0);
        foreach (ref readonly var batch in batches)
        {
            if (batch.IsInWorld != isInWorld)
                continue;
            if (!hasBegun)
                Begin(isInWorld);
            hasBegun = true;
            if (batch.Layer != layer)
            {
                layer = batch.Layer;
                if (layer == 0)
                    Rlgl.DisableFramebuffer();
                else
                    _layer.Begin(_loop.Module<Screen>().Size);
            }

            Draw(batch);
        }

        if (hasBegun)
            End();
    }

    private void Begin(bool isInWorld)
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        if (isInWorld)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();
        BindAtlas(_shader);
        Rlgl.EnableVertexArray(_arrays[_turn]);
        Rlgl.EnableVertexBuffer(_vertices[_turn]);
    }

    private static void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableVertexBuffer();
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    private void Draw(in UiBatch batch)
    {
        var shader = batch.IsPlain ? _insides : batch.Rim is null ? _shader : _rims;
        shader.Use();
        if (batch.Rim is { } rim)
            SetRim(rim);
        if (!batch.IsPlain)
        {
            shader.SetTexture("picture", 0, batch.ShowsLayer ? _layer.Texture
                : batch.Picture is { } picture ? _pictures.Get(picture) : _atlas.Texture);
        }

        var start = batch.FirstQuad * 4 * sizeof(UiVertex);
        Rlgl.SetVertexAttribute(0, 4, Rlgl.FLOAT, false, sizeof(UiVertex), start);
        Rlgl.SetVertexAttribute(1, 2, Rlgl.FLOAT, false, sizeof(UiVertex), start + 16);
        Rlgl.SetVertexAttribute(2, 4, Rlgl.FLOAT, false, sizeof(UiVertex), start + 24);
        Rlgl.SetVertexAttribute(3, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(UiVertex), start + 40);
        Rlgl.SetVertexAttribute(4, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(UiVertex), start + 44);
        Rlgl.DrawVertexArrayElements(0, batch.QuadCount * 6, null);
    }

    private void BindAtlas(ShaderProgram shader)
    {
        shader.Use();
        shader.SetTexture("atlas", 1, _atlas.Texture);
        shader.Set("atlasSize", new Vector2(GlyphAtlas.Side, GlyphAtlas.Reach * 2));
    }

    private void SetRim(in MaskRim rim)
    {
        BindAtlas(_rims);
        _rims.Set("rim", new Vector4(rim.Rect.Min, rim.Rect.Max.X, rim.Rect.Max.Y));
        _rims.Set("rimFade", new Vector4(rim.Fade.Left, rim.Fade.Bottom, rim.Fade.Right, rim.Fade.Top));
        _rims.Set("rimRadius", rim.Radius);
    }

    private void Upload(ReadOnlySpan<UiVertex> vertices)
    {
        // Buffers take turns, so that none is written while an earlier frame still reads it.
        _turn = (_turn + 1) % _arrays.Length;
        if (_capacities[_turn] < vertices.Length)
        {
            if (_capacities[_turn] > 0)
                Release(_turn);
            _capacities[_turn] = (int)BitOperations.RoundUpToPowerOf2((uint)vertices.Length);
            _arrays[_turn] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(_arrays[_turn]);
            _vertices[_turn] = Rlgl.LoadVertexBuffer(null, _capacities[_turn] * sizeof(UiVertex), true);
            Rlgl.EnableVertexBufferElement(_indices);
            for (uint attribute = 0; attribute < 5; attribute++)
                Rlgl.EnableVertexAttribute(attribute);
            Rlgl.DisableVertexArray();
        }

        fixed (UiVertex* data = vertices)
            GraphicsDriver.Write(_vertices[_turn], data, vertices.Length * sizeof(UiVertex));
    }

    private void Release(int turn)
    {
        Rlgl.UnloadVertexArray(_arrays[turn]);
        Rlgl.UnloadVertexBuffer(_vertices[turn]);
    }
}
