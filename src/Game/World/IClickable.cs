namespace Game.World;

/// <summary>
/// A ground mark or an object that the player can click on to send the hero there. It defines the clickable area itself,
/// since players often click next to small objects such as coins.
/// </summary>
public interface IClickable
{
    /// <summary>The visible component. Null while there is nothing to do with it.</summary>
    SceneComponent? VisiblePart { get; }

    /// <summary>Height and radius of the clickable area, in world units.</summary>
    (float Height, float Radius) ClickArea { get; }

    /// <summary>The zone that the hero goes to. If null, he goes to the object itself.</summary>
    TriggerZone? Zone => null;
}
