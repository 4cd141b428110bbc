using Game.Equipment;
using Game.Goods;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.UiViews;

/// <summary>
/// Shows what the player has received: an icon and an amount rise from the place. Repeated gains increase the same number,
/// and different ones are shown one after another.
/// </summary>
public sealed class ItemIndicatorViewHandler(
    WorldToScreenPlacer worldToScreenPlacer,
    FloatingNumberLayout layout,
    ICurrencyController currencyController,
    IInventoryItemsProvider inventoryItemsProvider,
    ISkinsController skinsController,
    ICharactersController charactersController,
    GameData gameData,
    SignalBus signalBus) : IDisposable
{
    /// <summary>Width of a number with its icon, in world units.</summary>
    private const float Width = 1.6f;

    /// <summary>Height of a number with its icon, in world units.</summary>
    private const float Height = 0.7f;

    /// <summary>Width of the text outline outside the rectangle, as a fraction of its height.</summary>
    private const float OutlineWidth = 0.2f;

    /// <summary>
    /// Maximum distance from the place of the gain, in world units. Farther away, it wouldn't be clear where it came from.
    /// </summary>
    private const float MaxShift = Width;

    private readonly List<PendingGain> _pendingGains = [];
    private UiCollection<UiResourceIndicatorView> _indicators = null!;
    private TimedCall? _pauseTimer;

    public void Initialize(UiCollection<UiResourceIndicatorView> list)
    {
        _indicators = list;
        signalBus.Subscribe<SignalShowItemIndicator>(Add);
    }

    public void Dispose() => _pauseTimer?.Kill();

    private void Add(SignalShowItemIndicator item)
    {
        if (_indicators.GetItems().FirstOrDefault(shown => shown.Object.Active && item.Equals(shown.Item)) is { } indicator)
            indicator.SetAmount(indicator.Amount + item.Amount);
        else if (_pendingGains.Find(pending => pending.Item.Equals(item)) is { } pendingGain)
            pendingGain.Amount += item.Amount;
        else
            _pendingGains.Add(new PendingGain(item) { Amount = item.Amount });

        ShowNext();
    }

    private void ShowNext()
    {
        if (_pauseTimer is { HasEnded: false } || _pendingGains.Count == 0)
            return;

        var gain = _pendingGains[0];
        _pendingGains.RemoveAt(0);
        Show(gain);
        _pauseTimer = _indicators.Loop.Timers.After(gameData.resourceIndicatorTimeSpawnLimit, ShowNext).EndWith(_indicators);
    }

    private void Show(PendingGain gain)
    {
        if (GetIcon(gain.Item) is not { } icon)
            return;

        var hero = gameData.usePlayerMainForIndicatorCollectResources ? charactersController.PlayerMain : null;
        var indicator = _indicators.AddItem();
        var origin = hero?.GetIndicatorSpawnPoint() ?? gain.Item.WorldPosition;
        if (FindFreePosition(origin, indicator.OffsetY) is not { } freePosition)
        {
            _indicators.ReturnItem(indicator);
            return;
        }

        indicator.Set("", icon, showPlus: true);
        indicator.SetAmount(gain.Amount);
        indicator.Item = gain.Item;
        indicator.WorldPosition = layout.ReservePosition(freePosition, Width, indicator.OffsetY, indicator.Seconds);
        Rise(indicator, hero, origin, freePosition);
    }

    /// <summary>Moves the number upwards from its position. It also follows the hero, if there is one.</summary>
    /// <param name="origin">The place of the gain.</param>
    /// <param name="freePosition">
    /// The position beside all signs. Other numbers may have shifted the indicator further.
    /// </param>
    private void Rise(UiResourceIndicatorView indicator, CharacterView? hero, Vector3 origin, Vector3 freePosition)
    {
        var startPosition = indicator.WorldPosition;
        var heroStartPosition = hero?.Transform.Position ?? default;
        worldToScreenPlacer.Rise(indicator, progress =>
        {
            if (progress > 0)
                HideBehindHud(indicator);
            return FollowHero(progress);
        }, indicator.OffsetY, indicator.Seconds, () => _indicators.ReturnItem(indicator));

        Vector3 FollowHero(float progress)
        {
            if (hero is null || !hero.Exists())
                return startPosition;

            // The number moves back to the hero if it was shifted because of a sign, but not if it was shifted because of
            // other numbers.
            var endPosition = origin + startPosition - freePosition + hero.Transform.Position - heroStartPosition;
            var followedFraction = Math.Clamp(gameData.followFactorIndicatorPlayerMain * progress, 0, 1);
            return Vector3.Lerp(startPosition, endPosition, followedFraction);
        }
    }

    /// <summary>Hides the number if the HUD would cover it because the camera has moved.</summary>
    private void HideBehindHud(UiResourceIndicatorView indicator)
    {
        var bounds = indicator.RectOf().WorldBounds;
        if (_indicators.Loop.Module<HudAreas>().Covers(bounds.Inset(-OutlineWidth * bounds.Height)))
            indicator.Object.Active = false;
    }

    /// <summary>
    /// Returns a position where the rising number doesn't cover any signs and isn't covered by the HUD. It also avoids
    /// people's faces, unless there is no other space.
    /// </summary>
    /// <param name="rise">Distance that the number will rise, in world units.</param>
    /// <returns>Null if there is no space nearby, or if the origin isn't on the screen.</returns>
    private Vector3? FindFreePosition(Vector3 origin, float rise)
    {
        var view = _indicators.Loop.Module<MainCamera>().View;
        var halfSize = Vector3.Transform(new Vector3(Width, Height, 0) / 2, view.Heading);
        var area = Rect.FromCorners(view.WorldToScreen(origin - halfSize),
            view.WorldToScreen(origin + halfSize + new Vector3(0, rise, 0)));
        if (area.Overlap(new Rect(Vector2.Zero, view.ScreenSize)).IsEmpty)
            return null;

        var placement = _indicators.Loop.Module<SignPlacement>();
        return GetShifted(placement.FindFreeOffset(area, avoidsPeople: true)) ?? GetShifted(placement.FindFreeOffset(area));

        // The offset is in pixels.
        Vector3? GetShifted(Vector2? offset)
        {
            var worldOffset = offset / area.Size * new Vector2(Width, Height + rise);
            return worldOffset is { } shift && shift.Length() <= MaxShift
                ? origin + Vector3.Transform(new Vector3(shift, 0), view.Heading)
                : null;
        }
    }

    private Picture? GetIcon(SignalShowItemIndicator item)
    {
        switch (item.Category)
        {
            case EItemCategoryType.Currency:
                return currencyController.GetIcon(item.Id);
            case EItemCategoryType.Item:
                return inventoryItemsProvider.GetIconByItemId(item.Id);
            case EItemCategoryType.Skin:
                return skinsController.GetSkinIcon(item.Id);
            default:
                Log.Error("Can't process indicator for item with category: " + item.Category);
                return null;
        }
    }

    private sealed class PendingGain(SignalShowItemIndicator item)
    {
        public readonly SignalShowItemIndicator Item = item;
        public long Amount;
    }
}
