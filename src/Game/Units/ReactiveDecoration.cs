using Game.World;

namespace Game.Units;

/// <summary>Decorative object that reacts when the hero comes close. A click sends him there.</summary>
public abstract class ReactiveDecoration : SceneComponent, IClickable
{
    SceneComponent IClickable.VisiblePart => this;

    (float Height, float Radius) IClickable.ClickArea => (0.5f, 0.5f);
}
