using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Drawing;

namespace Engine.Ui.Painting;

/// <summary>
/// Tells what has stood still on the screen for a while from what moves. Whoever draws can keep a picture of the first
/// and lay it under the second.
/// </summary>
public sealed class StandingParts
{
    /// <summary>A quad stands when it has looked the same in so many pictures.</summary>
    private const int Rest = 12;

    // The screen's cells. A row of them fits into the bits of a number.
    private const int Columns = 64;
    private const int Rows = 36;

    private readonly Dictionary<ulong, (int Since, int Last)> _known = [];
    private readonly List<UiBatch> _standing = [];
    private readonly List<UiBatch> _moving = [];
    private readonly List<Rect> _places = [];
    private readonly ulong[] _moved = new ulong[Rows];
    private readonly ulong[] _covered = new ulong[Rows];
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
        Array.Clear(_moved);
        Array.Clear(_covered);
        Mark = 0;
        foreach (ref readonly var batch in frame.Batches)
        {
            if (!batch.IsInWorld)
                Sort(batch, frame.Vertices);
        }

        FindPlaces();
        if (_known.Count > frame.Vertices.Length + 1024)
            Forget();
    }

    private void Sort(in UiBatch batch, ReadOnlySpan<UiVertex> vertices)
    {
        // Layers are put together anew in each picture, and live pictures change by themselves.
        var canStand = batch is { Layer: 0, ShowsLayer: false, Picture: not ModelPicture { IsLive: true } };
        var look = (ulong)HashCode.Combine(batch.IsPlain, batch.Rim,
            batch.Picture is { } picture ? RuntimeHelpers.GetHashCode(picture) : 0);
        var part = batch with { QuadCount = 0 };
        var partStands = false;
        for (var i = 0; i < batch.QuadCount; i++)
        {
            var stands = Stands(vertices.Slice((batch.FirstQuad + i) * 4, 4), look, canStand);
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

    private bool Stands(ReadOnlySpan<UiVertex> corners, ulong look, bool canStand)
    {
        foreach (var part in MemoryMarshal.Cast<UiVertex, ulong>(corners))
            look = Mix(look, part);
        ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(_known, look, out _);
        if (known.Last != _picture && known.Last != _picture - 1)
            known.Since = _picture;
        known.Last = _picture;

        var (min, max) = (new Vector2(1), new Vector2(-1));
        foreach (ref readonly var corner in corners)
        {
            var place = new Vector2(corner.Position.X, corner.Position.Y);
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }

        var (left, right) = Cells(min.X, max.X, Columns);
        var (low, high) = Cells(min.Y, max.Y, Rows);
        var across = (ulong.MaxValue >> (Columns - 1 - right + left)) << left;
        // What lies over something that moves must be painted after it.
        canStand &= _picture - known.Since >= Rest;
        for (var row = low; row <= high && canStand; row++)
            canStand = (_moved[row] & across) == 0;
        var touched = canStand ? _covered : _moved;
        for (var row = low; row <= high; row++)
            touched[row] |= across;
        if (canStand)
            Mark = Mix(Mark, look);
        return canStand;
    }

    /// <summary>The first and the last cell between two places from -1 to 1.</summary>
    private static (int First, int Last) Cells(float from, float to, int count)
    {
        var first = Math.Clamp((int)((from + 1) / 2 * count), 0, count - 1);
        return (first, Math.Clamp((int)MathF.Ceiling((to + 1) / 2 * count) - 1, first, count - 1));
    }

    /// <summary>Joins the covered cells to few rectangles.</summary>
    private void FindPlaces()
    {
        _places.Clear();
        for (var row = 0; row < Rows; row++)
        {
            while (_covered[row] != 0)
            {
                var first = BitOperations.TrailingZeroCount(_covered[row]);
                var count = BitOperations.TrailingZeroCount(~(_covered[row] >> first));
                var across = (ulong.MaxValue >> (Columns - Math.Min(count, Columns - first))) << first;
                var end = row;
                for (; end < Rows && (_covered[end] & across) == across; end++)
                    _covered[end] &= ~across;
                _places.Add(new Rect((float)first / Columns, (float)row / Rows,
                    (float)Math.Min(count, Columns - first) / Columns, (float)(end - row) / Rows));
            }
        }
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
