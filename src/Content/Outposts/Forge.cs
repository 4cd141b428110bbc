using Content.Effects;
using Content.Models;
using Content.Places;
using Content.Screens;
using Content.Theme;
using Game.Battle;
using Game.Buildings;
using Game.Tables;

namespace Content.Outposts;

/// <summary>
/// A forge that the hero fills with stone. While the stock lasts, new soldiers from the barracks deal more damage.
/// </summary>
public static class Forge
{
    /// <summary>Amount of stone that the forge holds.</summary>
    private const int Capacity = 40;

    /// <summary>Amount of stone that is used for each soldier.</summary>
    public const int StonePerSoldier = 10;

    public static SceneObject Build(Assets assets)
    {
        var stone = assets.Get<CurrencyData>("Game/Currency/Stone");
        var zone = ZoneKinds.Pay("Forge zone", purpose: "general_pay_for_weapons");
        var price = ((CanvasBuild)zone.CanvasTriggerZone!).CollectionCurrencyView!.AddItem();
        price.Icon.Picture = stone.Icon;

        var stock = Elements.Amount(80);
        stock.Set(stone.Icon, "0");
        var sign = WorldSigns.Board(2.6f).With(Panels.Bubble(stock).At(Side.Bottom));

        var fire = new SceneObject("Fire")
        {
            Transform = { LocalPosition = new Vector3(0, 1.2f, -0.4f) },
            Components = { new ParticleEmitter(Particles.Flames) },
        };

        // An empty stock isn't shown, or it would look like the player's own.
        var work = new SceneObject("Work") { Children = { sign.Object, fire } };
        var model = Outpost.Solid(Workshops.LonelyAnvil[1]);
        var forge = new OcForgeZone
        {
            ResourceTriggerZone = zone,
            WorkIndicator = work,
            TextAmount = stock.TextAmount,
            Price = price,
            CurrencyRequired = new CurrencyAmount(stone, Capacity),
        };
        return Outpost.Build("Forge", [model], [forge], [zone.Object.At(0, -2.8f), work]);
    }
}
