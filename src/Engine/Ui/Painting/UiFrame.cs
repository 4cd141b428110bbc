using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Ui.Painting;

/// <summary>
/// Everything that the UI shows in a picture, as quads ready for the graphics card. Filled again every frame, it
/// allocates nothing once it has grown.
/// </summary>
public sealed class UiFrame
{
    /// <summary>What 16-bit indices can reach.</summary>
    public const int MostQuadsInBatch = 16384;

    private readonly List<UiBatch> _batches = [];
    private UiVertex[] _vertices = new UiVertex[4 * 1024];
    private int _quads;
    private int _layers;
    private int _layerStart;
    private UiBatch _open;

    public ReadOnlySpan<UiVertex> Vertices => _vertices.AsSpan(0, _quads * 4);

    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    /// <summary>The last quad was plain, so that another one costs nothing more.</summary>
    internal bool IsPlain => _open is { IsPlain: true, QuadCount: > 0 };

    internal void Begin()
    {
        _batches.Clear();
        _quads = _layers = 0;
        _open = default;
    }

    internal void End() => Close(default);

    /// <summary>What follows is put together first and shown by <see cref="EndLayer"/>.</summary>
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
        var (min, max) = (Vector2.One, -Vector2.One);
        foreach (ref readonly var vertex in _vertices.AsSpan(_layerStart * 4, (_quads - _layerStart) * 4))
        {
            var place = new Vector2(vertex.Position.X, vertex.Position.Y);
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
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

    /// <summary>Four corners to fill.</summary>
    /// <param name="picture">Null if the quad samples no picture and so fits beside any.</param>
    /// <param name="isPlain">Neither samples a picture nor has an edge.</param>
    /// <param name="rim">Null if the quad isn't touched by the soft rim of a mask.</param>
    internal Span<UiVertex> AddQuad(Picture? picture, bool isInWorld, bool isPlain = false, MaskRim? rim = null)
    {
        // Only the common shader knows soft rims.
        isPlain &= rim is null;
        if (_open.QuadCount == MostQuadsInBatch
            || ((_open.IsInWorld != isInWorld || _open.IsPlain != isPlain || _open.Rim != rim) && _open.QuadCount > 0)
            || (picture is not null && _open.Picture is not null && _open.Picture != picture))
            Close(new UiBatch { Layer = _open.Layer });
        _open.Picture ??= picture;
        (_open.IsInWorld, _open.IsPlain, _open.Rim) = (isInWorld, isPlain, rim);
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
