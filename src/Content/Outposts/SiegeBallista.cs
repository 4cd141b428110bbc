using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Places;
using Content.Screens;
using Game.Battle;
using Game.Units;

namespace Content.Outposts;

/// <summary>The ballista of the home island, for use in a battle. It only exists if the player has built it at home.</summary>
public static class SiegeBallista
{
    private const string Id = "BuildingBallista";

    private static readonly Color AimColor = Color.Hex("#FFE08A");

    /// <summary>The target marker. Its radius is the blast radius of a bolt at the first level.</summary>
    private static Mesh MarkerRing => field ??= new Shape
    {
        Shapes.Ring(2.5f, 0.1f, 36, 4).Turn(90, 0, 0).Up(0.1f).Paint(AimColor),
        Shapes.Ring(0.5f, 0.1f, 16, 4).Turn(90, 0, 0).Up(0.1f).Paint(AimColor),
    }.ToMesh("Marker", Finish.Bright);

    /// <summary>The projectile, taken from the model of the bow.</summary>
    public static Mesh Bolt => field ??= MeshPieces.Take(Props.BallistaBow[1], ModelPieces.Bolt).Piece!.Mesh;

    /// <param name="moveZoneCenter">Centre of the area in which the player can aim.</param>
    /// <param name="moveZoneSize">Size of that area.</param>
    /// <param name="stand">Position of the zone in which the hero fires it, relative to the ballista.</param>
    public static SceneObject Build(Assets assets, Vector3 moveZoneCenter, Vector3 moveZoneSize, Vector2? stand = null)
    {
        var zone = ZoneKinds.Machine("Ballista zone");
        var weaponRoot = new SceneObject("Weapon");
        var range = new SceneObject("Range")
        {
            Transform = { LocalScale = moveZoneSize },
            Components = { new FixedPosition(moveZoneCenter) },
        };

        var camera = BallistaCamera.Create();
        var marker = CreateMarker(moveZoneCenter);
        var trajectory = new PathLine { Width = 0.28f, Color = AimColor, EndColor = AimColor, DotDistance = 0.9f, DotSpeed = 3 };
        var trajectoryObject = new SceneObject("Way") { Components = { trajectory }, Active = false };
        var sign = BallistaSigns.Level();

        var selector = new OcWeaponSelector
        {
            WeaponSelectorData =
            [
                new WeaponSelectorData
                {
                    WeaponData = assets.Get<WeaponData>("Game/Weapons/BallistaBolt"),
                    Root = weaponRoot.Transform,
                    IsDefaultWeapon = true,
                },
            ],
        };

        // Starts at level 0. The game logic then gives it the level of the ballista at home.
        var ballista = Outpost.Build(Id, [.. Enumerable.Range(1, Props.Ballista.Last).Select(CreateLevelModel)],
        [
            selector,
            new OcBallista
            {
                WeaponSelector = selector,
                ActivateTriggerZone = zone,
                Camera = camera,
                TargetIndicator = marker,
                TargetIndicatorMoveZones = [range.Transform],
                SpeedTargetMove = 12,
                SpeedBallistaRotate = 8,
                AttackButtonReActivateDuration = 1.2f,
                CanvasInfo = (CanvasMachine)zone.CanvasTriggerZone!,
                UiBallistaLevelView = sign,
                TrajectoryLineRenderer = trajectory,
                FindBombContainer = MachineClips.Bolt,
                FeedbackShot = CameraShakes.BallistaShot,
                FeedbackBulletHit = CameraShakes.BoltHit,
            },
        ], [zone.Object.At(stand?.X ?? 0, stand?.Y ?? -3), weaponRoot, sign.Object], level: 0);
        return new SceneObject("Ballista") { Children = { range, marker.Object, ballista, camera.Object, trajectoryObject } };
    }

    /// <summary>Creates the marker with which the player aims.</summary>
    private static BallistaTargetIndicator CreateMarker(Vector3 position)
    {
        var marker = new BallistaTargetIndicator();
        _ = new SceneObject("Marker")
        {
            Components =
            {
                new FixedPosition(position), marker,
                new MeshRenderer(MarkerRing)
                {
                    CastsShadow = false,
                    Material = Material.Plain with { Glow = AimColor },
                    // The marker is visible through walls.
                    Silhouette = 0.7f,
                },
            },
        };
        return marker;
    }

    /// <summary>Builds the bow without its bolt, as the weapon shows that.</summary>
    private static SceneObject CreateBow(int level)
    {
        var (frame, bolt) = MeshPieces.Take(Props.BallistaBow[level], ModelPieces.Bolt);
        return new SceneObject("Bow")
        {
            Children =
            {
                new SceneObject("Frame") { Components = { new MeshRenderer(frame) } },
                new SceneObject(MachineClips.Bolt)
                {
                    Transform = { LocalPosition = bolt!.Foot },
                    Components = { new MeshRenderer(bolt.Mesh) { Enabled = false } },
                },
                new SceneObject(MachineClips.Mouth) { Transform = { LocalPosition = new Vector3(0, -0.3f, 1.3f) } },
            },
        };
    }

    private static SceneObject CreateLevelModel(int level)
    {
        var bow = CreateBow(level);
        bow.Components.Add(new StateAnimator
        {
            new AnimatorLayer("Bow")
            {
                new("idle", BuildingClips.Stand),
                new("attack", MachineClips.BallistaShot) { Blend = 0, SpeedBy = AnimationHelper.ATTACK_SPEED_MULTIPLIER },
            },
        });
        var model = Outpost.Solid(Props.BallistaBase[level]);
        model.Name = $"{Props.Ballista.Name} {level}";
        model.Children.Add(new SceneObject("RootRotate")
        {
            Transform = { LocalPosition = new Vector3(0, Props.BallistaBowHeight(level), 0) },
            Children = { bow, new SceneObject("BulletSpawnPoint") { Transform = { LocalPosition = new Vector3(0, 1, 1.3f) } } },
        });
        return model;
    }

    /// <summary>Keeps an object at a world position, independent of its parent.</summary>
    private sealed class FixedPosition(Vector3 position) : SceneComponent
    {
        protected override void OnCreated() => Transform.Position = position;
    }
}
