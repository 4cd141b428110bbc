using Game.World;

namespace Content.Screens;

/// <summary>Ensures that only one hint is visible: one that the player has asked for, or otherwise the latest.</summary>
/// <param name="isAsked">
/// Returns whether the player currently asks for the hint. Null for hints that appear by themselves.
/// </param>
internal sealed class LatestHint(FadeGroup fade, Func<bool>? isAsked = null) : SceneComponent
{
    private bool? IsAsked => isAsked?.Invoke();

    protected override void OnEnabled() => Loop.Module<ActiveHints>().All.Add(this);

    protected override void OnDisabled() => Loop.Module<ActiveHints>().All.Remove(this);

    protected override void OnLateUpdate()
    {
        var isShown = Loop.Module<ActiveHints>().VisibleHint == this;
        fade.Show(isShown);

        // Signs in the world only avoid a hint that is visible.
        Object.Get<HudArea>()?.Enabled = isShown;
    }

    private sealed class ActiveHints : LoopModule
    {
        public List<LatestHint> All { get; } = [];

        public LatestHint? VisibleHint => All.Find(static hint => hint.IsAsked == true)
            ?? All.FindLast(static hint => hint.IsAsked is null);
    }
}
