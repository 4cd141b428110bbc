using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Screens;
using Content.Theme;
using Game.Buildings;
using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Content.Buildings;

/// <summary>
/// An overloaded cart that offers goods. The further the home island has developed, the more valuable they are.
/// </summary>
internal static class GoodsCart
{
    public const string Id = "BuildingCart";

    private static readonly string[] GoodsByLevel = ["Wood", "Wood", "Stone", "Stone", "Plank", "Brick", "Brick", "Cloth"];

    public static BuildingView Build(Assets assets)
    {
        var load = new StockFormation { Scale = new Vector3(0.9f) };
        var heap = new SceneObject("Load")
        {
            Transform = { LocalPosition = new Vector3(0, 1.05f, 0) },
            Components = { load },
        };
        foreach (var (x, z) in new[] { (-0.35f, -0.45f), (0.35f, -0.45f), (-0.35f, 0.1f), (0.35f, 0.1f), (0, 0.6f) })
            heap.Children.Add(new SceneObject("Place") { Transform = { LocalPosition = new Vector3(x, 0, z) } });
        var animator = CartClips.Animator();
        var model = new SceneObject("Cart")
        {
            Components =
            {
                new MeshRenderer(Props.Cart), animator,
                new RwCardLevelView { Animator = animator, StockFormation = load },
            },
            Children = { heap },
        };
        var ground = new SceneObject("Ground");
        Outline.AddTo(ground, Props.Cart);
        var looks = new SceneObject("Looks") { Children = { model, ground } };
        var (offer, standing) = (CartOffers.Button(), CartOffers.Standing(out var progress));
        var place = new StandingOffer(
            assets, Id, looks, "Cart", UiIcons.Gift, WorldSigns.Board(3.4f).With(offer, standing));
        var splinters = new SceneObject("Burst")
        {
            Active = false,
            Transform = { LocalPosition = new Vector3(0, 1, 0) },
            Components = { new ParticleEmitter(Particles.Sparkles with { Burst = 40, Rate = 0 }) },
        };
        var burst = new UiHelper { Objects = [splinters] };
        place.View.Object.Add(splinters);
        return place.View.And(
            new OcUpgradeTrigger { AutoUpgrade = true },
            burst,
            new OcRwCard
            {
                Rewards = [.. GoodsByLevel.Select(id => assets.Get<CurrencyData>("Game/Currency/" + id))],
                ActivateUiTriggerZone = place.Range,
                ActivateTriggerZone = place.Zone,
                UiRewardedResourcesButtonView = offer,
                UiRewardedResourcesZoneView = standing,
                ImageProgress = progress,
                RootFXHarvest = burst,
            });
    }
}
