using Engine.Composition;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>Keeps a picture of the hero in the clothes that he wears.</summary>
/// <param name="show">Takes the name of his model.</param>
public sealed class HeroPicture(Action<string> show) : SceneComponent
{
    /// <summary>Missing where screens are only shown.</summary>
    [Inject]
    private readonly ICharactersController? _characters = null;

    private string? _worn;

    public HeroPicture(Image image, Func<string, Picture> paint) : this(name => image.Picture = paint(name))
    {
    }

    protected override void OnLateUpdate()
    {
        if (_characters?.PlayerMain is not { } hero || hero.Object.Name == _worn)
            return;
        _worn = hero.Object.Name;
        show(_worn);
    }
}
