using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Screens;

/// <summary>Of all advice only what came last is seen: nobody reads two lines at once.</summary>
internal sealed class LatestAdvice(FadeGroup fade) : SceneComponent
{
    protected override void OnEnabled() => Loop.Module<Shown>().All.Add(this);

    protected override void OnDisabled() => Loop.Module<Shown>().All.Remove(this);

    protected override void OnLateUpdate() => fade.Alpha = Loop.Module<Shown>().All[^1] == this ? 1 : 0;

    private sealed class Shown : LoopModule
    {
        public List<LatestAdvice> All { get; } = [];
    }
}
