using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Places;
using Content.Screens;
using Game.Buildings;
using Game.Entities;
using Game.Tables;
using Game.World;

namespace Content.Buildings;

/// <summary>
/// Builds a building of the home island from its <see cref="BuildingPlan"/>, with everything that all buildings have: a plot with
/// a sign, a model for each level, and a zone in front of the door in which it is paid for.
/// </summary>
internal sealed class Builder(Assets assets)
{
    /// <summary>
    /// Position of the sign, at the bottom of the scaffolding. Further up, it would cover the carpenters' faces.
    /// </summary>
    private static readonly Vector3 SignPosition = new(0, WorldSigns.GroundedHeight, -2.3f);

    /// <summary>Time for which the camera shows an area that a new building opens, in seconds.</summary>
    private const float TourSeconds = 1.4f;

    /// <summary>
    /// Minimum distance between the build zone and the centre of the plot, as seen on the screen, in world units.
    /// </summary>
    private const float MinSideDistance = 1.8f;

    /// <summary>Distance of the flags from a landmark, in world units.</summary>
    private const float FlagDistance = 0.4f;

    /// <summary>Distance between two flags, in world units.</summary>
    private const float FlagSpacing = 1.6f;

    /// <summary>
    /// Distance from the castle, in world units, beyond which the camera shows the surroundings of a new plot. Otherwise the
    /// player wouldn't know where it is.
    /// </summary>
    private const float SurroundingsDistance = 24;

    /// <summary>Seconds until the camera shows a finished building.</summary>
    private const float BuiltDelay = 0.3f;

    /// <summary>Width and depth of the area in which a building detects the hero, in world units.</summary>
    private const float RangeSize = 8;

    private static Mesh Flag =>
        Baked.Once("Feast flag", static () => Parts.Flag(Palette.Blue, 2.6f), Finish.Loose);

    public BuildingView Build(BuildingPlan plan)
    {
        var levelView = BuildingModels.CreateLevelView(plan);
        var shadow = SoftShadow.Of(plan.Model[1]);
        var sign = WorldSigns.Board(SignPosition.Y);
        sign.Transform.LocalPosition = SignPosition;
        var view = new BuildingView
        {
            Shadow = shadow,
            BuildingData = assets.Get<BuildingData>($"Game/Buildings/{plan.Id}"),
            UpgradeData = assets.Find<UpgradeBuildingData>($"Game/Buildings/{plan.Id}{UpgradeBuildingData.NameEnd}"),
            LevelView = levelView,
            IsLocked = true,
            ActivateOnStart = plan.IsGiven,
            NeedTransferLevel = plan.IsOnIslands,
            ConstructionViewTemplate = Scaffolding.Template,
            VfxUpgrade = WorldEffects.Collected,
            VfxUpgradeSpawnPoint = sign.Transform,
            FeedbackBuild = CameraShakes.Build,
            FeedbackUpgrade = CameraShakes.Upgrade,
            FeedbackAvailableForBuilding = CameraShakes.Offer,
        };
        var building = new SceneObject(plan.Id)
        {
            Components = { view, new MapGuid(plan.Id) },
            Children = { levelView.Object, shadow },
        };
        building.Add(sign.Object);

        if (!plan.IsGiven)
            AddBuildTrigger(building, plan, sign);
        if (plan.HasUpgradeZone && view.UpgradeData is not null && plan.Model.Last > 1)
            AddUpgradeTrigger(building, plan, sign);
        if (!plan.IsGiven)
            AddPresentationCamera(building);

        plan.Roles.ForEach(role => building.Add(role));
        plan.Parts.ForEach(part => building.Add(part));
        return view;
    }

    private static void AddBuildTrigger(SceneObject building, BuildingPlan plan, Canvas sign)
    {
        var requiredLevelSign = WorldSigns.RequiredLevel();
        requiredLevelSign.Object.Active = false;
        var fireworkPosition = building.Add(new SceneObject("Sky")
        {
            Transform = { LocalPosition = new Vector3(0, plan.Model[1].Bounds.Max.Y + BuildingModels.FireworkHeight, 0) },
        });

        var isFarFromCastle = Vector2.Distance(HomeIsland.Plots[plan.Id], HomeIsland.Castle) > SurroundingsDistance;
        building.Add(new OcBuildTrigger
        {
            UnlockAction = isFarFromCastle ? EBuildingUnlockAction.ShowUnlockMap : EBuildingUnlockAction.None,
            ShouldHighlightCamera = !plan.IsNextDoor,
            ActionBuildDelay = BuiltDelay,
            BuildAction = plan.BuildAction,
            BuildActionCameraTarget = building.Transform,
            AnimatorBuildActionCamera = building.GetInChildren<StateAnimator>(withInactive: true),
            FxBuildActionCamera = MomentEffects.Firework,
            RootFxBuildActionCamera = fireworkPosition.Transform,
            FlyToTargetSettings = CreateTour(building, plan),
            BuildTriggerZone = AddBesideDoor(building, CreatePayZone("Build zone", building), plan),
            ActivateUiTriggerZone = AddAtDoor(building, ZoneKinds.Range(RangeSize, RangeSize, "Build range"), plan),
            Canvas = sign.Object,
            UiTimerBuildingViewTemplate = WorldSigns.Timer,
            ShouldShowRequiredLevel = true,
            CanvasRequiredLevel = requiredLevelSign,
            VfxBuildHighlightCamera = WorldEffects.Collected,
        });

        building.Add(new SceneObject("Locked")
        {
            Transform = { LocalPosition = plan.Door },
            Children = { requiredLevelSign.Object },
        });
    }

    private static FlyToTargetSettings? CreateTour(SceneObject building, BuildingPlan plan)
    {
        if (plan.OpenedPosition is not { } openedPosition)
            return null;

        var offset = openedPosition - HomeIsland.Plots[plan.Id];
        var target = new SceneObject("Opened place") { Transform = { LocalPosition = new Vector3(offset.X, 0, offset.Y) } };
        building.Add(target);
        var celebration = target.Add(MomentEffects.Celebration.Build().Object);
        celebration.Active = false;

        return new FlyToTargetSettings
        {
            Targets =
            [
                new() { FlyToTargetTransform = target.Transform, FocusOnTargetDelay = TourSeconds, ActiveOnFocus = celebration },
            ],
        };
    }

    private static void AddUpgradeTrigger(SceneObject building, BuildingPlan plan, Canvas sign) =>
        building.Add(new OcUpgradeTrigger
        {
            UpgradeTriggerType = plan.HasUpgradeWindow ? EUpgradeTrigger.Default : EUpgradeTrigger.DropZone,
            UpgradeTriggerZone = AddAtDoor(building, CreatePayZone("Upgrade zone", building), plan),
            ActivateUiTriggerZone = AddAtDoor(building, ZoneKinds.Range(RangeSize, RangeSize, "Upgrade range"), plan),
            Canvas = sign.Object,
            UiTimerBuildingViewTemplate = WorldSigns.Timer,
            VfxUpgradeAvailableHighlightCamera = WorldEffects.Collected,
            ShouldHighlightWhenUpgradeAvailable = plan.CallsForUpgrade,
            UpgradeAction = plan.IsLandmark ? EBuildingUpgradeAction.CastleExpand : EBuildingUpgradeAction.None,
            IncrementLevelViewBeforeUpgradeAction = plan.IsLandmark ? AddFlags(building, plan) : null,
            VfxCameraTarget = building,
            VfxUpgradeSpawnInWall = MomentEffects.Firework,
        });

    /// <summary>
    /// Adds flags on both sides of a landmark. One pair appears with each upgrade, before the camera shows it. They are gone
    /// after the next start of the level.
    /// </summary>
    private static LevelView AddFlags(SceneObject building, BuildingPlan plan)
    {
        var corner = HomeLooks.GroundOf(plan.Id) / 2 + new Vector2(FlagDistance);
        var pairs = Enumerable.Range(0, plan.Model.Last - 1).Select(CreatePair).ToArray();
        var flags = new LevelView
        {
            Levels = [new LevelViewVo(), .. pairs.Select(static pair => new LevelViewVo { ShowGeometry = [pair] })],
        };
        building.Add(new SceneObject("Feast") { Components = { flags }, Children = { pairs } });
        return flags;

        SceneObject CreatePair(int row)
        {
            var z = row * FlagSpacing - corner.Y;
            return new SceneObject("Flags")
            {
                Active = false,
                Children = { CreateFlag(-corner.X, z), CreateFlag(corner.X, z) },
            };
        }

        static SceneObject CreateFlag(float x, float z) => new("Flag")
        {
            Transform = { LocalPosition = new Vector3(x, 0, z) },
            Components = { new MeshRenderer(Flag) },
        };
    }

    /// <summary>
    /// Adds the camera for the presentation of new levels. The balance table determines which levels are presented.
    /// </summary>
    private static void AddPresentationCamera(SceneObject building)
    {
        var camera = new VirtualCamera();
        building.Add(new SceneObject("Portrait")
        {
            Active = false,
            Transform = { LocalPosition = new Vector3(0, 5.6f, -17), LocalEulerAngles = new Vector3(11, 0, 0) },
            Components = { camera },
        });
        building.Add(new OcBuildingInfo { VirtualCameraInfo = camera });
    }

    private static TriggerZone CreatePayZone(string name, SceneObject building) =>
        ZoneKinds.Pay(name, building.Get<BuildingView>());

    /// <summary>Adds a zone in front of the door. It is hidden until the game shows it.</summary>
    private static TriggerZone AddAtDoor(SceneObject building, TriggerZone zone, BuildingPlan plan)
    {
        zone.Transform.LocalPosition = plan.Door;
        zone.Object.Active = false;
        building.Add(zone.Object);
        return zone;
    }

    /// <summary>
    /// Adds a zone near the door, but far enough to the side that the hero doesn't hide the building while he pays.
    /// </summary>
    private static TriggerZone AddBesideDoor(SceneObject building, TriggerZone zone, BuildingPlan plan)
    {
        AddAtDoor(building, zone, plan);
        var heading = HomeIsland.HeadingAt(HomeIsland.Landscape.OnGround(HomeIsland.Plots[plan.Id]));
        var right = Vector3.Transform(Vector3.UnitX, Rotations.Euler(0, heading, 0));
        var sideDistance = Vector3.Dot(plan.Door, right);
        var missingDistance = MathF.Max(0, MinSideDistance - MathF.Abs(sideDistance));

        // The zone moves along the front of the building, which the camera may see at an angle.
        zone.Transform.LocalPosition += Vector3.UnitX * MathF.CopySign(missingDistance / right.X, sideDistance);
        return zone;
    }
}
