namespace Game.Buffs;

/// <summary>Marks buffs that were loaded from the saved game.</summary>
public sealed class LoadedComponent : IComponent
{
    public override string ToString() => "IsLoaded";
}
