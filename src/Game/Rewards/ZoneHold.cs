namespace Game.Rewards;

/// <summary>The hero has to stand in a zone for a moment, or everybody who walks past would set it off.</summary>
public sealed class ZoneHold
{
    private Tween? _hold;
    private Action<float>? _show;

    /// <param name="place">What it stands on; with it the waiting ends.</param>
    /// <param name="show">Gets how much of the time has passed, from 0 to 1.</param>
    /// <param name="chosen">Called when half of it has: who only walks by hasn't chosen it.</param>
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
            complete();
        }).EndWith(place);
    }

    public void End()
    {
        _hold?.Kill();
        _show?.Invoke(0);
    }
}
