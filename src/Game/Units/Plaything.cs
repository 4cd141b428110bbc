using Game.World;

namespace Game.Units;

/// <summary>Answers when the hero comes to it, which is all that it is for. Whoever clicks on it sends him there.</summary>
public abstract class Plaything : SceneComponent, IClickable
{
    SceneComponent IClickable.Look => this;

    (float Height, float Radius) IClickable.Reach => (0.5f, 0.5f);
}
