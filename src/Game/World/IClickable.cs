namespace Game.World;

/// <summary>
/// A mark, or what the hero can take or go to. Whoever clicks on a coin or an axe mostly sees the ground beside it: so it says
/// itself how far it reaches.
/// </summary>
public interface IClickable
{
    /// <summary>What one sees of it; null while there is nothing to do with it.</summary>
    SceneComponent? Look { get; }

    /// <summary>How high one clicks on it, and how far from its middle.</summary>
    (float Height, float Radius) Reach { get; }

    /// <summary>Where the hero goes for it; null if to the thing itself.</summary>
    TriggerZone? Mark => null;
}
