using Game.World;

namespace Game.Rewards;

/// <summary>Starts an action when the hero has stood in a zone for a while, so that walking past doesn't start it.</summary>
public sealed class ZoneHold
{
    private Tween? _hold;
    private Action<float>? _show;

    /// <param name="place">Waiting ends if this object is destroyed.</param>
    /// <param name="show">Called with the fraction of the time that has passed.</param>
    /// <param name="chosen">Called after half of the time. By then the player isn't just walking past.</param>
    public void Begin(SceneComponent place, float seconds, Action<float> show, Action complete, Action? chosen = null)
    {
        End();
        _show = show;
        _hold = Change.Value(0f, 1f, seconds, passed =>
        {
            show(passed);
            if (passed < 0.5f)
                return;

            chosen?.Invoke();
            chosen = null;
        }).Eased(Ease.Linear).OnComplete(() =>
        {
            show(0);

            // Begins again while this would cover a window of the player or what the camera shows. He can't walk away then.
            if (place.Loop.Module<FocusNavigator>().CapturesKeys || place.Loop.Module<HudAreas>().IsAside)
                Begin(place, seconds, show, complete);
            else
                complete();
        }).EndWith(place);
    }

    public void End()
    {
        _hold?.Kill();
        _show?.Invoke(0);
    }
}
