using Game.World;

namespace Content.Levels;

/// <summary>Flattens bushes that the hero walks through. Otherwise their leaves would stick out of his body.</summary>
internal sealed class DuckingBushes : SceneComponent
{
    /// <summary>
    /// Height range of bushes in world units. Lower plants only hide the hero's feet, and higher ones aren't bushes.
    /// </summary>
    private const float MinBushHeight = 0.5f, MaxBushHeight = 1.5f;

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

    private sealed class Bush(MeshRenderer mesh)
    {
        private readonly Vector3 _size = mesh.Transform.LocalScale;
        private readonly float _radius = HalfBodyWidth + mesh.Mesh.Bounds.Size.X / 2 * mesh.Transform.LocalScale.X;
        private float _flattening;

        public void Update(Vector3 hero)
        {
            var toHero = hero - mesh.Transform.Position;
            var flattening = Math.Clamp((_radius + StartDistance - new Vector2(toHero.X, toHero.Z).Length())
                / StartDistance, 0, 1);
            if (flattening == _flattening)
                return;

            _flattening = flattening;
            mesh.Transform.LocalScale = _size with { Y = _size.Y * (1 - MaxFlattening * flattening) };
        }
    }
}
