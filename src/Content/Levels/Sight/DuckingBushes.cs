using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using Game.Units;

namespace Content.Levels;

/// <summary>Bushes duck under the hero: he walks through them, and their leaves would poke out of his body.</summary>
internal sealed class DuckingBushes : SceneComponent
{
    /// <summary>What is lower only hides his feet.</summary>
    private const float LowestBush = 0.5f;

    private const float DuckSeconds = 0.2f;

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
            if (thing is { Roams: false, Ground: GroundPart.None, Mesh.SolidIndices: 0, Material.Sway: > 0 }
                && height > LowestBush)
                _bushes.Add(new Bush(thing));
        }
    }

    protected override void OnUpdate()
    {
        if (Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        foreach (var bush in _bushes)
            bush.Update(hero.Transform.Position, Clock.Delta / DuckSeconds);
    }

    private sealed class Bush(MeshRenderer shown)
    {
        private readonly Vector3 _size = shown.Transform.LocalScale;
        private readonly float _reach = Waist + shown.Mesh.Bounds.Size.X / 2 * shown.Transform.LocalScale.X;
        private float _ducked;

        /// <param name="step">How far it can duck or rise now, of all its way.</param>
        public void Update(Vector3 hero, float step)
        {
            var place = shown.Transform.Position;
            var isTouched = Vector2.DistanceSquared(new(hero.X, hero.Z), new(place.X, place.Z)) < _reach * _reach;
            var ducked = Math.Clamp(_ducked + (isTouched ? step : -step), 0, 1);
            if (ducked == _ducked)
                return;
            _ducked = ducked;
            shown.Transform.LocalScale = _size with { Y = _size.Y * (1 - MostDucked * ducked) };
        }
    }
}
