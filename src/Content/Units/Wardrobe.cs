using Content.Models;
using Game.Equipment;

namespace Content.Units;

/// <summary>Puts armour on a hero's body, over his clothes.</summary>
internal sealed class Wardrobe(Figure clothes, SceneObject body) : WornEquipment
{
    private Worn _worn;

    /// <summary>With all that he wears.</summary>
    public Figure Looks => clothes.Wearing(_worn);

    protected override void Show()
    {
        var worn = new Worn(RankOf("Helmet"), RankOf("Armor"), RankOf("Boots"));
        if (worn == _worn)
            return;
        _worn = worn;
        Looks.Dress(body);
    }
}
