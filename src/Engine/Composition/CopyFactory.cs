using Engine.Scenes;

namespace Engine.Composition;

/// <summary>
/// Makes new copies of a template with their services filled in. Classes name their own, so that it can be asked for:
/// <code>
/// public sealed class Factory(Container container, Template&lt;Arrow&gt; template)
///     : CopyFactory&lt;Arrow&gt;(container, template);
/// container.Bind&lt;Arrow.Factory&gt;().With(arrowTemplate);
/// </code>
/// </summary>
public class CopyFactory<T>(Container container, Template<T> template) where T : SceneComponent
{
    /// <param name="parent">Null puts the copy at the root of the container's scene.</param>
    public virtual T Create(SceneObject? parent = null) => container.Copy(template, parent);
}
