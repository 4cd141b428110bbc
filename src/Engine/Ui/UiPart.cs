using Engine.Scenes;

namespace Engine.Ui;

/// <summary>An object that becomes a child, named by itself or by any of its components.</summary>
public readonly struct UiPart
{
    private UiPart(SceneObject target) => Object = target;

    public SceneObject Object { get; }

    public static implicit operator UiPart(SceneObject target) => new(target);

    public static implicit operator UiPart(RectTransform rect) => new(rect.Object);

    public static implicit operator UiPart(SceneComponent component) => new(component.InRect().Object);
}
