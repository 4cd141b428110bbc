using Content.Effects;
using Content.Models;
using Content.Models.Ships;

namespace Content.Levels;

/// <summary>Adds what is on the ground of the home island: paving, the castle's terrace, and decorations.</summary>
public static class HomeDecorations
{
    /// <summary>
    /// Maximum height of beds and ponds, in world units. Units could step over their edges, but the whole area is made an
    /// obstacle.
    /// </summary>
    private const float MaxBedHeight = 0.9f;

    /// <summary>Corner radius of beds and carts, whose corners are mostly empty.</summary>
    private const float CornerRadius = 0.3f;

    /// <summary>Additional distance to obstacles, so that people's arms don't touch them.</summary>
    private const float ArmSpace = 0.15f;

    /// <summary>Corner radius of a pond.</summary>
    private const float PondCornerRadius = 1.3f;

    /// <summary>Centres of the circles in which distant ships sail, where there would be nothing but water.</summary>
    private static readonly Vector3[] DistantShips = [new(-21, 0, 51.5f), new(27, 0, 51)];

    internal static Mesh[] Paving => field ??= [.. HomePaving.Build(HomeIsland.Landscape)];

    public static void AddTo(Scene scene)
    {
        var land = HomeIsland.Landscape;
        foreach (var mesh in Paving)
        {
            var stones = new MeshRenderer(mesh) { CastsShadow = false, Ground = GroundPart.Land };
            scene.Add(new SceneObject(mesh.Name) { Components = { stones } });
        }

        AddTerrace(scene, land);
        AddObjectsOnLand(scene, land);

        var level = new LevelBuilder(scene, land);
        level.AddPier(HomeIsland.Pier.X, HomeIsland.Pier.Y);
        AddObjectsInSea(level);
        level.AddHorizon();
        AddShips(level);
        HomeLife.AddTo(scene);
    }

    private static void AddObjectsOnLand(Scene scene, Landscape land)
    {
        foreach (var furniture in HomeFurniture.OnLand)
        {
            var sceneObject = scene.Add(CreateObject(furniture, land.OnGround(furniture.Position)));
            AddObstacles(sceneObject, furniture.Model, land);
            AddGlow(sceneObject, furniture.Model);

            // These two react to people.
            if (furniture.Model == Homestead.Picnic)
                sceneObject.Add(new Seat());
            if (furniture.Model == Shoreside.WhaleBones)
                sceneObject.Add(HangingBell.Make(Shoreside.Bell, height: 3.05f));
        }
    }

    private static void AddObjectsInSea(LevelBuilder level)
    {
        foreach (var furniture in HomeFurniture.Afloat)
        {
            var position = new Vector3(furniture.Position.X, 0, furniture.Position.Y);
            var sceneObject = CreateObject(furniture, position).WithSurf(furniture.Model, level.Foam);
            AddGlow(level.Scene.Add(sceneObject), furniture.Model);
        }
    }

    /// <summary>Adds the ship with which the player sails to the islands, and distant ones.</summary>
    private static void AddShips(LevelBuilder level)
    {
        var ship = new Furniture(Fleet.Moored, HarbourShip.Berth, HarbourShip.Turn);
        level.Scene.Add(CreateObject(ship, new Vector3(ship.Position.X, 0, ship.Position.Y)))
            .WithSurf(ship.Model, level.Foam, isShip: true)
            .Add(new HarbourShip());
        foreach (var middle in DistantShips)
        {
            var distantShip = new SceneObject("Neighbour's ship")
            {
                Components =
                {
                    new MeshRenderer(Fleet.Distant) { IsDynamic = true, CastsShadow = false },
                    new Circling(middle, radius: 7, start: 7 * middle.X) { Speed = 0.6f, Rise = 0.05f, Lean = 3 },
                },
            };
            level.Scene.Add(distantShip).WithSurf(Fleet.Distant, level.Foam, isShip: true);
        }
    }

    /// <summary>Adds the walls of the terrace and its stairs, which are the only way up.</summary>
    private static void AddTerrace(Scene scene, Landscape land)
    {
        foreach (var piece in TerraceEdge.Pieces(land, HomeIsland.Castle))
        {
            // The wall stands on the lower ground in front of the terrace and is as high as the garden behind it.
            var towardsGarden = Vector2.Normalize(HomeIsland.Castle - piece.Position) * 0.5f;
            var groundHeight = land.OnGround(piece.Position - towardsGarden).Y;
            var gardenHeight = land.OnGround(piece.Position + towardsGarden).Y;
            var height = MathF.Min(groundHeight, gardenHeight - CastleTerrace.WallHeight);
            var wall = scene.Add(CreateObject(piece, new Vector3(piece.Position.X, height, piece.Position.Y)));

            // The obstacle is wide enough to keep people away from the flowers on the wall.
            wall.Add(new NavigationObstacle { Size = new Vector2(1.4f, 0.4f) });
        }

        var stairs = new Furniture(CastleTerrace.Stairs, new Vector2(0, HomePaving.StairsFoot));
        scene.Add(CreateObject(stairs, land.OnGround(stairs.Position) + new Vector3(0, 0.04f, 0)));
    }

    private static void AddObstacles(SceneObject sceneObject, Mesh model, Landscape land)
    {
        var size = model.Bounds.Size;
        if (model == Models.Pond.Water)
        {
            // Units could step over the pond's stones, but not out of the water.
            var water = new Vector2(size.X, size.Z) - new Vector2(2 * PondCornerRadius);
            sceneObject.Add(new NavigationObstacle { Size = water, Radius = PondCornerRadius });
            return;
        }

        if (size.Y < MaxBedHeight)
        {
            // Models of low objects are dark at the bottom already.
            sceneObject.Get<MeshRenderer>()!.CastsShadow = false;
            var inner = new Vector2(size.X, size.Z) - new Vector2(2 * CornerRadius);
            sceneObject.Add(new NavigationObstacle { Size = inner, Radius = CornerRadius });
            return;
        }

        foreach (var obstacle in ModelObstacles.Of(model, sceneObject.Transform, land.FloorHeightAt))
        {
            obstacle.Radius += ArmSpace;
            sceneObject.Add(obstacle);
        }
    }

    /// <summary>
    /// Adds a soft glow to lamps, also by day. It mostly covers the background instead of brightening it, since added light
    /// looks green on grass.
    /// </summary>
    private static void AddGlow(SceneObject sceneObject, Mesh model)
    {
        foreach (var (name, position) in model.Marks)
        {
            if (name != Parts.Glow)
                continue;

            sceneObject.Add(new SceneObject("Glow")
            {
                Transform = { LocalPosition = position },
                Components =
                {
                    new Halo(0.7f, 0.7f, Color.Hex("#FFE3A6").WithAlpha(0.6f)) { Shine = 0.2f },
                    new Halo(1.7f, 1.7f, Color.Hex("#FFB050").WithAlpha(0.45f)) { IsEveningOnly = true, CameraOffset = 0.5f },
                },
            });
        }
    }

    private static SceneObject CreateObject(Furniture furniture, Vector3 position) =>
        Planting.CreateObject(furniture.Model, position, furniture.Turn);
}
