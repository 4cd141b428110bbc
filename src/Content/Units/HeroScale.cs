using Game.Units;

namespace Content.Units;

/// <summary>Makes the hero larger than his soldiers on islands, so that he is easy to find in a crowd.</summary>
internal sealed class HeroScale : SceneComponent
{
    /// <summary>Scale compared to the size at home.</summary>
    private const float Size = 1.18f;

    private CharacterView? _hero;

    protected override void OnUpdate()
    {
        if (_hero is { HasInit: true })
            return;

        _hero = Object.GetInParents<CharacterView>();
        if (_hero is { IsOnEnemyIsland: true })
            _hero.Body!.LocalScale = new Vector3(Size);
    }
}
