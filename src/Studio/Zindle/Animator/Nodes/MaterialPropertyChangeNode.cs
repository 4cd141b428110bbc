/*
 * Evaluates the properties at the current time, writes them into a property block and applies it
 * to each renderer that the base class finds, in each update.
 */
namespace Zindle.Animator.Nodes;

/// <summary>Animates material properties of models, for example for a flash or a glow.</summary>
public sealed class MaterialPropertyChangeNode : ComponentsNode<MeshRenderer>
{
    public List<IPropertyAnimation> Properties { get; init; } = [];

    public override IZindleAnimation Create() => new Animation(this);

    private sealed class Animation(MaterialPropertyChangeNode node) : AComponentsAnimation(node)
    {
        /// <summary>
        /// Reused for all renderers and updates of this animation. The values depend only on the
        /// time, so renderers in one update get the same ones.
        /// </summary>
        private readonly PropertyBlock _propertyBlock = new();

        protected override void OnUpdate(float time, Transform root, MeshRenderer component)
        {
            foreach (var property in node.Properties)
                property.Update(time, _propertyBlock);
            component.Apply(_propertyBlock);
        }
    }
}
