namespace Zindle.Animator.Nodes;

/// <summary>Changes how the surfaces of models look: a flash, a glow that comes and goes.</summary>
public sealed class MaterialPropertyChangeNode : ComponentsNode<MeshRenderer>
{
    public List<IPropertyAnimation> Properties { get; init; } = [];

    public override IZindleAnimation Create() => new Animation(this);

    private sealed class Animation(MaterialPropertyChangeNode node) : AComponentsAnimation(node)
    {
        private readonly PropertyBlock _propertyBlock = new();

        protected override void OnUpdate(float time, Transform root, MeshRenderer component)
        {
            foreach (var property in node.Properties)
                property.Update(time, _propertyBlock);
            component.Apply(_propertyBlock);
        }
    }
}
