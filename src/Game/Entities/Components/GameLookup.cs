namespace Game.Entities;

public static class GameLookup<TComponent> where TComponent : IComponent
{
    /// <summary>Index of the component in the Game context, or -1 if it doesn't belong there.</summary>
    public static readonly int Index = GameComponentsLookup.GetComponentIndex(typeof(TComponent));
}
