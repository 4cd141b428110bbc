namespace Game.Goods;

/// <summary>Base class for a fixed sequence of positions. Each child of the object is one of them.</summary>
public abstract class StockFormationBase : SceneComponent
{
    /// <summary>Default template for empty positions.</summary>
    public Template? TemplateSceneObject { get; init; }

    public Vector3 Scale { get; init; } = Vector3.One;

    /// <summary>Removes the preview objects that the level contains.</summary>
    public void ClearTemplates()
    {
        for (var i = 0; i < Object.Children.Count; i++)
        {
            var place = Object.Children[i];
            place.Name = $"root_{i + 1}";
            if (place.Children.Count > 0)
                place.Children[0].DestroyNow();
        }
    }

    /// <summary>Adds an instance of the template to each empty position.</summary>
    public void ShowTemplate(Template template)
    {
        foreach (var place in Object.Children.Where(static place => place.Children.Count == 0))
        {
            var shown = template.Build(place).Transform;
            shown.LocalPosition = Vector3.Zero;
            shown.LocalRotation = Quaternion.Identity;
            shown.LocalScale = Scale;
        }
    }

    public void ShowTemplate()
    {
        if (TemplateSceneObject is { } template)
            ShowTemplate(template);
        else
            Log.Error($"[{GetType().Name}] no template is set", this);
    }

    protected IEnumerable<Transform> TakePlaces()
    {
        foreach (var place in Object.Children)
        {
            if (place.Children.Count > 0)
                place.Children[0].Active = false;
            yield return place.Transform;
        }
    }
}
