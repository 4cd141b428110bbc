using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Ui.Painting;

/// <summary>
/// Tells what has stood still on the screen for a while from what moves. Whoever draws can keep a picture of the first
/// and lay it under the second. Nobody has to say what moves: each quad is known by its corners, colours and picture.
/// </summary>
public sealed class StandingParts
{
    /// <summary>A quad stands when it has looked the same in so many pictures.</summary>
    private const int Rest = 12;

    /// <summary>By the look of a quad: since when it has been there without a break, and where it was seen last.</summary>
    private readonly Dictionary<ulong, (int Since, int Last)> _known = [];

    private readonly List<UiBatch> _standing = [];
    private readonly List<UiBatch> _moving = [];
    private readonly List<Rect> _places = [];
    private readonly ScreenCells _standingCells = new();
    private readonly ScreenCells _movingCells = new();
    private int _picture;

    /// <summary>In the order of painting.</summary>
    public ReadOnlySpan<UiBatch> Standing => CollectionsMarshal.AsSpan(_standing);

    /// <summary>The rest of what lies on the screen. All of it can be painted after what stands.</summary>
    public ReadOnlySpan<UiBatch> Moving => CollectionsMarshal.AsSpan(_moving);

    /// <summary>Differs once something else stands than before.</summary>
    public ulong Mark { get; private set; }

    /// <summary>Where something stands, as shares of the screen from its bottom left. They don't overlap.</summary>
    public IReadOnlyList<Rect> Places => _places;

    public void Sort(UiFrame frame)
    {
        _picture++;
        _standing.Clear();
        _moving.Clear();
        _standingCells.Clear();
        _movingCells.Clear();
        Mark = 0;
        foreach (ref readonly var batch in frame.Batches)
        {
            if (!batch.IsInWorld)
                Split(batch, frame.Vertices);
        }

        _places.Clear();
        _standingCells.MoveTo(_places);
        if (_known.Count > frame.Vertices.Length + 1024)
            Forget();
    }

    /// <summary>Into parts that stand and parts that move, in their order.</summary>
    private void Split(in UiBatch batch, ReadOnlySpan<UiVertex> vertices)
    {
        // Layers are put together anew in each picture, and live pictures change by themselves.
        var mayStand = batch is { Layer: 0, ShowsLayer: false, Picture: not ModelPicture { IsLive: true } };
        var look = (ulong)HashCode.Combine(batch.IsPlain, batch.Rim,
            batch.Picture is { } picture ? RuntimeHelpers.GetHashCode(picture) : 0);
        var part = batch with { QuadCount = 0 };
        var partStands = false;
        for (var i = 0; i < batch.QuadCount; i++)
        {
            var stands = Stands(vertices.Slice((batch.FirstQuad + i) * 4, 4), look, mayStand);
            if (stands != partStands && part.QuadCount > 0)
            {
                (partStands ? _standing : _moving).Add(part);
                part = batch with { FirstQuad = batch.FirstQuad + i, QuadCount = 0 };
            }

            partStands = stands;
            part.QuadCount++;
        }

        (partStands ? _standing : _moving).Add(part);
    }

    private bool Stands(ReadOnlySpan<UiVertex> corners, ulong look, bool mayStand)
    {
        foreach (var part in MemoryMarshal.Cast<UiVertex, ulong>(corners))
            look = Mix(look, part);
        var block = BlockOf(corners);
        // What lies over something that moves must be painted after it.
        var stands = HasRested(look) && mayStand && !_movingCells.Touches(block);
        (stands ? _standingCells : _movingCells).Add(block);
        if (stands)
            Mark = Mix(Mark, look);
        return stands;
    }

    private bool HasRested(ulong look)
    {
        ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(_known, look, out _);
        if (known.Last < _picture - 1)
            known.Since = _picture;
        known.Last = _picture;
        return _picture - known.Since >= Rest;
    }

    private static ScreenCells.Block BlockOf(ReadOnlySpan<UiVertex> corners)
    {
        var (min, max) = (new Vector2(1), new Vector2(-1));
        foreach (ref readonly var corner in corners)
        {
            var place = new Vector2(corner.Position.X, corner.Position.Y);
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }

        return new ScreenCells.Block(min, max);
    }

    private void Forget()
    {
        foreach (var (look, known) in _known)
        {
            if (known.Last != _picture)
                _known.Remove(look);
        }
    }

    private static ulong Mix(ulong sum, ulong part)
    {
        sum = (sum ^ part) * 0x9E3779B97F4A7C15;
        return sum ^ (sum >> 32);
    }
}
