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
    private UiBatch _open;

    public ReadOnlySpan<UiVertex> Vertices => _vertices.AsSpan(0, _quads * 4);

    public ReadOnlySpan<UiBatch> Batches => CollectionsMarshal.AsSpan(_batches);

    internal void Begin()
    {
        _batches.Clear();
        _quads = 0;
        _open = default;
    }

    internal void End() => Close(null, false, false);

    /// <summary>Four corners to fill.</summary>
    /// <param name="picture">Null if the quad samples no picture and so fits beside any.</param>
    /// <param name="isPlain">Neither samples a picture nor has an edge.</param>
    internal Span<UiVertex> AddQuad(Picture? picture, bool isInWorld, bool isPlain = false)
    {
        if (_open.QuadCount == MostQuadsInBatch
            || ((_open.IsInWorld != isInWorld || _open.IsPlain != isPlain) && _open.QuadCount > 0)
            || (picture is not null && _open.Picture is not null && _open.Picture != picture))
            Close(picture, isInWorld, isPlain);
        _open.Picture ??= picture;
        (_open.IsInWorld, _open.IsPlain) = (isInWorld, isPlain);
        _open.QuadCount++;
        if (_vertices.Length < (_quads + 1) * 4)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        return _vertices.AsSpan(_quads++ * 4, 4);
    }

    private void Close(Picture? nextPicture, bool isNextInWorld, bool isNextPlain)
    {
        if (_open.QuadCount > 0)
            _batches.Add(_open);
        _open = new UiBatch { Picture = nextPicture, IsInWorld = isNextInWorld, IsPlain = isNextPlain, FirstQuad = _quads };
    }
}
