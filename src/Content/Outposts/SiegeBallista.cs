using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Places;
using Content.Screens;
using Game.Battle;
using Game.Equipment;
using Game.Units;
using Game.World;

namespace Content.Outposts;

/// <summary>The ballista of the home holm, where it is needed. An island has one only if the player has built his.</summary>
public static class SiegeBallista
{
    private const string Id = "BuildingBallista";

    private static readonly Color Way = Color.Hex("#FFE08A");

    /// <summary>As wide as the first bolts strike.</summary>
    private static Mesh Ring => field ??= new Shape
    {
        Shapes.Ring(2.5f, 0.1f, 36, 4).Turn(90, 0, 0).Up(0.1f).Paint(Way),
        Shapes.Ring(0.5f, 0.1f, 16, 4).Turn(90, 0, 0).Up(0.1f).Paint(Way),
    }.ToMesh("Marker", Finish.Bright);

    /// <summary>What lies on the bow, and leaves it.</summary>
    public static Mesh Bolt => field ??= MeshPieces.Take(Props.BallistaBow[1], ModelPieces.Bolt).Piece!.Mesh;

    /// <param name="stand">From the ballista to where the hero fires it.</param>
    public static SceneObject Build(Assets assets, Vector3 moveZoneCenter, Vector3 moveZoneSize, Vector2? stand = null)
    {
        var zone = ZoneKinds.Machine("Ballista zone");
        var held = new SceneObject("Weapon");
        var box = new SceneObject("Range")
        {
            Transform = { LocalScale = moveZoneSize },
            Components = { new Fixed(moveZoneCenter) },
        };
        var camera = BehindBow.MakeCamera();
        var marker = new BallistaTargetIndicator();
        var sights = new SceneObject("Marker")
        {
            Components =
            {
                new Fixed(moveZoneCenter), marker,
                new MeshRenderer(Ring)
                {
                    CastsShadow = false,
                    Material = Material.Plain with { Glow = Way },
                    // Also behind a wall.
                    Ghost = new Ghost { Strength = 1 },
                },
            },
        };
        var way = new PathLine { Width = 0.28f, Color = Way, EndColor = Way, DotDistance = 0.9f, DotSpeed = 3 };
        var line = new SceneObject("Way") { Components = { way }, Active = false };
        var lesson = BallistaSigns.Lesson();
        var selector = new OcWeaponSelector
        {
            WeaponSelectorData =
            [
                new WeaponSelectorData
                {
                    WeaponData = assets.Get<WeaponData>("Game/Weapons/BallistaBolt"),
                    Root = held.Transform,
                    IsDefaultWeapon = true,
                },
            ],
        };
        var ballista = Outpost.Build(Id, [.. Enumerable.Range(1, Props.Ballista.Last).Select(Look)],
        [
            selector,
            new OcBallista
            {
                WeaponSelector = selector,
                ActivateTriggerZone = zone,
                Camera = camera,
                TargetIndicator = marker,
                TargetIndicatorMoveZones = [box.Transform],
                SpeedTargetMove = 12,
                SpeedBallistaRotate = 8,
                CanvasInfo = (CanvasMachine)zone.CanvasTriggerZone!,
                UiBallistaLevelView = lesson,
                TrajectoryLineRenderer = way,
                FindBombContainer = MachineClips.Bolt,
                FeedbackShot = Feedbacks.Loose,
                FeedbackBulletHit = Feedbacks.Struck,
            },
        ], [zone.Object.At(stand?.X ?? 0, stand?.Y ?? -3), held, lesson.Object], level: 0);
        return new SceneObject("Ballista") { Children = { box, sights, ballista, camera.Object, line } };
    }

    /// <summary>In pieces: the bolt that is seen is the weapon, which leaves it.</summary>
    private static SceneObject Bow(int level)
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

    private static SceneObject Look(int level)
    {
        var bow = Bow(level);
        bow.Components.Add(new StateAnimator
        {
            new AnimatorLayer("Bow")
            {
                new("idle", BuildingClips.Stand),
                new("attack", MachineClips.BallistaShot) { Blend = 0, SpeedBy = AnimationHelper.ATTACK_SPEED_MULTIPLIER },
            },
        });
        var look = Outpost.Solid(Props.BallistaBase[level]);
        look.Name = $"{Props.Ballista.Name} {level}";
        look.Children.Add(new SceneObject("RootRotate")
        {
            Transform = { LocalPosition = new Vector3(0, Props.BallistaTop(level), 0) },
            Children = { bow, new SceneObject("BulletSpawnPoint") { Transform = { LocalPosition = new Vector3(0, 1, 1.3f) } } },
        });
        return look;
    }

    /// <summary>Has its place in the world, wherever the ballista stands.</summary>
    private sealed class Fixed(Vector3 place) : SceneComponent
    {
        protected override void OnCreated() => Transform.Position = place;
    }
}
