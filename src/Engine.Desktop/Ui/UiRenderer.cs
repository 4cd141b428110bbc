/*
 * Draws the UI in three steps for each frame. Prepare has the canvases painted into a shared frame
 * of vertices and batches, and uploads the vertices. DrawInWorld and DrawOnScreen then each draw
 * their share of the batches from that one upload, so Prepare must run before both. On the screen,
 * static batches may come from a cached texture, with the moving ones drawn over it.
 */
using Engine.Desktop.Drawing;
using Engine.Ui.Painting;
using Engine.Ui.Texts;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>Draws all canvases, usually with one draw call for each picture on them.</summary>
internal sealed class UiRenderer : IDisposable
{
    private readonly GameLoop _loop;
    private readonly PictureTextures _pictures;
    private readonly UiFrame _frame = new();
    private readonly GlyphAtlas _atlas;
    private readonly ShaderProgram _shader = new("ui");
    private readonly ShaderProgram _plainShader = new("ui", fragment: "plainBox");
    private readonly ShaderProgram _maskShader = new("ui", variant: "HAS_MASK");
    private readonly UiLayer _layer = new();
    private readonly UiCache? _cache = GraphicsDriver.Settings.CachesStaticParts ? new UiCache() : null;
    private readonly QuadStream<UiVertex> _stream = new(UiFrame.MaxQuadsInBatch, floats: [4, 2, 4], colors: 2);

    public UiRenderer(GameLoop loop, PictureTextures pictures)
    {
        _loop = loop;
        _pictures = pictures;
        var fonts = loop.Module<Fonts>();
        // Text must be measured with the same fonts that the atlas draws, so an existing
        // FontLibrary is reused and any other metrics are replaced.
        fonts.Metrics = fonts.Metrics as FontLibrary ?? new FontLibrary();
        _atlas = new GlyphAtlas((FontLibrary)fonts.Metrics);
    }

    /// <summary>
    /// Collects everything that is drawn. New pictures and letters are rendered here, before the world is drawn.
    /// </summary>
    public void Prepare()
    {
        _loop.Module<Canvases>().Paint(_frame, _atlas);
        // Must follow Paint: emptying only forgets the positions and leaves the pixels, so the
        // quads just painted still find their glyphs. The next Paint fills the atlas anew.
        _atlas.Tidy();
        foreach (ref readonly var batch in _frame.Batches)
        {
            if (batch.Picture is { } picture)
                _pictures.Get(picture);
        }

        _cache?.Parts.Sort(_frame);
        if (!_frame.Vertices.IsEmpty)
            _stream.Upload(_frame.Vertices);
    }

    /// <summary>Draws the canvases in the world. Objects in front of them hide them.</summary>
    public void DrawInWorld() => Draw(_frame.Batches, isInWorld: true);

    public void DrawOnScreen()
    {
        // Changed static parts are cached once they have stayed equal for two frames. If they
        // change in frame 5, that frame is drawn directly, frame 6 redraws the texture and frame 7
        // only shows it.
        if (_cache is null || !_cache.UpdateParts(_loop.Module<Screen>().Size))
        {
            Draw(_frame.Batches, isInWorld: false);
            return;
        }

        if (!_cache.IsCurrent)
        {
            _cache.Begin();
            Draw(_cache.Parts.StaticBatches, isInWorld: false);
            Rlgl.DisableFramebuffer();
        }

        _cache.Show();
        Draw(_cache.Parts.MovingBatches, isInWorld: false);
    }

    public void Dispose()
    {
        _stream.Dispose();
        _atlas.Dispose();
        _shader.Dispose();
        _plainShader.Dispose();
        _maskShader.Dispose();
        _layer.Dispose();
        _cache?.Dispose();
    }

    private void Draw(ReadOnlySpan<UiBatch> batches, bool isInWorld)
    {
        var hasBegun = false;
        var layer = 0;
        foreach (ref readonly var batch in batches)
        {
            if (batch.IsInWorld != isInWorld)
                continue;

            if (!hasBegun)
                Begin(isInWorld);
            hasBegun = true;
            // All layers share one texture, which is cleared whenever a layer other than 0 is
            // entered. A layer's batches must therefore be consecutive, and be shown before the
            // next layer begins: in the order 1, 1, 0, 2 the batch of layer 0 can still show layer
            // 1.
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
        // Quads overlap in the order of drawing, so they leave no depth that could hide later
        // ones. In the world they are still tested against the depth of the objects.
        Rlgl.DisableDepthMask();
        if (isInWorld)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();

        BindAtlas(_shader);
        _stream.Use();
    }

    /// <summary>
    /// Undoes the state set by Begin, except that blending stays enabled and the depth test is off
    /// afterwards, even if it was on before.
    /// </summary>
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
        var shader = ShaderFor(batch);
        shader.Use();
        if (batch.MaskEdge is { } edge)
            SetMaskEdge(edge);
        if (!batch.IsPlain)
            shader.SetTexture("picture", 0, TextureFor(batch));
        _stream.Draw(batch.FirstQuad, batch.QuadCount);
    }

    private ShaderProgram ShaderFor(in UiBatch batch)
    {
        if (batch.IsPlain)
            return _plainShader;

        return batch.MaskEdge is null ? _shader : _maskShader;
    }

    /// <summary>
    /// A layer takes precedence over a picture. Batches with neither get the atlas, so that a valid
    /// texture is bound.
    /// </summary>
    private uint TextureFor(in UiBatch batch)
    {
        if (batch.ShowsLayer)
            return _layer.Texture;

        return batch.Picture is { } picture ? _pictures.Get(picture) : _atlas.Texture;
    }

    private void BindAtlas(ShaderProgram shader)
    {
        shader.Use();
        shader.SetTexture("atlas", 1, _atlas.Texture);

        // The second value is the range of the stored distances, from the farthest pixel outside to the farthest one inside.
        shader.Set("atlasSize", new Vector2(GlyphAtlas.Side, GlyphAtlas.MaxDistance * 2));
    }

    private void SetMaskEdge(in MaskEdge edge)
    {
        BindAtlas(_maskShader);
        // Both vectors have the order left, bottom, right, top: a mask from (10, 20) to (110, 70)
        // is passed as (10, 20, 110, 70).
        _maskShader.Set("mask", new Vector4(edge.Rect.Min, edge.Rect.Max.X, edge.Rect.Max.Y));
        _maskShader.Set("maskFade", new Vector4(edge.Fade.Left, edge.Fade.Bottom, edge.Fade.Right, edge.Fade.Top));
        _maskShader.Set("maskRadius", edge.Radius);
    }
}
