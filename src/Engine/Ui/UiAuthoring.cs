using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Fluent methods for building screens. A component without an object gets one with a <see cref="RectTransform"/>. All
/// methods return the component, so that the fields of a view can be assigned where their elements are created:
/// <code>
/// var view = new SettingsView();
/// return view.Sized(700, 500).With(
///     new Image(Theme.Panel).Stretched(),
///     view.Title = new Text("Settings").At(Side.Top, 0, -20),
///     view.Close = Theme.CloseButton().At(Side.TopRight, 10, 10));
/// </code>
/// </summary>
public static class UiAuthoring
{
    /// <summary>Puts the component on a new object if it has none.</summary>
    public static T InRect<T>(this T component) where T : SceneComponent
    {
        if (!component.HasObject)
            _ = new SceneObject(component.GetType().Name, new RectTransform()) { Components = { component } };
        return component;
    }

    /// <summary>Adds children, the last one in front.</summary>
    public static T With<T>(this T component, params ReadOnlySpan<UiPart> children) where T : SceneComponent
    {
        component.InRect();
        foreach (var child in children)
            component.Object.Add(child.Object);
        return component;
    }

    /// <summary>Adds more components to the same object.</summary>
    public static T And<T>(this T component, params ReadOnlySpan<SceneComponent> others) where T : SceneComponent
    {
        component.InRect();
        foreach (var other in others)
            component.Object.Add(other);
        return component;
    }

    public static T Named<T>(this T component, string name) where T : SceneComponent
    {
        component.InRect().Object.Name = name;
        return component;
    }

    public static T Hidden<T>(this T component) where T : SceneComponent
    {
        component.InRect().Object.Active = false;
        return component;
    }

    /// <summary>Aligns a side of the element with the same side of its parent, offset by x and y.</summary>
    public static T At<T>(this T component, Vector2 side, float x = 0, float y = 0) where T : SceneComponent =>
        component.At(side, side, x, y);

    /// <summary>Places a point of the element relative to a point of its parent, offset by x and y.</summary>
    /// <param name="anchor">The point of the parent that it is attached to.</param>
    /// <param name="pivot">The point of the element that is placed there.</param>
    public static T At<T>(this T component, Vector2 anchor, Vector2 pivot, float x, float y) where T : SceneComponent
    {
        var rect = component.RectOf();
        rect.Place(anchor, anchor, pivot, new Vector2(x, y), rect.SizeDelta);
        return component;
    }

    /// <summary>Sets a fixed size, also within layouts.</summary>
    public static T Sized<T>(this T component, float width, float height) where T : SceneComponent
    {
        var rect = component.RectOf();
        var size = new Vector2(width, height);
        rect.PreferredSize = size;
        rect.SizeDelta = size;
        return component;
    }

    /// <summary>Sets a fixed width. The height depends on the content.</summary>
    public static T Wide<T>(this T component, float width) where T : SceneComponent
    {
        var rect = component.RectOf();
        rect.SizeDelta = rect.SizeDelta with { X = width };
        rect.PreferredSize = rect.PreferredSize with { X = width };
        return component;
    }

    /// <summary>Sets a fixed height. The width depends on the content.</summary>
    public static T High<T>(this T component, float height) where T : SceneComponent
    {
        var rect = component.RectOf();
        rect.SizeDelta = rect.SizeDelta with { Y = height };
        rect.PreferredSize = rect.PreferredSize with { Y = height };
        return component;
    }

    /// <summary>Takes a part of the remaining space of a layout.</summary>
    public static T Growing<T>(this T component, float across = 1, float down = 0) where T : SceneComponent
    {
        component.RectOf().FlexibleSize = new Vector2(across, down);
        return component;
    }

    /// <summary>Resizes itself to its content.</summary>
    public static T Fitting<T>(this T component, Axes axes = Axes.Both) where T : SceneComponent
    {
        component.RectOf().FitsContent = axes;
        return component;
    }

    /// <summary>Fills the parent.</summary>
    public static T Stretched<T>(this T component, Margins margins = default) where T : SceneComponent
    {
        component.RectOf().Stretch(margins);
        return component;
    }

    /// <summary>Stretches it along one side of the parent.</summary>
    /// <param name="side">Top, bottom, left or right.</param>
    public static T Along<T>(this T component, Vector2 side, float thickness, Margins margins = default)
        where T : SceneComponent
    {
        var rect = component.RectOf();
        if (side.X == 0.5f)
        {
            var position = new Vector2((margins.Left - margins.Right) / 2, side.Y > 0 ? -margins.Top : margins.Bottom);
            var sizeDelta = new Vector2(-margins.Width, thickness);
            rect.Place(new Vector2(0, side.Y), new Vector2(1, side.Y), side, position, sizeDelta);
        }
        else
        {
            var position = new Vector2(side.X > 0 ? -margins.Right : margins.Left, (margins.Bottom - margins.Top) / 2);
            var sizeDelta = new Vector2(thickness, -margins.Height);
            rect.Place(new Vector2(side.X, 0), new Vector2(side.X, 1), side, position, sizeDelta);
        }

        return component;
    }

    /// <summary>Excludes it from the layout of its parent.</summary>
    public static T Free<T>(this T component) where T : SceneComponent
    {
        component.RectOf().IgnoresLayout = true;
        return component;
    }

    public static RectTransform RectOf(this SceneComponent component) => (RectTransform)component.InRect().Transform;
}
