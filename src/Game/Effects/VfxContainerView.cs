namespace Game.Effects;

public enum EVfxContainerPoint
{
    Root = 0,
}

/// <summary>Attachment points for effects on a unit.</summary>
public class VfxContainerView : SceneComponent
{
    public Transform? Root { get; init; }

    public Transform GetContainer(EVfxContainerPoint point) => Root ?? Transform;
}
