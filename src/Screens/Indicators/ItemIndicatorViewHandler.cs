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
    WorldToScreenPlacer places,
    FloatingNumberLayout layout,
    ICurrencyController currencyController,
    IInventoryItemsProvider inventoryItemsProvider,
    ISkinsController skinsController,
    ICharactersController charactersController,
    GameData gameData,
    SignalBus signalBus) : IDisposable
{
    /// <summary>Size of a number with its icon, in world units.</summary>
    private const float Width = 1.6f, Height = 0.7f;

    /// <summary>Width of the text outline outside the rectangle, as a fraction of its height.</summary>
    private const float OutlineWidth = 0.2f;

    /// <summary>
    /// Maximum distance from the place of the gain, in world units. Farther away, it wouldn't be clear where it came from.
    /// </summary>
    private const float MaxShift = Width;

    private readonly List<Pending> _queue = [];
    private UiCollection<UiResourceIndicatorView> _list = null!;
    private TimedCall? _pause;

    public void Initialize(UiCollection<UiResourceIndicatorView> list)
    {
        _list = list;
        signalBus.Subscribe<SignalShowItemIndicator>(Add);
    }

    public void Dispose() => _pause?.Kill();

    private void Add(SignalShowItemIndicator item)
    {
        if (_list.GetItems().FirstOrDefault(shown => shown.Object.Active && item.Equals(shown.Item)) is { } live)
            live.SetAmount(live.Amount + item.Amount);
        else if (_queue.Find(pending => pending.Item.Equals(item)) is { } waiting)
            waiting.Amount += item.Amount;
        else
            _queue.Add(new Pending(item) { Amount = item.Amount });
        ShowNext();
    }

    private void ShowNext()
    {
        if (_pause is { HasEnded: false } || _queue.Count == 0)
            return;

        var next = _queue[0];
        _queue.RemoveAt(0);
        Show(next);
        _pause = _list.Loop.Timers.After(gameData.resourceIndicatorTimeSpawnLimit, ShowNext).EndWith(_list);
    }

    private void Show(Pending next)
    {
        if (IconOf(next.Item) is not { } icon)
            return;

        var hero = gameData.usePlayerMainForIndicatorCollectResources ? charactersController.PlayerMain : null;
        var indicator = _list.AddItem();
        var origin = hero?.GetIndicatorSpawnPoint() ?? next.Item.WorldPosition;
        if (FindFreePosition(origin, indicator.OffsetY) is not { } wanted)
        {
            _list.ReturnItem(indicator);
            return;
        }

        indicator.Set("", icon, showPlus: true);
        indicator.SetAmount(next.Amount);
        indicator.Item = next.Item;
        var start = indicator.WorldPosition = layout.Take(wanted, Width, indicator.OffsetY, indicator.Seconds);
        var feet = hero?.Transform.Position ?? default;
        var hud = _list.Loop.Module<HudAreas>();
        places.Rise(indicator, Follow, indicator.OffsetY, indicator.Seconds, () => _list.ReturnItem(indicator));

        Vector3 Follow(float progress)
        {
            // Hides the number when the camera moves and the HUD would cover it.
            var place = indicator.RectOf().WorldBounds;
            if (progress > 0 && hud.Covers(place.Inset(-OutlineWidth * place.Height)))
                indicator.Object.Active = false;
            if (hero is null || !hero.Exists())
                return start;

            // The number moves back to the hero if it was shifted because of a sign, but not if it was shifted because of
            // other numbers.
            var end = origin + start - wanted + hero.Transform.Position - feet;
            return Vector3.Lerp(start, end, Math.Clamp(gameData.followFactorIndicatorPlayerMain * progress, 0, 1));
        }
    }

    /// <summary>
    /// Returns a position where the rising number doesn't cover any signs and isn't covered by the HUD. It also avoids
    /// people's faces, unless there is no other space.
    /// </summary>
    /// <param name="rise">Distance that the number will rise, in world units.</param>
    /// <returns>Null if there is no space nearby, or if the place isn't on the screen.</returns>
    private Vector3? FindFreePosition(Vector3 place, float rise)
    {
        var view = _list.Loop.Module<MainCamera>().View;
        var half = Vector3.Transform(new Vector3(Width, Height, 0) / 2, view.Heading);
        var area = Rect.FromCorners(view.WorldToScreen(place - half),
            view.WorldToScreen(place + half + new Vector3(0, rise, 0)));
        if (area.Overlap(new Rect(Vector2.Zero, view.ScreenSize)).IsEmpty)
            return null;

        var placement = _list.Loop.Module<SignPlacement>();
        return Shifted(placement.FindFreeOffset(area, isBesidePeople: true)) ?? Shifted(placement.FindFreeOffset(area));

        Vector3? Shifted(Vector2? pixels) =>
            pixels / area.Size * new Vector2(Width, Height + rise) is { } shift && shift.Length() <= MaxShift
                ? place + Vector3.Transform(new Vector3(shift, 0), view.Heading)
                : null;
    }

    private Picture? IconOf(SignalShowItemIndicator item)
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

    private sealed class Pending(SignalShowItemIndicator item)
    {
        public readonly SignalShowItemIndicator Item = item;
        public long Amount;
    }
}
