using Game.Units;

namespace Content.Units;

/// <summary>Keeps a picture of the hero as he looks at present.</summary>
internal sealed class HeroPicture(Action<Figure> show) : SceneComponent
{
    private Figure? _shown;

    protected override void OnLateUpdate()
    {
        if (Loop.Module<HeroOnStage>().Hero?.Get<Wardrobe>() is { Looks: var looks } && looks != _shown)
            show(_shown = looks);
    }
}
