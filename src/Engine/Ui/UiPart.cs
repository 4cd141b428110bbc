using Engine.Scenes;

namespace Engine.Ui;

/// <summary>A child element, given as its object or as any component of it.</summary>
public readonly struct UiPart
{
    private UiPart(SceneObject target) => Object = target;

    public SceneObject Object { get; }

    public static implicit operator UiPart(SceneObject target) => new(target);

    public static implicit operator UiPart(RectTransform rect) => new(rect.Object);

    public static implicit operator UiPart(SceneComponent component) => new(component.InRect().Object);
}
