using Engine.Loop;
using Engine.Scenes;
using Engine.Tweens;
using Game.Controllers.Ads;

namespace Game.Systems.Ballista;

/// <summary>The hero has to stand at the ballista for a moment, or everybody who walks past would man it.</summary>
public sealed class BallistaHold(IAdController adController)
{
    private Tween? _hold;
    private TimedCall? _half;

    private float TriggerActivateTime => adController.AdsData.RwTriggerActivateTime;

    public static void Show(GameEntity entity, float progress)
    {
        if (entity.Ballista.Data.CanvasInfo is { View.ImageProgressBarZone: { } frame })
            frame.Fill = progress;
    }

    /// <param name="half">Called halfway: he means it.</param>
    public void Begin(GameEntity entity, Action complete, Action half)
    {
        End(entity);
        var building = entity.BuildingView.BuildingView;
        _hold = Change.Value(0f, 1f, TriggerActivateTime, value => Show(entity, value)).Eased(Ease.Linear).OnComplete(() =>
        {
            Show(entity, 0);
            complete();
        }).EndWith(building);
        _half = building.Loop.Timers.After(TriggerActivateTime / 2, half).EndWith(building);
    }

    public void End(GameEntity entity)
    {
        _hold?.Kill();
        _half?.Kill();
        Show(entity, 0);
    }
}
