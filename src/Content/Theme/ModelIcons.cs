using Content.Models;

namespace Content.Theme;

/// <summary>Icons that are rendered from the models.</summary>
public static class ModelIcons
{
    private static readonly Dictionary<(Mesh, Vector3, int), ModelPicture> Cache = [];

    /// <summary>Returns the icon of a model. It is created only once.</summary>
    /// <param name="turn">Rotation in degrees, for models that fill the square better when they are tilted.</param>
    /// <param name="pixels">Width and height. Icons need few; what fills a quarter of the screen needs more.</param>
    public static ModelPicture Of(Mesh model, Vector3 turn = default, int pixels = 128)
    {
        // The game content is created on another thread while the first screen is built.
        lock (Cache)
        {
            if (!Cache.TryGetValue((model, turn, pixels), out var picture))
            {
                var subject = new SceneObject(model.Name)
                {
                    Transform = { LocalEulerAngles = turn },
                    Components = { new MeshRenderer(model) },
                };
                picture = new ModelPicture(subject, pixels, pixels);
                Cache.Add((model, turn, pixels), picture);
            }

            return picture;
        }
    }

    /// <summary>Stands for goods of any kind.</summary>
    public static ModelPicture Basket => Of(Tools.Basket, new(90, 0, 0));

    /// <summary>
    /// Returns a new icon of a stage of a model. The model itself is only created when the icon is first shown.
    /// </summary>
    public static ModelPicture Of(StagedModel model, int stage) => new(() => Pictures.Put(model[stage]), 128, 128);
}
