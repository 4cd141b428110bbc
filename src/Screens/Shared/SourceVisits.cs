using Game.Buildings;
using Game.Guide;
using Game.Missions;

namespace Game.UiViews;

/// <summary>
/// Moves the camera to the place where goods can be found, and returns to the window from which the player came.
/// </summary>
public sealed class SourceVisits(IResourceTargetProvider sources, ITargetIndicatorsController indicators,
    ICameraHighlightController cameraHighlight)
{
    private Tween? _cameraMove;

    /// <param name="leave">Hides the window. Not called if there is no such place.</param>
    /// <param name="comeBack">Called when the camera has returned.</param>
    public void Show(string currencyId, Action leave, Action comeBack)
    {
        if (_cameraMove is { HasEnded: false } || sources.GetResourceTransformForCurrency(currencyId) is not { } place)
            return;
        leave();
        var arrow = indicators.CreateIndicatorByArrowType(MissionArrowType.Common, place, 0);
        _cameraMove = cameraHighlight.MoveCameraToTarget(place, () =>
        {
            arrow.Object.Destroy();
            comeBack();
        }, isAsked: true).EndWith(place.Object);
    }
}
