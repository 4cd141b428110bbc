using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Makes its ground walkable while it is enabled.</summary>
public sealed class NavigationSurface(IGround ground) : SceneComponent
{
    public IGround Ground { get; } = ground;

    /// <summary>Whether the ground was part of the last bake.</summary>
    public bool IsBaked { get; internal set; }

    protected override void OnEnabled() => Loop.Module<WalkableGround>().Add(this);

    protected override void OnDisabled() => Loop.Module<WalkableGround>().Remove(this);
}
