using Game.Equipment;
using Game.Goods;
using Game.Guide;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>
/// Lets what the player gets rise from where he got it. Of the same thing there is one number, which grows; different
/// things take turns.
/// </summary>
public sealed class ItemIndicatorViewHandler(ScreenPlaces places, RisingRoom room, ICurrencyController currencyController,
    IInventoryItemsProvider inventoryItemsProvider, ISkinsController skinsController,
    ICharactersController charactersController, GameData gameData, SignalBus signalBus) : IDisposable
{
    /// <summary>Of a number with its icon, in the world.</summary>
    private const float Width = 1.6f, Height = 0.7f;

    /// <summary>Of its height: so far its letters stand out over its edge.</summary>
    private const float Outline = 0.2f;

    /// <summary>From where it was got, in the world: farther off nobody would know what it belongs to.</summary>
    private const float Farthest = Width;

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
        if (_pause is { IsOver: false } || _queue.Count == 0)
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
        if (BesideSigns(origin, indicator.OffsetY) is not { } wanted)
        {
            _list.ReturnItem(indicator);
            return;
        }

        indicator.Set("", icon, showPlus: true);
        indicator.SetAmount(next.Amount);
        indicator.Item = next.Item;
        var start = indicator.WorldPosition = room.Take(wanted, Width, indicator.OffsetY);
        var feet = hero?.Transform.Position ?? default;
        var hud = _list.Loop.Module<HudAreas>();
        places.Rise(indicator, Follow, indicator.OffsetY, indicator.Seconds, () => _list.ReturnItem(indicator));

        Vector3 Follow(float progress)
        {
            // The picture moves on, and the HUD comes over it.
            var place = indicator.RectOf().WorldBounds;
            if (progress > 0 && hud.Covers(place.Inset(-Outline * place.Height)))
                indicator.Object.Active = false;
            if (hero is null || !hero.Exists())
                return start;
            // It comes back to him from whatever it had to clear, but not over another number.
            var end = origin + start - wanted + hero.Transform.Position - feet;
            return Vector3.Lerp(start, end, Math.Clamp(gameData.followFactorIndicatorPlayerMain * progress, 0, 1));
        }
    }

    /// <summary>
    /// Nobody could read a number that rises through what a sign says, or under the HUD. Before a face it would be in the
    /// way, but in a crowd there may be no other room.
    /// </summary>
    /// <param name="rise">How far it will rise.</param>
    /// <returns>Null if there is no room near enough, or nobody sees the place anyway.</returns>
    private Vector3? BesideSigns(Vector3 place, float rise)
    {
        var view = _list.Loop.Module<MainCamera>().View;
        var half = Vector3.Transform(new Vector3(Width, Height, 0) / 2, view.Heading);
        var way = Rect.FromCorners(view.WorldToScreen(place - half),
            view.WorldToScreen(place + half + new Vector3(0, rise, 0)));
        if (way.Overlap(new Rect(Vector2.Zero, view.ScreenSize)).IsEmpty)
            return null;
        var room = _list.Loop.Module<SignRoom>();
        return Shifted(room.WayOut(way, isBesidePeople: true)) ?? Shifted(room.WayOut(way));

        Vector3? Shifted(Vector2? pixels) =>
            pixels / way.Size * new Vector2(Width, Height + rise) is { } shift && shift.Length() <= Farthest
                ? place + Vector3.Transform(new Vector3(shift, 0), view.Heading) : null;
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
