using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// Ground that agents leave free on their way to somewhere else, if there is room beside it: something to read lies there.
/// </summary>
public sealed class SparedGround : SceneComponent
{
    public float Radius { get; set; }

    protected override void OnEnabled() => Loop.Module<AgentCrowd>().Add(this);

    protected override void OnDisabled() => Loop.Module<AgentCrowd>().Remove(this);
}
