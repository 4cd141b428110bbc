namespace Game.Entities;

public static class GameLookup<TComponent> where TComponent : IComponent
{
    /// <summary>The index of the class in the Game context, -1 if it is none of its components.</summary>
    public static readonly int Index = GameComponentsLookup.GetComponentIndex(typeof(TComponent));
}
