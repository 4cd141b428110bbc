using Content.Buildings;
using Content.Effects;
using Content.Models;
using Content.Moments;
using Content.Places;
using Content.Screens;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Buildings;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Content.Outposts;

/// <summary>A barracks that trains soldiers one by one, and the area in front of it where they gather.</summary>
public static class TrainingCamp
{
    /// <summary>Number of additional soldiers at the second level of the camp.</summary>
    private const int AdditionalSoldiers = 2;

    /// <summary>Height of signs above the ground, in world units.</summary>
    private const float SignHeight = 2.6f;

    /// <param name="soldiers">
    /// Unit templates by level, such as "SoldierMilitia2". The player can pay to unlock the next one.
    /// </param>
    /// <param name="price">
    /// Price of each soldier. The hero pays it by standing beside the barracks. Without a price, soldiers are trained for
    /// free.
    /// </param>
    /// <param name="id">Identifies the upgrades in the saved game.</param>
    public static SceneObject Build(Assets assets, IEnumerable<string> soldiers, int soldierCount, CurrencyAmount? price = null,
        string id = "TrainingCamp")
    {
        var squad = Squads.CreateFormation(soldierCount + AdditionalSoldiers, groundPosition: default, turn: 0);
        var paradeZone = ZoneStone.Area("Squad ground", new TriggerZone(), new Vector2(4, 3.5f), new(0, -1));
        var camera = new VirtualCamera { MinBlendSeconds = 0.8f };

        // The camera shows the front row of the squad from the front.
        var portrait = new SceneObject("Portrait")
        {
            Transform = { LocalPosition = new Vector3(0, 4.4f, -10), LocalEulerAngles = new Vector3(20, 0, 0) },
            Components = { camera },
            Active = false,
        };
        var groundRole = new OcProduce
        {
            SquadFormationRoot = new SceneObject("Grounds") { Children = { squad.Object } },
            TriggerZoneActivate = paradeZone,
            VirtualCamera = camera,
        };

        var door = new SceneObject("Door").At(0, -2.2f);
        var zone = ZoneKinds.Of(UiIcons.People, Tone.Buy, "Training zone");
        var payZone = price is null ? null : CreatePayZone(price);
        var (progress, sign) = CreateProgressSign();
        var barracks = new OcProductionCharacter
        {
            CanvasProgressBar = progress,
            ProduceZone = groundRole,
            AutoProduction = true,
            ProductionInterval = 3,
            MaxUnits = [soldierCount, soldierCount + AdditionalSoldiers],
            Price = price,
            PayZone = payZone,
            Characters = [.. soldiers.Select(kind => assets.Get<Template<CharacterView>>(UnitTemplates.Folder + kind))],
            SpawnPoint = door.Transform,
            VfxSpawnCharacter = MomentEffects.SmallThud,
        };

        var gatheringGround = Outpost.Build("GatheringGround", models: [], [groundRole],
            [groundRole.SquadFormationRoot, sign, paradeZone.Object, portrait]);
        List<SceneObject> parts = [door, zone.Object.At(-0.4f, -3.6f)];
        if (payZone is not null)
            parts.Add(payZone.Object.At(3, -4.5f));

        var camp = Outpost.Build(id, [Outpost.Solid(Barracks.Militia[1]), Outpost.Solid(Barracks.Militia[2])],
            [barracks, new OcUnitUpgrade { ActivateTriggerZone = zone, ProductionCharacters = [barracks] }], parts);
        return new SceneObject("Training camp") { Children = { gatheringGround.At(3.6f, 0), camp } };
    }

    /// <summary>Creates the sign that shows how many more soldiers the camp can train at its second level.</summary>
    public static SceneObject MakeUpgradeSign()
    {
        var sign = UpgradeSign.Make(UiIcons.People, $"+{AdditionalSoldiers}");
        sign.Transform.LocalPosition = new Vector3(0, SignHeight, 0);
        return sign;
    }

    /// <summary>Creates a sign above the squad that shows the progress of the next soldier.</summary>
    private static (CanvasProgressBar Progress, SceneObject Sign) CreateProgressSign()
    {
        var slider = Bars.Progress(Tone.Buy, 300, 56);
        var progress = new CanvasProgressBar { Slider = slider }.Sized(300, 56).With(slider);
        return (progress, WorldSigns.Board(SignHeight).With(progress).Object);
    }

    /// <summary>Creates the zone in which the hero pays for soldiers one by one.</summary>
    private static TriggerZone CreatePayZone(CurrencyAmount price)
    {
        var zone = ZoneKinds.Pay("Soldier zone", purpose: "general_pay_for_soldier");
        var sign = ((CanvasBuild)zone.CanvasTriggerZone!).CollectionCurrencyView!.AddItem();
        sign.SetCurrencyAmount(price);
        sign.IsUnaffordable = () => zone.IsUseful?.Invoke() == false;
        return zone;
    }
}
