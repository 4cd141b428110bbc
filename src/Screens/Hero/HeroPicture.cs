using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>Keeps a picture of the hero in the clothes that he wears.</summary>
/// <param name="show">Takes the name of his model.</param>
public sealed class HeroPicture(Action<string> show) : SceneComponent
{
    private string? _worn;

    public HeroPicture(Image image, Func<string, Picture> paint) : this(name => image.Picture = paint(name))
    {
    }

    protected override void OnLateUpdate()
    {
        if (Loop.Module<HeroOnStage>().Hero is not { } hero || hero.Name == _worn)
            return;
        show(_worn = hero.Name);
    }
}
