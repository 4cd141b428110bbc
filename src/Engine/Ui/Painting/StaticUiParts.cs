using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Ui.Painting;

/// <summary>
/// Separates static parts of the UI from moving ones, so that a renderer can cache the static ones in a texture.
/// Elements don't report changes: a quad is static if its vertices and its picture haven't changed for a while.
/// </summary>
public sealed class StaticUiParts
{
    /// <summary>A quad counts as static after this many unchanged frames.</summary>
    private const int FramesUntilStatic = 12;

    /// <summary>
    /// The first and the last frame of the latest uninterrupted appearance of each quad, by its hash.
    /// </summary>
    private readonly Dictionary<ulong, (int FirstFrame, int LastFrame)> _appearances = [];

    private readonly List<UiBatch> _staticBatches = [];
    private readonly List<UiBatch> _movingBatches = [];
    private readonly List<Rect> _staticAreas = [];
    private readonly ScreenCells _staticCells = new();
    private readonly ScreenCells _movingCells = new();
    private int _frame;

    /// <summary>The static parts, in paint order.</summary>
    public ReadOnlySpan<UiBatch> StaticBatches => CollectionsMarshal.AsSpan(_staticBatches);

    /// <summary>All other parts on the screen. It is safe to paint them after all static ones.</summary>
    public ReadOnlySpan<UiBatch> MovingBatches => CollectionsMarshal.AsSpan(_movingBatches);

    /// <summary>A hash of all static quads. If it changes, a cached texture is out of date.</summary>
    public ulong Hash { get; private set; }

    /// <summary>Areas with static quads, as fractions of the screen from its bottom left. They don't overlap.</summary>
    public IReadOnlyList<Rect> StaticAreas => _staticAreas;

    /// <summary>Sorts all quads on the screen into static and moving ones. To be called once per frame.</summary>
    public void Sort(UiFrame frame)
    {
        _frame++;
        _staticBatches.Clear();
        _movingBatches.Clear();
        _staticCells.Clear();
        _movingCells.Clear();
        Hash = 0;

        foreach (ref readonly var batch in frame.Batches)
        {
            if (!batch.IsInWorld)
                Split(batch, frame.Vertices);
        }

        _staticAreas.Clear();
        _staticCells.MoveTo(_staticAreas);
        if (_appearances.Count > frame.Vertices.Length + 1024)
            ForgetOldQuads();
    }

    /// <summary>Splits a batch into static and moving parts, in paint order.</summary>
    private void Split(in UiBatch batch, ReadOnlySpan<UiVertex> vertices)
    {
        // Layers are rendered again in each frame, and live pictures change by themselves.
        var canBeStatic = batch is { Layer: 0, ShowsLayer: false, Picture: not ModelPicture { IsLive: true } };
        var pictureHash = batch.Picture is null ? 0 : RuntimeHelpers.GetHashCode(batch.Picture);
        var hash = (ulong)HashCode.Combine(batch.IsPlain, batch.MaskEdge, pictureHash);

        var part = batch with { QuadCount = 0 };
        var isPartStatic = false;
        for (var i = 0; i < batch.QuadCount; i++)
        {
            var isStatic = SortQuad(vertices.Slice((batch.FirstQuad + i) * 4, 4), hash, canBeStatic);
            if (isStatic != isPartStatic && part.QuadCount > 0)
            {
                (isPartStatic ? _staticBatches : _movingBatches).Add(part);
                part = batch with { FirstQuad = batch.FirstQuad + i, QuadCount = 0 };
            }

            isPartStatic = isStatic;
            part.QuadCount++;
        }

        (isPartStatic ? _staticBatches : _movingBatches).Add(part);
    }

    /// <summary>Adds a quad to the static or the moving cells.</summary>
    /// <param name="hash">Hash of what the quads of its batch have in common.</param>
    /// <returns>Whether the quad is static.</returns>
    private bool SortQuad(ReadOnlySpan<UiVertex> corners, ulong hash, bool canBeStatic)
    {
        foreach (var part in MemoryMarshal.Cast<UiVertex, ulong>(corners))
            hash = Mix(hash, part);

        // A quad in front of a moving one must be painted after it, so it can't be static.
        var block = BlockOf(corners);
        var isUnchanged = TrackAppearance(hash);
        var isStatic = isUnchanged && canBeStatic && !_movingCells.Touches(block);
        (isStatic ? _staticCells : _movingCells).Add(block);
        if (isStatic)
            Hash = Mix(Hash, hash);
        return isStatic;
    }

    /// <returns>Whether the quad has been on the screen for long enough to count as static.</returns>
    private bool TrackAppearance(ulong hash)
    {
        ref var appearance = ref CollectionsMarshal.GetValueRefOrAddDefault(_appearances, hash, out _);
        if (appearance.LastFrame < _frame - 1)
            appearance.FirstFrame = _frame;
        appearance.LastFrame = _frame;
        return _frame - appearance.FirstFrame >= FramesUntilStatic;
    }

    private static ScreenCells.Block BlockOf(ReadOnlySpan<UiVertex> corners)
    {
        var min = new Vector2(1);
        var max = new Vector2(-1);
        foreach (ref readonly var corner in corners)
        {
            var position = new Vector2(corner.Position.X, corner.Position.Y);
            min = Vector2.Min(min, position);
            max = Vector2.Max(max, position);
        }

        return new ScreenCells.Block(min, max);
    }

    private void ForgetOldQuads()
    {
        foreach (var (hash, appearance) in _appearances)
        {
            if (appearance.LastFrame != _frame)
                _appearances.Remove(hash);
        }
    }

    private static ulong Mix(ulong sum, ulong part)
    {
        sum = (sum ^ part) * 0x9E3779B97F4A7C15;
        return sum ^ (sum >> 32);
    }
}
