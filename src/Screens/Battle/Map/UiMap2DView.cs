using Game.Ui;

namespace Game.UiViews;

/// <summary>The sea with the raiders' castles, one after the other.</summary>
public sealed class UiMap2DView : UiView
{
    /// <summary>Where the ship waits, seen from the middle of a castle.</summary>
    private static readonly Vector2 Berth = new(-375, -190);

    public ScrollView ScrollRect { get; set; } = null!;

    /// <summary>The lands, in their order.</summary>
    public SceneObject RootBackgrounds { get; set; } = null!;

    public required Template<UiMapCastleView> CastleTemplate { get; init; }

    /// <summary>Lies before the castle that comes next.</summary>
    public RectTransform Ship { get; set; } = null!;

    /// <summary>Told while a won castle changes its flag, and the ship sails on.</summary>
    public Box News { get; set; } = null!;

    public Text TextNews { get; set; } = null!;

    /// <summary>Seconds of the way to the castle that has opened.</summary>
    public const float DurationScrollToUnlockCastle = 1.2f;

    private const Ease TypeScroll = Ease.InOutSine;

    /// <summary>Seconds to look at it.</summary>
    public const float DurationFinalDelayWithUnlockCastle = 0.6f;

    public void Moor(UiMapCastleView castle)
    {
        Ship.Object.SetParent(castle.Object.Parent, keepWorldPlace: false);
        Ship.AnchoredPosition = Berth;
    }

    /// <summary>The picture follows.</summary>
    public void SailTo(UiMapCastleView castle)
    {
        var start = Ship.Position;
        Moor(castle);
        var berth = Ship.LocalPosition;
        Ship.Position = start;
        Ship.LocalMoveTo(berth, DurationScrollToUnlockCastle).Eased(TypeScroll).Unscaled();
        ScrollRect.ScrollTo(castle.RectOf(), DurationScrollToUnlockCastle)?.Eased(TypeScroll).Unscaled();
    }
}
