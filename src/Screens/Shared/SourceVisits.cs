using Game.Buildings;
using Game.Guide;
using Game.Missions;

namespace Game.UiViews;

/// <summary>Takes the player to where goods come from, and back to the window that he left for it.</summary>
public sealed class SourceVisits(IResourceTargetProvider sources, ITargetIndicatorsController indicators,
    ICameraHighlightController cameraHighlight)
{
    private Tween? _flight;

    /// <param name="leave">Nothing stands in the way of the picture any more. Not called if there is no such place.</param>
    /// <param name="comeBack">The camera is back.</param>
    public void Show(string currencyId, Action leave, Action comeBack)
    {
        if (_flight is { IsOver: false } || sources.GetResourceTransformForCurrency(currencyId) is not { } place)
            return;
        leave();
        var arrow = indicators.CreateIndicatorByArrowType(MissionArrowType.Common, place, 0);
        _flight = cameraHighlight.MoveCameraToTarget(place, () =>
        {
            arrow.Object.Destroy();
            comeBack();
        }, isAsked: true).EndWith(place.Object);
    }
}
