using Content.Models;
using Game.Equipment;

namespace Content.Units;

/// <summary>
/// Shows the hero's equipment over the clothes of the warden. It isn't shown over other skins, which would hardly be visible
/// below it.
/// </summary>
internal sealed class Wardrobe(Figure clothes, SceneObject body) : WornEquipment
{
    private EquippedRanks _worn;

    /// <summary>The figure of the hero with all equipment.</summary>
    public Figure Looks => clothes.Wearing(_worn);

    protected override void Show()
    {
        if (clothes != Figures.Warden)
            return;

        var worn = new EquippedRanks(RankOf("Helmet"), RankOf("Armor"), RankOf("Boots"));
        if (worn == _worn)
            return;

        _worn = worn;
        Looks.Dress(body);
    }
}
