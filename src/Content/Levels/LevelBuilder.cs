using Content.Clips;
using Content.Effects;
using Content.Models;
using Content.Places;
using Content.Theme;
using Content.Units;
using Game.Battle;
using Game.Buildings;
using Game.Entities;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Adds what all levels have to a scene. Extension methods in this folder add more, such as lights, jetties and lava.
/// </summary>
public class LevelBuilder(Scene scene, Landscape land)
{
    private readonly List<VirtualCamera> _zoneCameras = [];

    public Scene Scene => scene;

    public Landscape Land => land;

    /// <summary>Colour of the foam on the surrounding sea.</summary>
    public virtual Color Foam => new Weather().Foam;

    public Assets Assets { get; } = scene.Stage.Loop.Module<Assets>();

    internal virtual FollowCameraSettings Lens => FollowCameraSettings.AtHome;

    /// <summary>Returns the seasonal version of a model, such as one with snow.</summary>
    public virtual Mesh InSeason(Mesh mesh) => mesh;

    /// <summary>Whether scattered objects would be in the way here.</summary>
    public virtual bool IsKeptFree(Vector2 position) => false;

    /// <summary>The position on the ground, or on a deck that is above it.</summary>
    public Vector3 GroundPosition(float x, float z) => land.OnGround(new Vector2(x, z));

    public bool IsInSea(Vector2 position) => land.Shore.At(position.X, position.Y) < 0.05f;

    /// <summary>Places an object on the ground or, beyond the shore, on the water.</summary>
    public SceneObject Put(SceneObject sceneObject, Vector2 position, float turn = 0)
    {
        var isAfloat = IsInSea(position) && !land.IsOnDeck(position);
        sceneObject.Transform.LocalPosition = isAfloat ? new Vector3(position.X, 0, position.Y) : land.OnGround(position);
        if (turn != 0)
            sceneObject.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
        return scene.Add(sceneObject);
    }

    /// <summary>Adds a model to the scene. People walk around it unless it is low enough to step over.</summary>
    /// <param name="turn">In degrees from north.</param>
    /// <param name="lift">Height above the ground, or above the sea if it is <paramref name="onSea"/>.</param>
    /// <param name="tilt">Rotation around the X and Z axes, in degrees.</param>
    public SceneObject Put(Mesh mesh, float x, float z, float turn = 0, float size = 1, float lift = 0,
        Material? material = null, string? tint = null, Vector2? tilt = null, bool onSea = false)
    {
        var sceneObject = scene.Add(new SceneObject(mesh.Name)
        {
            Transform =
            {
                LocalPosition = (onSea ? new Vector3(x, 0, z) : GroundPosition(x, z)) + new Vector3(0, lift, 0),
                LocalEulerAngles = new Vector3(tilt?.X ?? 0, turn, tilt?.Y ?? 0),
                LocalScale = new Vector3(size),
            },
            Components =
            {
                // Snow would cover glowing objects.
                new MeshRenderer(material is { Emission: > 0 } ? mesh : InSeason(mesh))
                {
                    Material = material ?? Material.Plain,
                    Tint = tint is null ? Color.White : Color.Hex(tint),
                },
            },
        });
        ModelObstacles.AddTo(sceneObject, mesh, land.FloorHeightAt);
        return sceneObject;
    }

    /// <summary>Adds glowing parts to an object.</summary>
    /// <param name="lights">The glowing parts, in the object's local space.</param>
    public static void AddLights(SceneObject sceneObject, Mesh lights) => sceneObject.Add(new SceneObject(lights.Name)
    {
        Components = { new MeshRenderer(lights) { Material = Surfaces.Glowing } },
    });

    /// <summary>Adds the zone in which the player starts a battle or a journey.</summary>
    public StartBattleTriggerZone AddBattleZone(Vector2 position, bool isTravel = false)
    {
        var zone = isTravel
            ? ZoneKinds.Of(UiIcons.Wheel, Tone.Danger, "Journey zone", size: 2.6f)
            : ZoneKinds.Of(UiIcons.Swords, Tone.Danger, "Battle zone", size: 3);
        var autoBattleZone = isTravel ? null : ZoneKinds.Of(UiIcons.Swords, Tone.Danger, "Battle zone", size: 3);
        var startZone = new StartBattleTriggerZone
        {
            TriggerZone = zone,
            TriggerZoneAutoBattle = autoBattleZone,
            AnimatorAutoBattle = autoBattleZone?.Object.Add(CreateFadeOutAnimator()),
            IsZoneTravel = isTravel,
            FxBattleStart = BattleEffects.Empowered,
        };

        var sceneObject = Put(new SceneObject(isTravel ? "Journey" : "Battle")
        {
            Components = { startZone },
            Children = { new[] { zone.Object, autoBattleZone?.Object }.OfType<SceneObject>() },
        }, position);
        Planting.LayZones(sceneObject, land);
        return startZone;
    }

    private static StateAnimator CreateFadeOutAnimator() =>
    [
        new AnimatorLayer("Zone")
        {
            new("idle", BuildingClips.Stand),
            new("hide", HarvestClips.Hide) { Blend = 0, HoldsLastPose = true },
        },
    ];

    /// <summary>Adds a zone with its own camera, which is used while the hero is in the zone.</summary>
    public void AddCameraZone(string name, Vector2 position, float width, float depth, FollowCameraSettings lens)
    {
        var camera = FollowCameras.Add(scene, land.OnGround(position), lens, lens.DefaultDistance);
        camera.Object.Active = false;
        var zone = ZoneKinds.Range(width, depth, name);
        var cameraZone = new OcDynamicCameraZone
        {
            Component = new DynamicCameraZoneComponent { TriggerZone = zone, VirtualCamera = camera },
        };
        var zoneObject = new SceneObject(name)
        {
            Components = { new SceneObjectComponentInject(), cameraZone },
            Children = { zone.Object },
        };
        Put(zoneObject, position);
        _zoneCameras.Add(camera);
    }

    /// <summary>
    /// Sets the hero's start position and registers the level's objects with the game services. Must be called last.
    /// </summary>
    /// <param name="isTutorial">Whether the player may still have to learn the controls here.</param>
    /// <param name="gifts">What new players start with.</param>
    /// <param name="laterStart">Another start position, for when a building has been built.</param>
    public void Finish(Vector2 hero, bool isTutorial = false, IReadOnlyList<CurrencyAmount>? gifts = null,
        OverrideSpawnPointStruct? laterStart = null)
    {
        // This object is only a marker. The hero himself is created later, with the skin that the player has chosen.
        Put(new SceneObject("Hero") { Tag = CharactersHelper.MainPlayerTag, Components = { new CharacterView() } }, hero);
        VirtualCamera[] cameras = [.. FollowCameras.AddTo(scene, land, hero, Lens), .. _zoneCameras];
        scene.Add(new SceneObject("Level")
        {
            Components =
            {
                new LevelSceneConfig
                {
                    SceneLoadedData = SceneDescription.Of(scene, cameras),
                    IsTutorialScene = isTutorial,
                    StartingResources = gifts ?? [],
                    ShouldOverrideSpawnPoint = laterStart is not null,
                    OverrideSpawnPointStruct = laterStart ?? default,
                },
                new PaymentReactions(),
            },
        });
    }

    /// <summary>Adds islets and rocks in the distance.</summary>
    public virtual void AddHorizon()
    {
        foreach (var (model, position, turn) in HomeFurniture.Horizon)
            scene.Add(Planting.CreateObject(model, new Vector3(position.X, 0, position.Y), turn));
    }
}
