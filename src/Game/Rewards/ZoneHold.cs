using Game.World;

namespace Game.Rewards;

/// <summary>Starts an action when the hero has stood in a zone for a while, so that walking past doesn't start it.</summary>
public sealed class ZoneHold
{
    private Tween? _progressTween;
    private Action<float>? _showProgress;

    /// <summary>Called when the hero has entered the zone.</summary>
    /// <param name="owner">Waiting ends if this object is destroyed.</param>
    /// <param name="showProgress">Called with the fraction of the time that has passed.</param>
    /// <param name="complete">The action.</param>
    /// <param name="onHalfTime">Called once, after half of the time. By then the player isn't just walking past.</param>
    public void Begin(SceneComponent owner, float seconds, Action<float> showProgress, Action complete,
        Action? onHalfTime = null)
    {
        End();
        _showProgress = showProgress;
        _progressTween = Change.Value(0f, 1f, seconds, fraction =>
        {
            showProgress(fraction);
            if (fraction < 0.5f)
                return;

            onHalfTime?.Invoke();
            onHalfTime = null;
        }).Eased(Ease.Linear).OnComplete(() =>
        {
            showProgress(0);

            // The action may open a window. While that would cover another window or what the camera shows, waiting begins
            // again, as the player can't walk away then.
            if (owner.Loop.Module<FocusNavigator>().CapturesKeys || owner.Loop.Module<HudAreas>().IsPartlyHidden)
                Begin(owner, seconds, showProgress, complete);
            else
                complete();
        }).EndWith(owner);
    }

    /// <summary>Called when the hero has left the zone. The action isn't started.</summary>
    public void End()
    {
        _progressTween?.Kill();
        _showProgress?.Invoke(0);
    }
}
