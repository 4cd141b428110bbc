using Content.Models;
using Content.Units;

namespace Content.Theme;

/// <summary>3D models within the UI.</summary>
public static class Pictures
{
    /// <summary>An icon with a drop shadow.</summary>
    public static Image WithShadow(Picture picture, float size) =>
        new Image(picture) { CatchesPointer = false, ShadowOffset = MathF.Max(3, size * 0.045f) }.Sized(size, size);

    /// <summary>Several objects in one picture.</summary>
    public static ModelPicture Group(int width, int height, float yaw, float pitch, Func<SceneObject[]> createObjects) =>
        new(() => new SceneObject("Group") { Children = { createObjects() } }, width, height)
        {
            Yaw = yaw,
            Pitch = pitch,
            Fill = 0.98f,
        };

    /// <summary>A picture of the hero, which changes with his clothes.</summary>
    public static Image OfHero(Func<Figure, Picture> paint)
    {
        var image = new Image(paint(Figures.Warden)) { CatchesPointer = false };
        return image.And(new HeroPicture(figure => image.Picture = paint(figure)));
    }

    public static SceneObject Put(Mesh mesh, float x = 0, float y = 0, float z = 0, float turn = 0, float size = 1) =>
        new SceneObject(mesh.Name) { Components = { new MeshRenderer(mesh) } }.Put(x, y, z, turn, size);

    public static SceneObject Put(this SceneObject sceneObject, float x, float y, float z, float turn = 0, float size = 1)
    {
        sceneObject.Transform.LocalPosition = new Vector3(x, y, z);
        sceneObject.Transform.LocalEulerAngles = new Vector3(0, turn, 0);
        sceneObject.Transform.LocalScale = new Vector3(size);
        return sceneObject;
    }

    /// <summary>Copies what an icon shows into an object of its own. Its origin is the centre of the base.</summary>
    /// <param name="size">Length of the longest side.</param>
    public static SceneObject Model(ModelPicture icon, float size)
    {
        var renderers = icon.Subject.GetAllInChildren<MeshRenderer>();
        var corners = renderers.SelectMany(static renderer => renderer.Mesh.Vertices
            .Select(vertex => renderer.Transform.TransformPoint(vertex.Position))).ToList();

        var min = corners.Aggregate(Vector3.Min);
        var max = corners.Aggregate(Vector3.Max);
        var extent = max - min;
        var scale = size / MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z));
        var origin = new Vector3((min.X + max.X) / 2, min.Y, (min.Z + max.Z) / 2);

        return new SceneObject("Model") { Children = { renderers.Select(CreateCopy) } };

        SceneObject CreateCopy(MeshRenderer renderer) => new(renderer.Mesh.Name)
        {
            Transform =
            {
                LocalPosition = (renderer.Transform.Position - origin) * scale,
                LocalRotation = renderer.Transform.Rotation,
                LocalScale = renderer.Transform.WorldScale * scale,
            },
            Components =
            {
                new MeshRenderer(renderer.Mesh) { Material = renderer.Material, Tint = renderer.Tint, IsDynamic = true },
            },
        };
    }

    /// <summary>A chest: open and full of treasure, or closed if there is none.</summary>
    public static SceneObject Chest(Mesh box, Mesh lid, params Mesh[] treasure)
    {
        var lidObject = Put(lid);
        lidObject.Transform.LocalPosition = Props.ChestHinge;

        // Rows of five pieces, each behind and above the one before. The remainders make heights and angles look random.
        var treasureObjects = new List<SceneObject>();
        for (var i = 0; i < treasure.Length; i++)
        {
            var column = i % 5 - 2;
            var row = i / 5;
            var x = column * 0.2f + row * 0.07f;
            var y = 0.5f + row * 0.1f + 0.05f * (i * 7 % 3);
            var z = 0.18f - row * 0.2f;
            var piece = Put(treasure[i], x, y, z);
            piece.Transform.LocalEulerAngles = new Vector3(i * 31 % 40 - 30, i * 67 % 80 - 30, i * 17 % 40 - 20);
            treasureObjects.Add(piece);
        }

        var chestLid = new ChestLid(lidObject, treasureObjects);
        chestLid.TurnTo(treasure.Length > 0 ? ChestLid.OpenAngle : 0);
        return new SceneObject("Chest") { Components = { chestLid }, Children = { Put(box), lidObject, treasureObjects } };
    }
}
