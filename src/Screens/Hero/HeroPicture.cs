using Engine.Composition;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Game.Units;

namespace Game.UiViews;

/// <summary>Keeps a picture of the hero in the clothes that he wears.</summary>
/// <param name="paint">Takes the name of his model.</param>
public sealed class HeroPicture(Image image, Func<string, Picture> paint) : SceneComponent
{
    /// <summary>Missing where screens are only shown.</summary>
    [Inject]
    private readonly ICharactersController? _characters = null;

    private string? _worn;

    protected override void OnLateUpdate()
    {
        if (_characters?.PlayerMain is not { } hero || hero.Object.Name == _worn)
            return;
        _worn = hero.Object.Name;
        image.Picture = paint(_worn);
    }
}
