using Content.Theme;

namespace Content.Screens;

/// <summary>Lines along the edges of the picture, which parts of several screens share.</summary>
internal enum Rim
{
    /// <summary>To windows, from the lower right corner to the left.</summary>
    Doors,

    /// <summary>Below the purse, to the left.</summary>
    Counters,

    /// <summary>The star in the upper left corner.</summary>
    Level,

    /// <summary>Beside it, from the upper edge down.</summary>
    Tasks,
}

/// <summary>A place in such a line: there are no gaps between those that are there.</summary>
/// <param name="order">Whoever has the lowest stands in the corner.</param>
internal sealed class RimPlace(Rim rim, int order) : SceneComponent
{
    /// <summary>
    /// Left of the doors. What comes and goes from here on has a place of its own: when it leaves, nothing moves that somebody
    /// is about to press.
    /// </summary>
    private const int Guests = 6;

    /// <summary>The pointer is near one of the line.</summary>
    public bool IsLineLookedFor => Loop.Module<Neighbours>().All.Exists(other => other.Line == rim && other.IsPointedNear());

    private Rim Line => rim;

    private int Order => order;

    protected override void OnEnabled()
    {
        Loop.Module<Neighbours>().All.Add(this);
        Arrange();
    }

    protected override void OnDisabled() => Loop.Module<Neighbours>().All.Remove(this);

    protected override void OnLateUpdate() => Arrange();

    private void Arrange()
    {
        var (side, place) = rim switch
        {
            Rim.Doors => (Side.BottomRight, new Vector2(-Glass.Edge - Taken(rim, Math.Min(order, Guests)).X
                - Math.Max(order - Guests, 0) * (QuietRow.Size + Glass.Gap), Glass.Edge)),
            Rim.Counters => (Side.TopRight, new Vector2(-Glass.Edge - Taken(rim).X, -Glass.Edge - Glass.Line - Glass.Gap)),
            Rim.Level => (Side.TopLeft, new Vector2(Glass.Edge, -Glass.Edge)),
            _ => (Side.TopLeft, new Vector2(Glass.Edge + Taken(Rim.Level, int.MaxValue).X, -Glass.Edge - Taken(rim).Y)),
        };
        var rect = this.RectOf();
        if (rect.AnchoredPosition != place || rect.Pivot != side)
            rect.Place(side, side, side, place, rect.SizeDelta);
    }

    private Vector2 Taken(Rim line) => Taken(line, Order);

    private Vector2 Taken(Rim line, int before)
    {
        var taken = Vector2.Zero;
        foreach (var other in Loop.Module<Neighbours>().All)
        {
            // Between two tasks the card is empty, and what stands below stays there.
            if (other.Line == line && other.Order < before)
                taken += Vector2.Max(other.RectOf().Size, new(0, Glass.Line)) + new Vector2(Glass.Gap);
        }

        return taken;
    }

    private sealed class Neighbours : LoopModule
    {
        public List<RimPlace> All { get; } = [];
    }
}
