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
    private int _quads;
    private int _layers;
    private int _layerStart;
    private UiBatch _open;

    public ReadOnlySpan<UiVertex> Vertices => _vertices.AsSpan(0, _quads * 4);

    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    /// <summary>The last quad was plain, so another plain one needs no change of shaders.</summary>
    internal bool IsPlain => _open is { IsPlain: true, QuadCount: > 0 };

    internal void Begin()
    {
        _batches.Clear();
        _quads = _layers = 0;
        _open = default;
    }

    internal void End() => Close(default);

    /// <summary>Everything up to <see cref="EndLayer"/> is drawn into a separate texture first.</summary>
    internal void BeginLayer()
    {
        Close(new UiBatch { Layer = ++_layers });
        _layerStart = _quads;
    }

    internal void EndLayer(float alpha)
    {
        Close(default);
        if (_quads == _layerStart)
            return;

        var min = Vector2.One;
        var max = -Vector2.One;
        foreach (ref readonly var vertex in _vertices.AsSpan(_layerStart * 4, (_quads - _layerStart) * 4))
        {
            var place = new Vector2(vertex.Position.X, vertex.Position.Y);
            min = Vector2.Min(min, place);
            max = Vector2.Max(max, place);
        }

        _open.ShowsLayer = true;
        var quad = Take();
        ReadOnlySpan<Vector2> corners = [min, new(min.X, max.Y), max, new(max.X, min.Y)];
        for (var i = 0; i < corners.Length; i++)
        {
            quad[i] = new UiVertex
            {
                Position = new Vector4(corners[i], 0, 1),
                Place = (corners[i] + Vector2.One) / 2,
                Color = Color.White.WithAlpha(alpha).ToRgba8(),
                Traits = (uint)PaintKind.Picture,
            };
        }

        Close(default);
    }

    /// <summary>Adds a quad and returns its four vertices, which the caller must fill.</summary>
    /// <param name="picture">Null if the quad needs no texture. It then fits into a batch with any.</param>
    /// <param name="isPlain">The quad has neither a texture nor an edge.</param>
    /// <param name="rim">The soft edge of a mask, or null if it doesn't touch the quad.</param>
    internal Span<UiVertex> AddQuad(Picture? picture, bool isInWorld, bool isPlain = false, MaskEdge? rim = null)
    {
        // The shader for plain quads doesn't support the soft edges of masks.
        isPlain &= rim is null;
        if (_open.QuadCount == MaxQuadsInBatch
            || ((_open.IsInWorld != isInWorld || _open.IsPlain != isPlain || _open.MaskEdge != rim) && _open.QuadCount > 0)
            || (picture is not null && _open.Picture is not null && _open.Picture != picture))
        {
            Close(new UiBatch { Layer = _open.Layer });
        }

        _open.Picture ??= picture;
        _open.IsInWorld = isInWorld;
        _open.IsPlain = isPlain;
        _open.MaskEdge = rim;
        return Take();
    }

    private Span<UiVertex> Take()
    {
        _open.QuadCount++;
        if (_vertices.Length < (_quads + 1) * 4)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        return _vertices.AsSpan(_quads++ * 4, 4);
    }

    private void Close(UiBatch next)
    {
        if (_open.QuadCount > 0)
            _batches.Add(_open);
        _open = next with { FirstQuad = _quads };
    }
}
