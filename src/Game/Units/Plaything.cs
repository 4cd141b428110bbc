using Game.World;

namespace Game.Units;

/// <summary>Decorative object that reacts when the hero comes close. A click sends him there.</summary>
public abstract class Plaything : SceneComponent, IClickable
{
    SceneComponent IClickable.Look => this;

    (float Height, float Radius) IClickable.Reach => (0.5f, 0.5f);
}
