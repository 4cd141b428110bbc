namespace Game.Buffs;

/// <summary>The buff comes from the saved game.</summary>
public sealed class LoadedComponent : IComponent
{
    public override string ToString() => "IsLoaded";
}
