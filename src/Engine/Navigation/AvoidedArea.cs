using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Ground with something to read on it. Agents on their way to somewhere else go round it if there is room.</summary>
public sealed class AvoidedArea : SceneComponent
{
    public float Radius { get; set; }

    protected override void OnEnabled() => Loop.Module<AgentCrowd>().Add(this);

    protected override void OnDisabled() => Loop.Module<AgentCrowd>().Remove(this);
}
