using System.Numerics;
using Engine.Scenes;
using Game.Models.GameZones;

namespace Content.Screens;

/// <summary>Shows something only while the hero is near. From afar it would be one word among twenty.</summary>
internal sealed class WordsForHero(SceneObject words) : SceneComponent
{
    private const float Near = 3.4f;

    private SceneObject? _hero;

    protected override void OnEnabled() => words.Active = false;

    protected override void OnUpdate()
    {
        if (!_hero.Exists())
            _hero = Object.Stage.FindWithTag(TriggerZone.HeroTag);
        words.Active = _hero.Exists()
            && Vector3.DistanceSquared(_hero.Transform.Position, Transform.Position) < Near * Near;
    }
}
