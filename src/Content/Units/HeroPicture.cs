using Game.World;

namespace Content.Units;

/// <summary>Updates a picture of the hero whenever his appearance has changed.</summary>
internal sealed class HeroPicture(Action<Figure> show) : SceneComponent
{
    private Figure? _shownFigure;

    /// <summary>Updates the picture before it is first drawn.</summary>
    protected override void OnEnabled() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (Loop.Module<HeroLocator>().Hero?.Get<Wardrobe>() is not { DressedFigure: var figure } || figure == _shownFigure)
            return;

        _shownFigure = figure;
        show(figure);
    }
}
