using Game.Units;

namespace Content.Units;

/// <summary>Abroad a hero is taller than his men: one finds him in any throng.</summary>
internal sealed class StandsOut : SceneComponent
{
    /// <summary>Times his size at home.</summary>
    private const float Tall = 1.18f;

    private CharacterView? _hero;

    protected override void OnUpdate()
    {
        if (_hero is not { HasInit: true } && (_hero = Object.GetInParents<CharacterView>()) is { IsAbroad: true })
            _hero.Body!.LocalScale = new Vector3(Tall);
    }
}
