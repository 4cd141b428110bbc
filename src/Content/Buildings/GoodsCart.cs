/*
 * Assembles a cart as a building whose role is to hand out a reward. Build first has
 * CreateAppearance make the looks, then wraps them in a StandingOffer together with a board that
 * carries the button and zone views. The reward card is added last, because it links parts made
 * before it: the range and zone of the offer, both views, the progress image and the burst. These
 * have to be the same instances that are in the scene, since the card refers to them directly.
 */
using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Screens;
using Content.Theme;
using Game.Buildings;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Zindle.Animator;
using Zindle.Animator.Nodes;

namespace Content.Buildings;

/// <summary>
/// An overloaded cart that offers goods. The further the home island has developed, the more valuable they are.
/// </summary>
internal static class GoodsCart
{
    public const string Id = "BuildingCart";

    /// <summary>
    /// The order matters, as Build turns the entries into rewards one by one. Each name must exist
    /// as an asset under "Game/Currency/". A repeated name gives neighbouring positions the same
    /// goods.
    /// </summary>
    private static readonly string[] GoodsByLevel = ["Wood", "Wood", "Stone", "Stone", "Plank", "Brick", "Brick", "Cloth"];

    /// <summary>Scale of the wreck. It pops up, and shrinks away before the cart is hidden.</summary>
    private static readonly Curve WreckSize =
        new() { { 0, 0.3f }, { 0.05f, 1.15f }, { 0.1f, 1 }, { 0.85f, 1 }, { 0.98f, 0.01f }, { 1, 0.01f } };

    public static BuildingView Build(Assets assets)
    {
        var appearance = CreateAppearance();
        var buttonView = CartOffers.Button();
        var zoneView = CartOffers.ZoneBoard(out var progressImage);
        var standingOffer = new StandingOffer(
            assets, Id, appearance, "Cart", UiIcons.Gift, WorldSigns.Board(3.4f).With(buttonView, zoneView));

        // Starts inactive, so that nothing bursts until the reward card uses it through the helper
        // below. With a rate of 0, it emits its 40 particles only as a burst.
        var splinters = new SceneObject("Burst")
        {
            Active = false,
            Transform = { LocalPosition = new Vector3(0, 1, 0) },
            Components = { new ParticleEmitter(Particles.Sparkles with { Burst = 40, Rate = 0 }) },
        };
        var burst = new UiHelper { Objects = [splinters] };
        standingOffer.View.Object.Add(splinters);

        return standingOffer.View.And(
            new OcUpgradeTrigger { AutoUpgrade = true },
            burst,
            new OcRwCard
            {
                Rewards = [.. GoodsByLevel.Select(id => assets.Get<CurrencyData>("Game/Currency/" + id))],
                ActivateUiTriggerZone = standingOffer.Range,
                ActivateTriggerZone = standingOffer.Zone,
                UiRewardedResourcesButtonView = buttonView,
                UiRewardedResourcesZoneView = zoneView,
                ImageProgress = progressImage,
                RootFXHarvest = burst,
            });
    }

    /// <summary>Creates the full cart, and the wreck that remains when the hero has taken the goods.</summary>
    private static SceneObject CreateAppearance()
    {
        var stock = new StockFormation { Scale = new Vector3(0.9f) };
        var loadObject = new SceneObject("Load")
        {
            Transform = { LocalPosition = new Vector3(0, 1.05f, 0) },
            Components = { stock },
        };

        // Two rows of two places and a single one in the middle at the other end. They are
        // relative to the load, so all of them lie at a height of 1.05 on the cart.
        foreach (var (x, z) in new[] { (-0.35f, -0.45f), (0.35f, -0.45f), (-0.35f, 0.1f), (0.35f, 0.1f), (0, 0.6f) })
            loadObject.Children.Add(new SceneObject("Place") { Transform = { LocalPosition = new Vector3(x, 0, z) } });

        // Beside the model instead of inside it, so that the level view can switch the two
        // separately.
        var sparkles = new SceneObject("Sparkles")
        {
            Transform = { LocalPosition = new Vector3(0, 1.2f, 0) },
            Components = { new ParticleEmitter(Particles.Sparkles with { Burst = 0, Rate = 1.5f }) },
        };
        var wreck = new SceneObject("Wreck")
        {
            Active = false,
            Components =
            {
                new MeshRenderer(Props.BrokenCart),
                new ZindleAnimator { Clips = Moves.Always(3, new ScaleXYZNode { CurveOverall = WreckSize }) },
            },
        };
        var animator = CartClips.Animator();
        var model = new SceneObject("Cart")
        {
            Components = { new MeshRenderer(Props.Cart), animator },
            Children = { loadObject },
        };
        var levelView = new RwCardLevelView
        {
            Animator = animator,
            StockFormation = stock,
            RootRewardedVisual = model,
            RootFxRewardedVisual = sparkles,
            RootDestroyedVisual = wreck,
        };

        // The obstacles have their own object outside the model, so hiding or animating the cart
        // doesn't affect them.
        var ground = new SceneObject("Ground");
        ModelObstacles.AddTo(ground, Props.Cart);
        return new SceneObject("Looks") { Components = { levelView }, Children = { model, sparkles, wreck, ground } };
    }
}
