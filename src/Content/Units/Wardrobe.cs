using Content.Models;
using Game.Equipment;

namespace Content.Units;

/// <summary>
/// Shows the hero's equipment over the clothes of the warden. It isn't shown over other skins, which would hardly be visible
/// below it.
/// </summary>
internal sealed class Wardrobe(Figure figure, SceneObject body) : WornEquipment
{
    private EquippedRanks _equipment;

    /// <summary>The figure of the hero with all equipment.</summary>
    public Figure DressedFigure => figure.Wearing(_equipment);

    protected override void Show()
    {
        if (figure != Figures.Warden)
            return;

        var equipment = new EquippedRanks(GetRarityIndex("Helmet"), GetRarityIndex("Armor"), GetRarityIndex("Boots"));
        if (equipment == _equipment)
            return;

        _equipment = equipment;
        DressedFigure.Dress(body);
    }
}
