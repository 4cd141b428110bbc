namespace Game.Goods;

/// <summary>Base class for a fixed sequence of positions. Each child of the object is one of them.</summary>
public abstract class StockFormationBase : SceneComponent
{
    /// <summary>Default template for empty positions.</summary>
    public Template? TemplateSceneObject { get; init; }

    public Vector3 Scale { get; init; } = Vector3.One;

    protected IEnumerable<Transform> Positions => Object.Children.Select(static slot => slot.Transform);

    /// <summary>Removes the preview objects that the level contains.</summary>
    public void ClearTemplates()
    {
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var slot = Object.Children[i];
            slot.Name = $"root_{i + 1}";
            if (slot.Children.Count > 0)
                slot.Children[0].DestroyNow();
        }
    }

    /// <summary>Adds an instance of the template to each empty position.</summary>
    public void ShowTemplate(Template template)
    {
        foreach (var slot in Object.Children.Where(static slot => slot.Children.Count == 0))
        {
            var instance = template.Build(slot).Transform;
            instance.LocalPosition = Vector3.Zero;
            instance.LocalRotation = Quaternion.Identity;
            instance.LocalScale = Scale;
        }
    }

    public void ShowTemplate()
    {
        if (TemplateSceneObject is { } template)
            ShowTemplate(template);
        else
            Log.Error($"[{GetType().Name}] no template is set", this);
    }

    /// <summary>Hides the preview objects that the level contains.</summary>
    protected void HidePreviews()
    {
        foreach (var slot in Object.Children)
        {
            if (slot.Children.Count > 0)
                slot.Children[0].Active = false;
        }
    }
}
