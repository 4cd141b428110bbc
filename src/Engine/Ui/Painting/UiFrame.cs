using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Ui.Painting;

/// <summary>
/// All quads of the UI in one frame, ready for the graphics card. It is reused in every frame and doesn't allocate once
/// it has grown.
/// </summary>
public sealed class UiFrame
{
    /// <summary>The limit of 16-bit vertex indices.</summary>
    public const int MaxQuadsInBatch = 16384;

    private readonly List<UiBatch> _batches = [];
    private UiVertex[] _vertices = new UiVertex[4 * 1024];
    private int _quadCount;
    private int _layerCount;
    private int _firstQuadOfLayer;
    private UiBatch _openBatch;

    public ReadOnlySpan<UiVertex> Vertices => _vertices.AsSpan(0, _quadCount * 4);

    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    /// <summary>Whether the last quad was plain, so that another plain one needs no change of shaders.</summary>
    internal bool IsPlain => _openBatch is { IsPlain: true, QuadCount: > 0 };

    internal void Begin()
    {
        _batches.Clear();
        _quadCount = 0;
        _layerCount = 0;
        _openBatch = default;
    }

    internal void End() => Close(default);

    /// <summary>
    /// Begins a layer: everything up to <see cref="EndLayer"/> is drawn into a separate texture first.
    /// </summary>
    internal void BeginLayer()
    {
        _layerCount++;
        Close(new UiBatch { Layer = _layerCount });
        _firstQuadOfLayer = _quadCount;
    }

    /// <summary>Adds a quad that draws the texture of the layer to the screen.</summary>
    internal void EndLayer(float alpha)
    {
        Close(default);
        if (_quadCount == _firstQuadOfLayer)
            return;

        var min = Vector2.One;
        var max = -Vector2.One;
        var vertices = _vertices.AsSpan(_firstQuadOfLayer * 4, (_quadCount - _firstQuadOfLayer) * 4);
        foreach (ref readonly var vertex in vertices)
        {
            var position = new Vector2(vertex.Position.X, vertex.Position.Y);
            min = Vector2.Min(min, position);
            max = Vector2.Max(max, position);
        }

        _openBatch.ShowsLayer = true;
        var quad = TakeQuad();
        ReadOnlySpan<Vector2> corners = [min, new(min.X, max.Y), max, new(max.X, min.Y)];
        for (var i = 0; i < corners.Length; i++)
        {
            quad[i] = new UiVertex
            {
                Position = new Vector4(corners[i], 0, 1),
                TexturePosition = (corners[i] + Vector2.One) / 2,
                Color = Color.White.WithAlpha(alpha).ToRgba8(),
                Traits = (uint)PaintKind.Picture,
            };
        }

        Close(default);
    }

    /// <summary>Adds a quad and returns its four vertices, which the caller must fill.</summary>
    /// <param name="picture">Null if the quad needs no texture. It then fits into a batch with any.</param>
    /// <param name="isPlain">Whether the quad has neither a texture nor an edge.</param>
    /// <param name="maskEdge">The soft edge of a mask, or null if it doesn't touch the quad.</param>
    internal Span<UiVertex> AddQuad(Picture? picture, bool isInWorld, bool isPlain = false, MaskEdge? maskEdge = null)
    {
        // The shader for plain quads doesn't support the soft edges of masks.
        isPlain &= maskEdge is null;
        var isFull = _openBatch.QuadCount == MaxQuadsInBatch;
        var needsOtherState = _openBatch.QuadCount > 0
            && (_openBatch.IsInWorld != isInWorld || _openBatch.IsPlain != isPlain || _openBatch.MaskEdge != maskEdge);
        var needsOtherTexture = picture is not null && _openBatch.Picture is not null && _openBatch.Picture != picture;
        if (isFull || needsOtherState || needsOtherTexture)
            Close(new UiBatch { Layer = _openBatch.Layer });

        _openBatch.Picture ??= picture;
        _openBatch.IsInWorld = isInWorld;
        _openBatch.IsPlain = isPlain;
        _openBatch.MaskEdge = maskEdge;
        return TakeQuad();
    }

    private Span<UiVertex> TakeQuad()
    {
        _openBatch.QuadCount++;
        if (_vertices.Length < (_quadCount + 1) * 4)
            Array.Resize(ref _vertices, _vertices.Length * 2);

        var quad = _vertices.AsSpan(_quadCount * 4, 4);
        _quadCount++;
        return quad;
    }

    /// <summary>Closes the open batch and begins the next one.</summary>
    private void Close(UiBatch next)
    {
        if (_openBatch.QuadCount > 0)
            _batches.Add(_openBatch);
        _openBatch = next with { FirstQuad = _quadCount };
    }
}
