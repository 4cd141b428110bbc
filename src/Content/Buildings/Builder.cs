using Content.Clips;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Moments;
using Content.Places;
using Content.Screens;
using Game.Buildings;
using Game.Entities;
using Game.World;

namespace Content.Buildings;

/// <summary>
/// Puts a building together from what is special about it and what all have: a plot with a sign, a look for each level,
/// and before the door a zone in which it is paid for.
/// </summary>
internal sealed class Builder(Assets assets)
{
    /// <summary>Buildings look at the player, who sees the holm from the south.</summary>
    private const float ToPlayer = 180;

    /// <summary>Units pass close by a building; the corners of its bounds are mostly empty.</summary>
    private const float Slack = 0.35f;

    /// <summary>At the foot of the scaffolding: higher up there are the carpenters' faces.</summary>
    private static readonly Vector3 Sign = new(0, WorldSigns.Standing, -2.3f);

    /// <summary>Seconds for a place that has just been opened.</summary>
    private const float TourSeconds = 1.4f;

    /// <summary>Units by which the player sees the hero beside the middle of a plot.</summary>
    private const float BesideSite = 1.8f;

    /// <summary>Units up to where fireworks burst, and from one to the next.</summary>
    private const float OverRoof = 2.5f, Apart = 3;

    /// <summary>Units from the castle: farther out one wouldn't know where on the holm the camera has gone.</summary>
    private const float Outskirts = 24;

    /// <summary>Seconds until the camera sets out for a plot that has opened, and until a finished building is shown.</summary>
    private const float SetsOut = 2.2f, Claimed = 0.3f;

    /// <summary>Width and depth of the range in which a building notices the hero.</summary>
    private const float Nearby = 8;

    public BuildingView Build(Site site)
    {
        var look = Look(site);
        var shadow = SoftShadow.Of(site.Looks[1]);
        var board = WorldSigns.Board(Sign.Y);
        board.Transform.LocalPosition = Sign;
        var view = new BuildingView
        {
            Shadow = shadow,
            BuildingData = assets.Get<BuildingData>($"Game/Buildings/{site.Id}"),
            UpgradeData = assets.Find<UpgradeBuildingData>($"Game/Buildings/{site.Id}{UpgradeBuildingData.NameEnd}"),
            LevelView = look,
            IsLocked = true,
            ActivateOnStart = site.IsGiven,
            ConstructionViewTemplate = Scaffolding.Template,
            VfxUpgrade = WorldEffects.Collected,
            VfxUpgradeSpawnPoint = board.Transform,
            FeedbackBuild = Feedbacks.Build,
            FeedbackUpgrade = Feedbacks.Upgrade,
            FeedbackAvailableForBuilding = Feedbacks.Offer,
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

    private static void AddBuildTrigger(SceneObject building, Site site, Canvas board)
    {
        var locked = WorldSigns.RequiredLevel();
        locked.Object.Active = false;
        var sky = building.Add(new SceneObject("Sky")
        {
            Transform = { LocalPosition = new Vector3(0, site.Looks[1].Bounds.Max.Y + OverRoof, 0) },
        });
        building.Add(new OcBuildTrigger
        {
            UnlockAction = Vector2.Distance(HomeHolm.Plots[site.Id], HomeHolm.Castle) > Outskirts
                ? EBuildingUnlockAction.ShowUnlockMap : EBuildingUnlockAction.None,
            ActionUnlockDelay = SetsOut,
            ShouldHighlightCamera = !site.IsNextDoor,
            ActionBuildDelay = Claimed,
            BuildAction = site switch
            {
                { Opens: not null } => EBuildingBuildAction.FlyToTarget,
                { IsLandmark: true } => EBuildingBuildAction.CameraTargetOutIn,
                _ => EBuildingBuildAction.None,
            },
            BuildActionCameraTarget = building.Transform,
            AnimatorBuildActionCamera = building.GetInChildren<StateAnimator>(withInactive: true),
            FxBuildActionCamera = MomentEffects.Firework,
            RootFxBuildActionCamera = sky.Transform,
            FlyToTargetSettings = Tour(building, site),
            BuildTriggerZone = AtSite(building, Pay("Build zone", building), site),
            ActivateUiTriggerZone = AtDoor(building, ZoneKinds.Range(Nearby, Nearby, "Build range"), site),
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

    private static FlyToTargetSettings? Tour(SceneObject building, Site site)
    {
        if (site.Opens is not { } place)
            return null;
        var way = place - HomeHolm.Plots[site.Id];
        var stop = new SceneObject("Opened place") { Transform = { LocalPosition = new Vector3(way.X, 0, way.Y) } };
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

    private static void AddUpgradeTrigger(SceneObject building, Site site, Canvas board) => building.Add(new OcUpgradeTrigger
    {
        UpgradeTriggerType = site.HasUpgradeWindow ? EUpgradeTrigger.Default : EUpgradeTrigger.DropZone,
        UpgradeTriggerZone = AtDoor(building, Pay("Upgrade zone", building), site),
        ActivateUiTriggerZone = AtDoor(building, ZoneKinds.Range(Nearby, Nearby, "Upgrade range"), site),
        Canvas = board.Object,
        UiTimerBuildingViewTemplate = WorldSigns.Timer,
        VfxUpgradeAvailableHighlightCamera = WorldEffects.Collected,
        ShouldHighlightWhenUpgradeAvailable = site.CallsForUpgrade,
        UpgradeAction = site.IsLandmark ? EBuildingUpgradeAction.CastleExpand : EBuildingUpgradeAction.None,
        VfxCameraTarget = building,
        VfxUpgradeSpawnInWall = MomentEffects.Firework,
    });

    /// <summary>The table says which levels are presented.</summary>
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

    /// <summary>Nobody sees a zone before the game shows it.</summary>
    private static TriggerZone AtDoor(SceneObject building, TriggerZone zone, Site site)
    {
        zone.Transform.LocalPosition = site.Door;
        zone.Object.Active = false;
        building.Add(zone.Object);
        return zone;
    }

    /// <summary>Near the door, but whoever pays shall not hide what he builds.</summary>
    private static TriggerZone AtSite(SceneObject building, TriggerZone zone, Site site)
    {
        AtDoor(building, zone, site);
        var heading = HomeHolm.HeadingAt(HomeHolm.Landscape.OnGround(HomeHolm.Plots[site.Id]));
        var right = Vector3.Transform(Vector3.UnitX, Rotations.Euler(0, heading, 0));
        var aside = Vector3.Dot(site.Door, right);
        zone.Transform.LocalPosition += Vector3.UnitX
            * MathF.CopySign(MathF.Max(0, BesideSite - MathF.Abs(aside)) / right.X, aside);
        return zone;
    }

    private static LevelView Look(Site site)
    {
        var model = site.Looks;
        var promise = model[1];
        var size = promise.Bounds.Size;
        // A small model shows what the place is for.
        var beginning = new SceneObject("Beginning")
        {
            Components =
            {
                new MeshRenderer(Groundwork.Beginning),
                // The block on which the model stands.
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
                    Components = { new MeshRenderer(promise) },
                },
            },
        };
        if (site.IsLandmark)
            beginning.Children[0].Add(MakingWay());
        var tenant = PlotInTurn.Tenant(HomeLooks.InOrder.TakeWhile(look => look.Id != site.Id).Count());
        var (begun, pasture) = (Marked(beginning), Marked(tenant));
        var plot = new SceneObject("Plot")
        {
            Components = { new PlotInTurn(begun, pasture) },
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
                    InstantiateTemplates = [Step(site, level)],
                }),
            ],
        };
        _ = new SceneObject("Look")
        {
            Transform = { LocalEulerAngles = new Vector3(0, ToPlayer, 0) },
            Components = { look },
            Children = { plot, steps },
        };
        return look;
    }

    private static StateAnimator MakingWay() =>
    [
        new AnimatorLayer("Promise")
        {
            new("idle", BuildingClips.Stand),
            new("unlock", BuildingClips.Unlock) { Blend = 0, Stays = true },
        },
    ];

    /// <summary>Pegs and cords round what is on the plot. They would throw dotted lines.</summary>
    private static SceneObject Marked(SceneObject content) => new("Marked out")
    {
        Components = { new MeshRenderer(Groundwork.Plot) { CastsShadow = false } },
        Children = { content },
    };

    /// <summary>Only what is looked at gets its mesh made.</summary>
    private static Template Step(Site site, int level) => new($"{site.Looks.Name} {level}", () =>
    {
        var mesh = site.Looks[level];
        var (size, middle) = (mesh.Bounds.Size, mesh.Bounds.Center);
        var walls = new NavigationObstacle
        {
            Center = middle with { Y = 0 },
            Size = new Vector2(MathF.Max(0.5f, size.X - 2 * Slack), MathF.Max(0.5f, size.Z - 2 * Slack)),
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
        // What stands at the rim, like a porter's cart.
        Outline.AddTo(step, mesh);
        for (var i = -1; site.IsLandmark && i < 2; i++)
        {
            step.Add(new SceneObject(OcUpgradeTrigger.FxSpawnPointName)
            {
                Transform = { LocalPosition = new Vector3(i * Apart, mesh.Bounds.Max.Y + OverRoof, 0) },
            });
        }

        return step;
    });
}
