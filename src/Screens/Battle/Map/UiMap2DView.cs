using Game.Ui;

namespace Game.UiViews;

/// <summary>The map of the islands, with the raiders' castles from the first to the last.</summary>
public sealed class UiMap2DView : UiView
{
    /// <summary>Seconds in which the ship and the map move to the castle that was unlocked.</summary>
    public const float DurationScrollToUnlockCastle = 1.2f;

    private const Ease TypeScroll = Ease.InOutSine;

    /// <summary>Seconds for which the unlocked castle is shown before the player can scroll again.</summary>
    public const float DurationFinalDelayWithUnlockCastle = 0.6f;

    /// <summary>Position of the ship relative to the centre of the next castle.</summary>
    private static readonly Vector2 ShipOffset = new(-375, -190);

    public ScrollView ScrollRect { get; set; } = null!;

    /// <summary>Parent of the map sections, in their order.</summary>
    public SceneObject RootBackgrounds { get; set; } = null!;

    public required Template<UiMapCastleView> CastleTemplate { get; init; }

    public RectTransform Ship { get; set; } = null!;

    /// <summary>Message box that is shown during the animation after a victory.</summary>
    public Box MessageBox { get; set; } = null!;

    public Text TextMessage { get; set; } = null!;

    public void Moor(UiMapCastleView castle)
    {
        Ship.Object.SetParent(castle.Object.Parent, keepWorldPlace: false);
        Ship.AnchoredPosition = ShipOffset;
    }

    /// <summary>Moves the ship to another castle and scrolls the map along with it.</summary>
    public void SailTo(UiMapCastleView castle)
    {
        var startPosition = Ship.Position;
        Moor(castle);
        var mooringPosition = Ship.LocalPosition;
        Ship.Position = startPosition;
        Ship.LocalMoveTo(mooringPosition, DurationScrollToUnlockCastle).Eased(TypeScroll).Unscaled();
        ScrollRect.ScrollToCenter(castle.RectOf(), DurationScrollToUnlockCastle)?.Eased(TypeScroll).Unscaled();
    }
}
