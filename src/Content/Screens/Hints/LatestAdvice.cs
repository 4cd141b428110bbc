namespace Content.Screens;

/// <summary>
/// Of all advice only what came last is seen: nobody reads two lines at once. What the player asks for goes before it.
/// </summary>
/// <param name="isAsked">Null for what comes by itself.</param>
internal sealed class LatestAdvice(FadeGroup fade, Func<bool>? isAsked = null) : SceneComponent
{
    private bool? IsAsked => isAsked?.Invoke();

    protected override void OnEnabled() => Loop.Module<Shown>().All.Add(this);

    protected override void OnDisabled() => Loop.Module<Shown>().All.Remove(this);

    protected override void OnLateUpdate() => fade.Alpha = Loop.Module<Shown>().Latest == this ? 1 : 0;

    private sealed class Shown : LoopModule
    {
        public List<LatestAdvice> All { get; } = [];

        public LatestAdvice? Latest => All.Find(static one => one.IsAsked == true) ?? All.FindLast(static one => one.IsAsked is null);
    }
}
