/*
 * Shows six kinds of zones in a row and a hero who walks onto them. Build places zones and hero,
 * fills in the prices, and starts the first walk and a partial payment, and the steps continue
 * from there. ShowPrice has to run before Pay, because it creates the price rows that Pay updates.
 * Hero and zones are created with the exhibit, as both Build and the steps use them.
 */
using Content.Models;
using Content.Places;
using Content.Theme;
using Content.Units;
using Game.Buildings;
using Game.Ui;
using Game.World;
using Showcase.Screens;

namespace Showcase.Places;

/// <summary>The zones on the ground, and how they react when the hero enters and pays.</summary>
public sealed class ZonesToStandOn : Exhibit
{
    private readonly SceneObject _hero = Figures.Warden.Build();
    private readonly TriggerZone _hutZone = ZoneKinds.Pay();
    private readonly TriggerZone _castleZone = ZoneKinds.Pay();
    private readonly TriggerZone _pileZone = ZoneKinds.Collect();
    private readonly TriggerZone _stallZone = ZoneKinds.Deliver("Stall", new Box(), isSale: true);
    private readonly TriggerZone _smithZone = ZoneKinds.Of(UiIcons.Hammer, Tone.Neutral, "Smith");
    private readonly TriggerZone _battleZone = ZoneKinds.Of(UiIcons.Swords, Tone.Danger, "Battle");

    public override string Group => "Places";

    public override float PictureAfter => 2.6f;

    public override void Build(Scene scene)
    {
        // The order here sets the place in the row. With 2.2 between them, the hut is at x = -5.5
        // and the battle at x = 5.5, so the row is centred.
        TriggerZone[] zones = [_hutZone, _castleZone, _stallZone, _pileZone, _smithZone, _battleZone];
        for (var i = 0; i < zones.Length; i++)
        {
            zones[i].Transform.LocalPosition = new Vector3(i * 2.2f - 5.5f, 0, 0.4f);
            scene.Add(zones[i].Object);
        }

        // The hero needs this tag and a collider for the zones to notice him, so both are set
        // before he enters the scene.
        _hero.Tag = TriggerZone.HeroTag;
        _hero.Add(new CapsuleCollider());
        _hero.Transform.LocalPosition = new Vector3(-5.4f, 0, 4);
        _hero.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
        scene.Add(_hero);
        Showroom.Furnish(scene, 9, 0.3f, pitch: 50);

        ShowPrice(_hutZone, (Goods.Wood, 20));
        ShowPrice(_castleZone, (Goods.Coin, 250), (Goods.Wood, 40), (Goods.Stone, 30));
        // The pile has a different canvas from the pay zones, with one icon and one text instead
        // of price rows.
        if (_pileZone.CanvasTriggerZone is CanvasCollect pile)
        {
            pile.View.ImageIcon.Picture = ModelIcons.Of(Goods.Apple);
            pile.View.TextTriggerZone.Value = "12";
        }

        WalkTo(_hutZone);
        Pay(_castleZone, 0.45f);
    }

    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Pay", () => Pay(_hutZone, 0.6f), 0.5f),
        new("Pay the rest", () => Pay(_hutZone, 1), 0.5f),
        new("Built", () => _hutZone.Show(false), 0.5f),
        new("On sale again", () => _hutZone.Show(true)),
        new("To the castle", () => WalkTo(_castleZone), 2),
        new("To the battle", () => WalkTo(_battleZone), 3),
    ];

    private static void ShowPrice(TriggerZone zone, params (Mesh Goods, int Amount)[] price)
    {
        // Works only for zones with a build canvas, here those from ZoneKinds.Pay. Another canvas
        // makes the cast throw.
        var canvas = (CanvasBuild)zone.CanvasTriggerZone!;
        // Includes inactive objects, so that texts which appear only later are filled in too.
        foreach (var localized in zone.Object.GetAllInChildren<LocalizationHelper>(withInactive: true))
            localized.LocalizationField.TextField.Value = Samples.Text(localized.LocalizationField.Key);
        foreach (var (goods, amount) in price)
        {
            var row = canvas.CollectionCurrencyView!.AddItem();
            row.Icon.Picture = ModelIcons.Of(goods);
            // The wallet needs its maximum first, since Pay computes its share from it.
            row.Wallet.SetMaxProgress(amount);
            row.UpdateAmount(amount);
            // The mesh name is the key, so a price should list each kind of goods once.
            canvas.Currencies.Add(goods.Name, row);
        }
    }

    private static void Pay(TriggerZone zone, float fraction)
    {
        foreach (var row in ((CanvasBuild)zone.CanvasTriggerZone!).Currencies.Values)
        {
            // Sets the total paid so far and doesn't add to it: for 20 wood, 0.6 means 12 paid,
            // and a later 1 means all 20. The cast drops fractions, so 0.45 of 250 coins is 112.
            row.Wallet.SetAccumulatedProgressAmount((long)(row.Wallet.MaxProgress * fraction));
            row.UpdateAmount(row.Wallet.Remaining);
        }
    }

    private void WalkTo(TriggerZone zone)
    {
        var animator = _hero.Get<StateAnimator>()!;
        animator.SetFloat(FigureAnimator.Speed, 1);
        var direction = zone.Transform.Position - _hero.Transform.Position;
        // Only x and z count, so the hero turns on the spot without tilting.
        _hero.Transform.EulerAngles = new Vector3(0, Rotations.YawOf(new Vector2(direction.X, direction.Z)), 0);
        // Ends a walk that is still under way, so that two moves don't pull the hero to different
        // zones.
        _hero.Transform.KillTweens();
        // The walking animation lasts until arrival. From castle to battle it is 8.8 units, about
        // 2.9 seconds at speed 3, which fits the 3 given to that step.
        _hero.Transform.MoveAtSpeed(zone.Transform.Position, 3)
            .OnComplete(() => animator.SetFloat(FigureAnimator.Speed, 0));
    }
}
