using Content.Clips;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Moments;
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
    /// <summary>Rotation of buildings, in degrees. They face south, where the camera is.</summary>
    private const float SouthRotation = 180;

    /// <summary>
    /// Distance by which units may enter the bounds of a building, in world units. Their corners are mostly empty.
    /// </summary>
    private const float BoundsTolerance = 0.35f;

    /// <summary>
    /// Position of the sign, at the bottom of the scaffolding. Further up, it would cover the carpenters' faces.
    /// </summary>
    private static readonly Vector3 SignPosition = new(0, WorldSigns.Standing, -2.3f);

    /// <summary>Time for which the camera shows an area that a new building opens, in seconds.</summary>
    private const float TourSeconds = 1.4f;

    /// <summary>
    /// Minimum distance between the build zone and the centre of the plot, as seen on the screen, in world units.
    /// </summary>
    private const float MinSideDistance = 1.8f;

    /// <summary>Height of fireworks above the roof, and the distance between them, in world units.</summary>
    private const float FireworkHeight = 2.5f, FireworkDistance = 3;

    /// <summary>Distance of the flags from a landmark, and between two of them, in world units.</summary>
    private const float FlagDistance = 0.4f, FlagSpacing = 1.6f;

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

    public BuildingView Build(BuildingPlan site)
    {
        var look = Look(site);
        var shadow = SoftShadow.Of(site.Looks[1]);
        var board = WorldSigns.Board(SignPosition.Y);
        board.Transform.LocalPosition = SignPosition;
        var view = new BuildingView
        {
            Shadow = shadow,
            BuildingData = assets.Get<BuildingData>($"Game/Buildings/{site.Id}"),
            UpgradeData = assets.Find<UpgradeBuildingData>($"Game/Buildings/{site.Id}{UpgradeBuildingData.NameEnd}"),
            LevelView = look,
            IsLocked = true,
            ActivateOnStart = site.IsGiven,
            NeedTransferLevel = site.IsOnIslands,
            ConstructionViewTemplate = Scaffolding.Template,
            VfxUpgrade = WorldEffects.Collected,
            VfxUpgradeSpawnPoint = board.Transform,
            FeedbackBuild = CameraShakes.Build,
            FeedbackUpgrade = CameraShakes.Upgrade,
            FeedbackAvailableForBuilding = CameraShakes.Offer,
        };
        var building = new SceneObject(site.Id)
        {
            Components = { view, new MapGuid(site.Id) },
            Children = { look.Object, shadow },
        };
        building.Add(board.Object);
        if (!site.IsGiven)
            AddBuildTrigger(building, site, board);
        if (site.HasUpgradeZone && view.UpgradeData is not null && site.Looks.Last > 1)
            AddUpgradeTrigger(building, site, board);
        if (!site.IsGiven)
            AddInfo(building);
        site.Roles.ForEach(role => building.Add(role));
        site.Parts.ForEach(part => building.Add(part));
        return view;
    }

    private static void AddBuildTrigger(SceneObject building, BuildingPlan site, Canvas board)
    {
        var locked = WorldSigns.RequiredLevel();
        locked.Object.Active = false;
        var sky = building.Add(new SceneObject("Sky")
        {
            Transform = { LocalPosition = new Vector3(0, site.Looks[1].Bounds.Max.Y + FireworkHeight, 0) },
        });
        building.Add(new OcBuildTrigger
        {
            UnlockAction = Vector2.Distance(HomeIsland.Plots[site.Id], HomeIsland.Castle) > SurroundingsDistance
                ? EBuildingUnlockAction.ShowUnlockMap
                : EBuildingUnlockAction.None,
            ShouldHighlightCamera = !site.IsNextDoor,
            ActionBuildDelay = BuiltDelay,
            BuildAction = site.BuildAction,
            BuildActionCameraTarget = building.Transform,
            AnimatorBuildActionCamera = building.GetInChildren<StateAnimator>(withInactive: true),
            FxBuildActionCamera = MomentEffects.Firework,
            RootFxBuildActionCamera = sky.Transform,
            FlyToTargetSettings = Tour(building, site),
            BuildTriggerZone = AtSite(building, Pay("Build zone", building), site),
            ActivateUiTriggerZone = AtDoor(building, ZoneKinds.Range(RangeSize, RangeSize, "Build range"), site),
            Canvas = board.Object,
            UiTimerBuildingViewTemplate = WorldSigns.Timer,
            ShouldShowRequiredLevel = true,
            CanvasRequiredLevel = locked,
            VfxBuildHighlightCamera = WorldEffects.Collected,
        });
        building.Add(new SceneObject("Locked")
        {
            Transform = { LocalPosition = site.Door },
            Children = { locked.Object },
        });
    }

    private static FlyToTargetSettings? Tour(SceneObject building, BuildingPlan site)
    {
        if (site.Opens is not { } place)
            return null;

        var offset = place - HomeIsland.Plots[site.Id];
        var stop = new SceneObject("Opened place") { Transform = { LocalPosition = new Vector3(offset.X, 0, offset.Y) } };
        building.Add(stop);
        var cheers = stop.Add(MomentEffects.Celebration.Build().Object);
        cheers.Active = false;
        return new FlyToTargetSettings
        {
            Targets =
            [
                new() { FlyToTargetTransform = stop.Transform, FocusOnTargetDelay = TourSeconds, ActiveOnFocus = cheers },
            ],
        };
    }

    private static void AddUpgradeTrigger(SceneObject building, BuildingPlan site, Canvas board) =>
        building.Add(new OcUpgradeTrigger
        {
            UpgradeTriggerType = site.HasUpgradeWindow ? EUpgradeTrigger.Default : EUpgradeTrigger.DropZone,
            UpgradeTriggerZone = AtDoor(building, Pay("Upgrade zone", building), site),
            ActivateUiTriggerZone = AtDoor(building, ZoneKinds.Range(RangeSize, RangeSize, "Upgrade range"), site),
            Canvas = board.Object,
            UiTimerBuildingViewTemplate = WorldSigns.Timer,
            VfxUpgradeAvailableHighlightCamera = WorldEffects.Collected,
            ShouldHighlightWhenUpgradeAvailable = site.CallsForUpgrade,
            UpgradeAction = site.IsLandmark ? EBuildingUpgradeAction.CastleExpand : EBuildingUpgradeAction.None,
            IncrementLevelViewBeforeUpgradeAction = site.IsLandmark ? AddFlags(building, site) : null,
            VfxCameraTarget = building,
            VfxUpgradeSpawnInWall = MomentEffects.Firework,
        });

    /// <summary>
    /// Adds flags on both sides of a landmark. One pair appears with each upgrade, before the camera shows it. They are gone
    /// after the next start of the level.
    /// </summary>
    private static LevelView AddFlags(SceneObject building, BuildingPlan site)
    {
        var corner = HomeLooks.GroundOf(site.Id) / 2 + new Vector2(FlagDistance);
        var pairs = Enumerable.Range(0, site.Looks.Last - 1).Select(row => new SceneObject("Flags")
        {
            Active = false,
            Children =
            {
                new[] { -corner.X, corner.X }.Select(x => new SceneObject("Flag")
                {
                    Transform = { LocalPosition = new Vector3(x, 0, row * FlagSpacing - corner.Y) },
                    Components = { new MeshRenderer(Flag) },
                }),
            },
        }).ToArray();
        var flags = new LevelView
        {
            Levels = [new LevelViewVo(), .. pairs.Select(static pair => new LevelViewVo { ShowGeometry = [pair] })],
        };
        building.Add(new SceneObject("Feast") { Components = { flags }, Children = { pairs } });
        return flags;
    }

    /// <summary>
    /// Adds the camera for the presentation of new levels. The balance table determines which levels are presented.
    /// </summary>
    private static void AddInfo(SceneObject building)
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

    private static TriggerZone Pay(string name, SceneObject building) =>
        ZoneKinds.Pay(name, building.Get<BuildingView>());

    /// <summary>Adds a zone in front of the door. It is hidden until the game shows it.</summary>
    private static TriggerZone AtDoor(SceneObject building, TriggerZone zone, BuildingPlan site)
    {
        zone.Transform.LocalPosition = site.Door;
        zone.Object.Active = false;
        building.Add(zone.Object);
        return zone;
    }

    /// <summary>
    /// Adds a zone near the door, but far enough to the side that the hero doesn't hide the building while he pays.
    /// </summary>
    private static TriggerZone AtSite(SceneObject building, TriggerZone zone, BuildingPlan site)
    {
        AtDoor(building, zone, site);
        var heading = HomeIsland.HeadingAt(HomeIsland.Landscape.OnGround(HomeIsland.Plots[site.Id]));
        var right = Vector3.Transform(Vector3.UnitX, Rotations.Euler(0, heading, 0));
        var aside = Vector3.Dot(site.Door, right);
        zone.Transform.LocalPosition += Vector3.UnitX
            * MathF.CopySign(MathF.Max(0, MinSideDistance - MathF.Abs(aside)) / right.X, aside);
        return zone;
    }

    private static LevelView Look(BuildingPlan site)
    {
        var model = site.Looks;
        var miniature = model[1];
        var size = miniature.Bounds.Size;

        // A miniature shows what can be built here.
        var beginning = new SceneObject("Beginning")
        {
            Components =
            {
                new MeshRenderer(Groundwork.Beginning),
                // The block on which the miniature stands.
                new NavigationObstacle { Size = new Vector2(1.4f, 1.2f) },
            },
            Children =
            {
                new SceneObject("Promise")
                {
                    Transform =
                    {
                        LocalPosition = new Vector3(0, 0.47f, 0),
                        LocalScale = new Vector3(MathF.Min(0.42f, 1.9f / MathF.Max(size.X, size.Z))),
                    },
                    Components = { new MeshRenderer(miniature) },
                },
            },
        };
        if (site.IsLandmark)
            beginning.Children[0].Add(UnlockAnimator());
        var tenant = EmptyPlot.Tenant(HomeLooks.InOrder.TakeWhile(look => look.Id != site.Id).Count());
        var begun = MarkOut(beginning);
        var pasture = MarkOut(tenant);
        var plot = new SceneObject("Plot")
        {
            Components = { new EmptyPlot(begun, pasture) },
            Children = { begun, pasture },
        };
        var steps = new SceneObject("Steps");
        var look = new LevelView
        {
            InstantiateTemplatesRoots = steps.Transform,
            Levels =
            [
                new LevelViewVo { ShowGeometry = [plot] },
                .. Enumerable.Range(1, model.Last).Select(level => new LevelViewVo
                {
                    HideGeometry = [plot],
                    InstantiateTemplates = [LevelModel(site, level)],
                }),
            ],
        };
        _ = new SceneObject("Look")
        {
            Transform = { LocalEulerAngles = new Vector3(0, SouthRotation, 0) },
            Components = { look },
            Children = { plot, steps },
        };
        return look;
    }

    private static StateAnimator UnlockAnimator() =>
    [
        new AnimatorLayer("Promise")
        {
            new("idle", BuildingClips.Stand),
            new("unlock", BuildingClips.Unlock) { Blend = 0, HoldsLastPose = true },
        },
    ];

    /// <summary>Marks out the plot with pegs and cords. They cast no shadows, since those would be dotted lines.</summary>
    private static SceneObject MarkOut(SceneObject content) => new("Marked out")
    {
        Components = { new MeshRenderer(Groundwork.Plot) { CastsShadow = false } },
        Children = { content },
    };

    /// <summary>Returns a template for the model of a level. The mesh is generated when it is first used.</summary>
    private static Template LevelModel(BuildingPlan site, int level) => new($"{site.Looks.Name} {level}", () =>
    {
        var mesh = site.Looks[level];
        var size = mesh.Bounds.Size;
        var middle = mesh.Bounds.Center;
        var walls = new NavigationObstacle
        {
            Center = middle with { Y = 0 },
            Size = new Vector2(MathF.Max(0.5f, size.X - 2 * BoundsTolerance), MathF.Max(0.5f, size.Z - 2 * BoundsTolerance)),
        };
        var step = new SceneObject
        {
            Components = { walls },
            Children =
            {
                new SceneObject("Model")
                {
                    Components =
                    {
                        new MeshRenderer(mesh), BuildingClips.Animator(),
                        new BuildingShow(site.Looks, level, site.Gain),
                    },
                    Children = { Hearth.Of(mesh) },
                },
            },
        };

        // Adds obstacles for details at the edge, such as a porter's cart.
        Outline.AddTo(step, mesh);
        for (var i = -1; site.IsLandmark && i < 2; i++)
        {
            step.Add(new SceneObject(OcUpgradeTrigger.FxSpawnPointName)
            {
                Transform = { LocalPosition = new Vector3(i * FireworkDistance, mesh.Bounds.Max.Y + FireworkHeight, 0) },
            });
        }

        return step;
    });
}
