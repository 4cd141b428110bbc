namespace Zindle.Animator.Nodes;

/// <summary>Changes how the surfaces of models look: a flash, a glow that comes and goes.</summary>
public sealed class MaterialPropertyChangeNode : ComponentsNode<MeshRenderer>
{
    public List<IPropertyAnimation> Properties { get; init; } = [];

    public override IZindleAnimation Create() => new Animation(this);

    private sealed class Animation(MaterialPropertyChangeNode node) : IZindleAnimation
    {
        private readonly PropertyBlock _propertyBlock = new();

        public void OnUpdate(float time, Transform root)
        {
            foreach (var property in node.Properties)
                property.Update(time, _propertyBlock);
            using var _ = node.Find(root, out var models);
            foreach (var model in models)
                model.Apply(_propertyBlock);
        }
    }
}
