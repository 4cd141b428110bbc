/*
 * Puts each picture that the assets have under Icons into a grid cell of its own.
 */
namespace Showcase.Widgets;

/// <summary>All icons of goods, buildings, units and equipment.</summary>
public sealed class IconSheet : UiExhibit
{
    protected override SceneComponent CreateContent()
    {
        var assets = GameLoop.Current.Module<Assets>();
        // The game's content is added only if there are no icons yet, so it isn't loaded again on
        // a later visit.
        if (!assets.Paths<Picture>("Icons").Any())
            Content.GameContent.AddTo(assets);
        var grid = new GridLayout { CellSize = new(92, 92), Spacing = new(6), Alignment = Side.Center }.Stretched(24);
        foreach (var picture in assets.GetAll<Picture>("Icons"))
            grid.With(new Box().With(new Image { Picture = picture }.Stretched(4)));
        return grid;
    }
}
