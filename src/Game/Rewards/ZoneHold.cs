using Game.World;

namespace Game.Rewards;

/// <summary>Starts an action when the hero has stood in a zone for a while, so that walking past doesn't start it.</summary>
public sealed class ZoneHold
{
    private Tween? _progressTween;
    private Action<float>? _showProgress;

    /// <summary>Called when the hero has entered the zone.</summary>
    /// <param name="place">Waiting ends if this object is destroyed.</param>
    /// <param name="show">Called with the fraction of the time that has passed.</param>
    /// <param name="complete">The action.</param>
    /// <param name="chosen">Called after half of the time. By then the player isn't just walking past.</param>
    public void Begin(SceneComponent place, float seconds, Action<float> show, Action complete, Action? chosen = null)
    {
        End();
        _showProgress = show;
        _progressTween = Change.Value(0f, 1f, seconds, passed =>
        {
            show(passed);
            if (passed < 0.5f)
                return;

            chosen?.Invoke();
            chosen = null;
        }).Eased(Ease.Linear).OnComplete(() =>
        {
            show(0);

            // The action may open a window. While that would cover another window or what the camera shows, waiting begins
            // again, as the player can't walk away then.
            if (place.Loop.Module<FocusNavigator>().CapturesKeys || place.Loop.Module<HudAreas>().IsPartlyHidden)
                Begin(place, seconds, show, complete);
            else
                complete();
        }).EndWith(place);
    }

    /// <summary>Called when the hero has left the zone. The action isn't started.</summary>
    public void End()
    {
        _progressTween?.Kill();
        _showProgress?.Invoke(0);
    }
}
