using Content.Models;

namespace Content.Theme;

/// <summary>Icons: small pictures of the models themselves, one for each model.</summary>
public static class Portraits
{
    private static readonly Dictionary<(Mesh, Vector3, int), ModelPicture> Known = [];

    /// <param name="turn">Degrees, for things that lie better in a square when they are held askew.</param>
    /// <param name="pixels">Icons need few; what fills a quarter of the screen needs more.</param>
    public static ModelPicture Of(Mesh model, Vector3 turn = default, int pixels = 128)
    {
        // The content is made on a thread of its own while the first screen is built.
        lock (Known)
        {
            if (!Known.TryGetValue((model, turn, pixels), out var picture))
            {
                var subject = new SceneObject(model.Name)
                {
                    Transform = { LocalEulerAngles = turn },
                    Components = { new MeshRenderer(model) },
                };
                Known.Add((model, turn, pixels), picture = new ModelPicture(subject, pixels, pixels));
            }

            return picture;
        }
    }

    /// <summary>Of a model that may not be in the game yet: it is made when the picture is first seen.</summary>
    /// <summary>Goods of every kind.</summary>
    public static ModelPicture Basket => Of(Tools.Basket, new(90, 0, 0));

    public static ModelPicture Of(StagedModel model, int stage) => new(() => Pictures.Put(model[stage]), 128, 128);
}
