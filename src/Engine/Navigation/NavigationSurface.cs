using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Adds ground to what can be walked on, as long as it is switched on.</summary>
public sealed class NavigationSurface(IGround ground) : SceneComponent
{
    public IGround Ground { get; } = ground;

    /// <summary>The ground is part of what was baked last.</summary>
    public bool IsBaked { get; internal set; }

    protected override void OnEnabled() => Loop.Module<WalkableGround>().Add(this);

    protected override void OnDisabled() => Loop.Module<WalkableGround>().Remove(this);
}
