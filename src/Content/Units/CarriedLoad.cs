using Content.Models;

namespace Content.Units;

/// <summary>The goods on the back of a unit, and the pannier that contains them.</summary>
internal static class CarriedLoad
{
    /// <summary>Position of the goods that a unit carries.</summary>
    private static readonly Vector3 LoadPosition = new(0, 0.04f, -0.4f);

    /// <summary>Scale of goods on a unit's back. They are small, so that they don't cover the unit.</summary>
    private const float LoadScale = 0.6f;

    /// <summary>Scale of goods in a pannier.</summary>
    private const float PannierLoadScale = 0.5f;

    /// <summary>Offset from the middle of a pannier to the first row of goods in it.</summary>
    private static readonly Vector3 FirstRowOffset = new(0, 0, 0.07f);

    /// <returns>The parent of the goods that the unit carries.</returns>
    public static SceneObject AddTo(SceneObject body, bool hasPannier, bool isHero)
    {
        var load = new SceneObject("Load")
        {
            Transform =
            {
                LocalPosition = hasPannier ? LoadPosition + FirstRowOffset : LoadPosition,
                LocalScale = new Vector3(hasPannier ? PannierLoadScale : LoadScale),
            },
        };
        Figure.PartOf(body, Figure.Body).Children.Add(load);
        if (!hasPannier)
            return load;

        var pannier = new SceneObject("Pannier")
        {
            Transform = { LocalPosition = LoadPosition },
            Components = { new MeshRenderer(Tools.Pannier) { IsDynamic = true } },
        };
        if (isHero)
            pannier.Components.Add(new OnlyWithLoad());
        Figure.PartOf(body, Figure.Body).Children.Add(pannier);
        return load;
    }
}
