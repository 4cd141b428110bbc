using Content.Theme;
using Game.Shop;
using Game.UiViews;

namespace Content.Screens;

/// <summary>
/// Places the button of a chest over its 3D model. Chests that are free or for which the player has a key are open and glow.
/// The others open a little while they are hovered.
/// </summary>
internal sealed class StandsOnCounter(UiShopItemsChestView view, TraderStall stall, FadeGroup light) : SceneComponent
{
    /// <summary>Angle of the lid while the chest is hovered, in degrees.</summary>
    private const float HoverAngle = 24;

    private const float DegreesPerSecond = 260;

    private string _id = "";
    private float _lidAngle;

    protected override void OnEnabled() => _lidAngle = 0;

    protected override void OnUpdate()
    {
        if (!stall.Wares.TryGetValue(view.Id, out var ware))
            return;

        if (_id != view.Id)
        {
            _id = view.Id;
            view.Sized(ware.Size.X, ware.Size.Y).At(Side.Bottom, ware.Position.X, ware.Position.Y);
        }

        var isReady = view.Payment is EChestPayment.Free or EChestPayment.Key;
        if (view.Content.Object.Active)
        {
            // Gifts aren't chests: the trader holds them in his hands.
            light.Alpha = 0;
            stall.ShowGift(isReady);
            return;
        }

        var closedAngle = view.ButtonCommon.IsPointedAt ? HoverAngle : 0;
        var goalAngle = isReady ? ChestLid.OpenAngle : closedAngle;
        var maxStep = DegreesPerSecond * Clock.UnscaledDelta;
        _lidAngle += Math.Clamp(goalAngle - _lidAngle, -maxStep, maxStep);
        light.Alpha = _lidAngle / ChestLid.OpenAngle;
        ware.Object.Get<ChestLid>()!.TurnTo(_lidAngle);
    }
}
