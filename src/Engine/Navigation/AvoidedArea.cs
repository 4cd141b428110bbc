using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// A round area that agents avoid if there is space, unless their destination is inside. For example a sign on the ground,
/// which they would cover.
/// </summary>
public sealed class AvoidedArea : SceneComponent
{
    public float Radius { get; set; }

    protected override void OnEnabled() => Loop.Module<AgentCrowd>().Add(this);

    protected override void OnDisabled() => Loop.Module<AgentCrowd>().Remove(this);
}
