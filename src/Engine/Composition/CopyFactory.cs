using Engine.Scenes;

namespace Engine.Composition;

/// <summary>
/// Creates copies of a template and passes them their services. Derive a class for each template, which can then be
/// bound:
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
