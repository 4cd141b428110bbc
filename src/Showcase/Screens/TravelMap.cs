/*
 * Sets up twelve islands as models in the sea and lets the game's MapTravelView control them.
 * Build creates a saved game with stars, the camera and one castle for each island, hands them to
 * the map and activates the first target. The steps continue from _nextCastle, which
 * ActivateCastle updates, and need the map that Build creates.
 */
using Content.Effects;
using Content.Islands;
using Content.Models;
using Content.Theme;
using Game.Saves;
using Game.UiViews;
using Support;
using static Engine.Modelling.Shapes;

namespace Showcase.Screens;

/// <summary>The islands as models in the sea, instead of the map that the game uses.</summary>
public sealed class TravelMap : Exhibit
{
    private const int RowLength = 3;

    /// <summary>Distance between two castles.</summary>
    private const float Distance = 17;

    private const float CastleSize = 9;

    private MapTravelView _map = null!;
    /// <summary>
    /// Zero-based, so the map starts with the fourth castle active.
    /// </summary>
    private int _nextCastle = 3;

    /// <summary>
    /// Created on first use and then shared by the castles, so a change to this mesh would show on
    /// each of them.
    /// </summary>
    private static Mesh Land => field ??= CreateDisk(6, 0.4f, Palette.Sand, "Travel land");

    /// <summary>
    /// Wider than the land (6.8 against 6) but lower (0.15 against 0.4), so it shows as a rim
    /// around it.
    /// </summary>
    private static Mesh Border => field ??= CreateDisk(6.8f, 0.15f, Palette.Blue, "Travel border");

    public override string Group => "Screens";

    /// <summary>
    /// The lambdas read _nextCastle when they run. The first "Victory" expands the border for
    /// castle 3 and activates 4 when the map calls back; the next one goes on from 4. "Next group"
    /// jumps to the first castle of the second group.
    /// </summary>
    public override IEnumerable<ExhibitStep> Steps() =>
    [
        new("Victory", () => _map.ShowMapExpandBorder(_nextCastle, () => ActivateCastle(_nextCastle + 1)), 2),
        new("Next group", () => ActivateCastle(MapTravelView.CameraBorderLimit)),
    ];

    public override void Build(Scene scene)
    {
        // The stars repeat 1, 2, 3 over the castles 0 to 11; castle 4 gets 1 + 4 % 3 = 2. The
        // count matches the twelve islands taken below.
        var savedGame = new GameDataVo
        {
            CompleteLevelStarsCount = Enumerable.Range(0, 12).ToDictionary(static i => i, static i => 1 + i % 3),
        };
        var services = new Container(scene) { Fallback = Fake.For };
        // The columns stand at x 0, 17 and 34, so a camera at x = Distance looks along the middle
        // one.
        var camera = scene.Add(new SceneObject("Camera")
        {
            Transform = { LocalPosition = new(Distance, 46, -34), LocalEulerAngles = new(50, 0, 0) },
            Components = { new VirtualCamera { FieldOfView = 40 } },
        });

        scene.Add(new SceneObject("Sea") { Components = { new WaterSurface() } });
        _map = new MapTravelView(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), savedGame)),
            Samples.GameData, services.Signals)
        {
            CameraMap = camera.Transform,
            CastlesRoot = new SceneObject("Castles") { Children = { Island.All().Take(12).Select(CreateCastle) } },
            FxActivate = MomentEffects.CastleLight,
        };
        scene.Add(new SceneObject("Map") { Components = { _map }, Children = { _map.CastlesRoot } });
        _map.ActivateCastle(_nextCastle, showIndicator: true);
    }

    private void ActivateCastle(int index)
    {
        _nextCastle = index;
        _map.ActivateCastle(index, showIndicator: true);
    }

    private static SceneObject CreateCastle(Island island, int index)
    {
        // Castles stand in rows of three within groups of CameraBorderLimit, and each group is
        // moved back by CameraOffset. The fifth castle of a group has indexInGroup 4, so column 1
        // and row 1: x is 17, and z is 17 plus the offset of its group.
        var (group, indexInGroup) = Math.DivRem(index, MapTravelView.CameraBorderLimit);
        var column = indexInGroup % RowLength;
        var row = indexInGroup / RowLength;
        // The view takes one keep for the enemy and one for the player. They are the same model in
        // the same place, so they must be separate objects, and only the player's carries the
        // flag.
        var enemyKeep = CreateKeep(island);
        var playerKeep = CreateKeep(island);
        playerKeep.Children.Add(Pictures.Put(PersonScenes.CapturedFlag, 4.5f, 0.4f, -3, size: 1.6f));

        var stars = new UiStarsView();
        for (var i = 0; i < 3; i++)
            stars.Stars.Add(Labels.Icon(ModelIcons.Of(Goods.StarBadge), 420));
        var arrow = Labels.Icon(UiIcons.Swords, 900, Tone.Danger.Color);

        // The view only refers to these objects. They become part of the scene as children of the
        // castle below, so a new one has to be added in both places.
        var view = new CastleMapView
        {
            EnemyView = enemyKeep,
            PlayerView = playerKeep,
            BorderRoot = Pictures.Put(Border),
            CanvasSelectRoot = CreateSign(arrow.At(Side.Center), 11),
            Stars = stars,
        };
        return new SceneObject(island.Scene)
        {
            Transform = { LocalPosition = new(column * Distance, 0, row * Distance + group * MapTravelView.CameraOffset) },
            Components = { view },
            Children =
            {
                Pictures.Put(Land), enemyKeep, playerKeep, view.BorderRoot, view.CanvasSelectRoot,
                CreateSign(stars.Fitting().And(new Row { Spacing = 20 }).With([.. stars.Stars]).At(Side.Center), 1.5f, -7),
            },
        };
    }

    private static SceneObject CreateKeep(Island island)
    {
        var parts = island.FromAfar;
        // Scales the island so that the largest horizontal side among its parts becomes 9; a side
        // of 30 gives a factor of 0.3. One factor for the whole island keeps the parts in
        // proportion. An island without parts throws here.
        var size = CastleSize / parts.Max(static part => MathF.Max(part.Bounds.Size.X, part.Bounds.Size.Z));
        return new SceneObject("Keep") { Children = { parts.Select(part => Pictures.Put(part, 0, 0.4f, 0, 180, size)) } };
    }

    private static SceneObject CreateSign(UiPart part, float height, float z = 0)
    {
        var canvas = Canvas.InWorld("Sign", 2000, 1000, part).Object;
        canvas.Transform.LocalPosition = new(0, height, z);
        // The same tilt as the camera's 50 degrees, so the sign faces it squarely. Change both
        // together.
        canvas.Transform.LocalEulerAngles = new(50, 0, 0);
        return canvas;
    }

    /// <summary>
    /// The profile runs from the outer edge at the bottom to a slightly smaller edge at the top and
    /// then to the centre. For the land, the radius shrinks from 6 to 5.64, which gives a sloping
    /// side. The underside stays open.
    /// </summary>
    private static Mesh CreateDisk(float radius, float height, Color color, string name) => new Shape
    {
        Lathe(44, (radius, 0), (radius * 0.94f, height), (0, height)).Paint(color),
    }.ToMesh(name, Finish.Bright);
}
