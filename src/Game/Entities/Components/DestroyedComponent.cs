namespace Game.Entities;

/// <summary>The entity goes at the end of the frame; until then it can be read.</summary>
public sealed class DestroyedComponent : IComponent
{
    public override string ToString() => "IsDestroyed";
}
