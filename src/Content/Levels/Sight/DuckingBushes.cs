using Game.World;

namespace Content.Levels;

/// <summary>Flattens bushes that the hero walks through. Otherwise their leaves would stick out of his body.</summary>
internal sealed class DuckingBushes : SceneComponent
{
    /// <summary>Minimum height of a bush, in world units. Lower plants only hide the hero's feet.</summary>
    private const float MinBushHeight = 0.5f;

    /// <summary>Maximum height of a bush, in world units. Higher plants aren't bushes.</summary>
    private const float MaxBushHeight = 1.5f;

    /// <summary>
    /// Distance to the hero, in world units, at which a bush begins to shrink, so that it is flat when he reaches it.
    /// </summary>
    private const float StartDistance = 0.8f;

    /// <summary>Fraction of its height that a bush loses.</summary>
    private const float MaxFlattening = 0.7f;

    private const float HalfBodyWidth = 0.25f;

    private readonly List<Bush> _bushes = [];

    protected override void OnStart()
    {
        foreach (var renderer in Object.Stage.FindAll<MeshRenderer>())
        {
            var height = renderer.Mesh.Bounds.Max.Y * renderer.Transform.LocalScale.Y;
            if (renderer is { IsDynamic: false, Ground: GroundPart.None, Mesh.SolidIndices: 0 }
                && height is > MinBushHeight and < MaxBushHeight)
            {
                _bushes.Add(new Bush(renderer));
            }
        }
    }

    protected override void OnUpdate()
    {
        if (Loop.Module<HeroLocator>().Hero is not { } hero)
            return;

        foreach (var bush in _bushes)
            bush.Update(hero.Transform.Position);
    }

    private sealed class Bush(MeshRenderer renderer)
    {
        private readonly Vector3 _originalScale = renderer.Transform.LocalScale;
        private readonly float _radius = HalfBodyWidth + renderer.Mesh.Bounds.Size.X / 2 * renderer.Transform.LocalScale.X;
        private float _flattening;

        public void Update(Vector3 hero)
        {
            var toHero = hero - renderer.Transform.Position;
            var distance = new Vector2(toHero.X, toHero.Z).Length();
            var flattening = Math.Clamp((_radius + StartDistance - distance) / StartDistance, 0, 1);
            if (flattening == _flattening)
                return;

            _flattening = flattening;
            renderer.Transform.LocalScale = _originalScale with { Y = _originalScale.Y * (1 - MaxFlattening * flattening) };
        }
    }
}
