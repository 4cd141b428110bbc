using Content.Models;
using Game.Equipment;

namespace Content.Units;

/// <summary>Shows the hero's equipment over his clothes.</summary>
internal sealed class Wardrobe(Figure clothes, SceneObject body) : WornEquipment
{
    private EquippedRanks _worn;

    /// <summary>The figure of the hero with all equipment.</summary>
    public Figure Looks => clothes.Wearing(_worn);

    protected override void Show()
    {
        var worn = new EquippedRanks(RankOf("Helmet"), RankOf("Armor"), RankOf("Boots"));
        if (worn == _worn)
            return;
        _worn = worn;
        Looks.Dress(body);
    }
}
