using Content.Effects;
using Content.Levels;
using Content.Moments;

namespace Content.Buildings;

/// <summary>Creates what is shown after a building of the raiders has been destroyed.</summary>
internal sealed class Ruins(LevelBuilder level)
{
    /// <summary>Radius of the scorched ground around a ruin, in world units.</summary>
    private const float ScorchRadius = 1.6f;

    private static readonly Color ScorchColor = Color.Hex("#33241F").WithAlpha(0.35f);

    /// <summary>Creates the template of a building that collapses.</summary>
    public Template CreateCollapse(string kind, BuildingAppearance appearance) => new($"Falling {kind}", () =>
    {
        var pieces = DamagedModels.PiecesOf(level.InSeason(appearance.Mesh), appearance.IsManned);
        return CreateDebris(pieces[0].Mesh, appearance,
            new Collapse(pieces.Skip(1), appearance.IsStone ? MomentEffects.Crash : MomentEffects.TimberCrash));
    });

    /// <summary>Creates the template of what remains of a building, or returns null if nothing does.</summary>
    public Template? CreateRuin(string kind, BuildingAppearance appearance, float x, float z)
    {
        if (appearance.Ruin is not { } ruin)
            return null;

        // Generated while the level loads, when the space for the ruin is reserved, so that there is no delay when the
        // building falls.
        var fittedRuin = new Lazy<Mesh>(() => FitToGround(level.InSeason(ruin), appearance, level.GroundPosition(x, z)));
        return new Template($"Ruin of a {kind}", () =>
        {
            var debris = CreateDebris(fittedRuin.Value, appearance);
            debris.Add(new SceneObject("Scorched earth")
            {
                Components = { new Stain(level.Land, new Vector2(ScorchRadius), ScorchColor) },
            });
            return debris;
        });
    }

    /// <summary>Fits a ruin to the ground. Uneven ground would otherwise cover its flat parts.</summary>
    private Mesh FitToGround(Mesh ruin, BuildingAppearance appearance, Vector3 buildingPosition)
    {
        var rotation = Rotations.Euler(0, appearance.Turn, 0);
        var vertices = Array.ConvertAll(ruin.Vertices, vertex =>
        {
            var position = buildingPosition + Vector3.Transform(vertex.Position * appearance.Size, rotation);
            var rise = (level.Land.HeightAt(position.X, position.Z) - buildingPosition.Y) / appearance.Size;
            return vertex with { Position = vertex.Position + new Vector3(0, rise, 0) };
        });
        return new Mesh(ruin.Name, vertices, ruin.Indices);
    }

    private static SceneObject CreateDebris(Mesh mesh, BuildingAppearance appearance, SceneComponent? role = null)
    {
        var model = new SceneObject("Model")
        {
            Transform = { LocalEulerAngles = new Vector3(0, appearance.Turn, 0), LocalScale = new Vector3(appearance.Size) },
        };
        if (role is null)
        {
            // Permanent ruins count as ground, so they never count as hiding units.
            model.Components.Add(new MeshRenderer(mesh) { CastsShadow = false, Ground = GroundPart.Cover });
        }
        else
        {
            model.Components.Add(new MeshRenderer(mesh));
            model.Components.Add(role);
        }

        return new SceneObject { Children = { model } };
    }
}
