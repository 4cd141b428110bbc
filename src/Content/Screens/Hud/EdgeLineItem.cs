using Content.Theme;

namespace Content.Screens;

/// <summary>Lines of elements along the edges of the screen. The elements can belong to different screens.</summary>
internal enum EdgeLine
{
    /// <summary>Buttons that open windows, from the lower right corner to the left.</summary>
    WindowButtons,

    /// <summary>Counters below the player's currencies, from right to left.</summary>
    Counters,

    /// <summary>The star in the upper left corner.</summary>
    Level,

    /// <summary>Missions and hints next to the star, from top to bottom.</summary>
    Tasks,
}

/// <summary>Places an element in one of these lines. Inactive elements leave no gaps.</summary>
/// <param name="order">The element with the lowest value is in the corner. Elements with the same value overlap.</param>
internal sealed class EdgeLineItem(EdgeLine line, int order) : SceneComponent
{
    /// <summary>
    /// Elements from this order on are only shown at times. They keep their place, so that no button moves away from a click
    /// when one of them disappears.
    /// </summary>
    private const int FirstFixedOrder = 6;

    /// <summary>Whether the pointer has just moved near any element of the line or rests on it, or one has the focus.</summary>
    public bool IsLinePointedAt =>
        Loop.Module<ActiveItems>().All.Exists(other => other.Line == line && (other.IsPointedNear() || other.IsPointedAt));

    private EdgeLine Line => line;

    private int Order => order;

    private bool IsPointedAt => this.RectOf().WorldBounds.Contains(Loop.Module<Pointers>().Position)
        || Loop.Module<FocusNavigator>().Focused?.Object.GetInParents<EdgeLineItem>() == this;

    protected override void OnEnabled()
    {
        Loop.Module<ActiveItems>().All.Add(this);
        Arrange();
    }

    protected override void OnDisabled() => Loop.Module<ActiveItems>().All.Remove(this);

    protected override void OnLateUpdate() => Arrange();

    private void Arrange()
    {
        var (corner, position) = line switch
        {
            EdgeLine.WindowButtons => (Side.BottomRight, GetWindowButtonPosition()),
            EdgeLine.Counters => (Side.TopRight, GetCounterPosition()),
            EdgeLine.Level => (Side.TopLeft, new Vector2(HudStyle.Edge, -HudStyle.Edge)),
            _ => (Side.TopLeft, GetTaskPosition()),
        };
        var rect = this.RectOf();
        if (rect.AnchoredPosition != position || rect.Pivot != corner)
            rect.Place(corner, corner, corner, position, rect.SizeDelta);
    }

    private Vector2 GetWindowButtonPosition()
    {
        var takenWidth = GetTakenSpace(line, Math.Min(order, FirstFixedOrder)).X;
        var fixedPlaces = Math.Max(order - FirstFixedOrder, 0);
        return new Vector2(-HudStyle.Edge - takenWidth - fixedPlaces * (HudButtonRow.Size + HudStyle.Gap), HudStyle.Edge);
    }

    private Vector2 GetCounterPosition() =>
        new(-HudStyle.Edge - GetTakenSpace(line, order).X, -HudStyle.Edge - HudStyle.RowHeight - HudStyle.Gap);

    private Vector2 GetTaskPosition()
    {
        var levelWidth = GetTakenSpace(EdgeLine.Level, int.MaxValue).X;
        return new Vector2(HudStyle.Edge + levelWidth, -HudStyle.Edge - GetTakenSpace(line, order).Y);
    }

    /// <summary>Returns the size of all elements of a line with a lower order, including the gaps.</summary>
    private Vector2 GetTakenSpace(EdgeLine edgeLine, int endOrder)
    {
        var takenSpace = Vector2.Zero;
        foreach (var other in Loop.Module<ActiveItems>().All)
        {
            // Between two missions the card is empty. The minimum height keeps the elements below it in place.
            if (other.Line == edgeLine && other.Order < endOrder)
                takenSpace += Vector2.Max(other.RectOf().Size, new(0, HudStyle.RowHeight)) + new Vector2(HudStyle.Gap);
        }

        return takenSpace;
    }

    private sealed class ActiveItems : LoopModule
    {
        public List<EdgeLineItem> All { get; } = [];
    }
}
