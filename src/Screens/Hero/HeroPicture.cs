using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>Keeps a picture of the hero in the clothes that he wears.</summary>
/// <param name="paint">Takes the name of his model.</param>
public sealed class HeroPicture(Image image, Func<string, Picture> paint) : SceneComponent
{
    private string? _worn;

    protected override void OnLateUpdate()
    {
        if (Loop.Module<HeroOnStage>().Hero is not { } hero || hero.Name == _worn)
            return;
        _worn = hero.Name;
        image.Picture = paint(_worn);
    }
}
