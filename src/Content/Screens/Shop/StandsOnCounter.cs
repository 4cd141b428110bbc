using Content.Theme;
using Game.Shop;
using Game.UiViews;

namespace Content.Screens;

/// <summary>
/// Puts a chest's button where the chest stands. What can be had for nothing is open and shines, the others lift their lids
/// for the pointer.
/// </summary>
internal sealed class StandsOnCounter(UiShopItemsChestView view, TraderStall stall, FadeGroup light) : SceneComponent
{
    /// <summary>Degrees.</summary>
    private const float Ajar = 24;

    private const float DegreesPerSecond = 260;

    private string _id = "";
    private float _lid;

    protected override void OnEnabled() => _lid = 0;

    protected override void OnUpdate()
    {
        if (!stall.Wares.TryGetValue(view.Id, out var ware))
            return;
        if (_id != view.Id)
        {
            _id = view.Id;
            view.Sized(ware.Size.X, ware.Size.Y).At(Side.Bottom, ware.Place.X, ware.Place.Y);
        }

        var isFree = view.Way is EChestWay.Free or EChestWay.Key;
        if (view.Content.Object.Active)
        {
            // No chest: he has it in his hands.
            light.Alpha = 0;
            stall.HoldOut(isFree);
            return;
        }

        var goal = isFree ? ChestLid.Open : view.ButtonCommon.IsPointedAt ? Ajar : 0;
        _lid += Math.Clamp(goal - _lid, -DegreesPerSecond * Clock.UnscaledDelta, DegreesPerSecond * Clock.UnscaledDelta);
        light.Alpha = _lid / ChestLid.Open;
        ware.Thing.Get<ChestLid>()!.TurnTo(_lid);
    }
}
