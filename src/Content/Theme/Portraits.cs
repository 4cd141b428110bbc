using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Content.Theme;

/// <summary>Icons: small pictures of the models themselves, one for each model.</summary>
public static class Portraits
{
    private const int Pixels = 128;

    private static readonly Dictionary<(Mesh, Vector3), ModelPicture> Known = [];

    /// <param name="turn">Degrees, for things that lie better in a square when they are held askew.</param>
    public static ModelPicture Of(Mesh model, Vector3 turn = default)
    {
        if (!Known.TryGetValue((model, turn), out var picture))
        {
            var subject = new SceneObject(model.Name)
            {
                Transform = { LocalEulerAngles = turn },
                Components = { new MeshRenderer(model) },
            };
            Known.Add((model, turn), picture = new ModelPicture(subject, Pixels, Pixels));
        }

        return picture;
    }
}
