using Game.Units;

namespace Content.Levels;

/// <summary>Bushes duck under the hero: he walks through them, and their leaves would poke out of his body.</summary>
internal sealed class DuckingBushes : SceneComponent
{
    /// <summary>What is lower only hides his feet, and what is higher is no bush.</summary>
    private const float LowestBush = 0.5f, HighestBush = 1.5f;

    /// <summary>Units before it touches him that a bush begins to duck: he runs into none that still stands.</summary>
    private const float Ahead = 0.8f;

    /// <summary>The part of its height that a bush loses.</summary>
    private const float MostDucked = 0.7f;

    /// <summary>Half the width of a body.</summary>
    private const float Waist = 0.25f;

    private readonly List<Bush> _bushes = [];

    protected override void OnStart()
    {
        foreach (var thing in Object.Stage.FindAll<MeshRenderer>())
        {
            var height = thing.Mesh.Bounds.Max.Y * thing.Transform.LocalScale.Y;
            if (thing is { Roams: false, Ground: GroundPart.None, Mesh.SolidIndices: 0 }
                && height is > LowestBush and < HighestBush)
                _bushes.Add(new Bush(thing));
        }
    }

    protected override void OnUpdate()
    {
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        foreach (var bush in _bushes)
            bush.Update(hero.Transform.Position);
    }

    private sealed class Bush(MeshRenderer shown)
    {
        private readonly Vector3 _size = shown.Transform.LocalScale;
        private readonly float _reach = Waist + shown.Mesh.Bounds.Size.X / 2 * shown.Transform.LocalScale.X;
        private float _ducked;

        public void Update(Vector3 hero)
        {
            var way = hero - shown.Transform.Position;
            var ducked = Math.Clamp((_reach + Ahead - new Vector2(way.X, way.Z).Length()) / Ahead, 0, 1);
            if (ducked == _ducked)
                return;
            _ducked = ducked;
            shown.Transform.LocalScale = _size with { Y = _size.Y * (1 - MostDucked * ducked) };
        }
    }
}
