using Content.Models;
using Game.Buildings;

namespace Content.Buildings;

/// <summary>
/// An empty plot. Only plots that can be built on attract attention. Until then, the ground is used for something else, such
/// as a grazing cow.
/// </summary>
/// <param name="offer">Shown when the plot can be built on.</param>
/// <param name="tenant">Shown before that.</param>
internal sealed class EmptyPlot(SceneObject offer, SceneObject tenant) : SceneComponent
{
    /// <summary>Radius of the obstacle's corners, in world units. The corners of the bounds are mostly empty.</summary>
    private const float CornerRadius = 0.3f;

    private static readonly Func<Mesh>[] Tenants =
        [static () => Meadow.Cow, static () => Meadow.Hay, static () => Meadow.CowWithCalf, static () => Homestead.WashingLine];

    private const int WashingLineIndex = 3;

    private BuildingView? _building;

    /// <param name="number">Selects the object, so that neighbouring plots look different.</param>
    public static SceneObject CreateTenant(int number)
    {
        var index = number % Tenants.Length;
        var mesh = Tenants[index]();

        // The remainder makes the rotation look random. The washing line always faces the camera.
        var rotation = index == WashingLineIndex ? 8 : number * 67 % 140 - 70;
        return new SceneObject("Tenant")
        {
            Transform = { LocalEulerAngles = new(0, rotation, 0) },
            Components = { new MeshRenderer(mesh), CreateObstacle(mesh) },
        };
    }

    /// <summary>Creates an obstacle with the size of the object.</summary>
    private static NavigationObstacle CreateObstacle(Mesh mesh)
    {
        var size = mesh.Bounds.Size;
        return new NavigationObstacle
        {
            Center = mesh.Bounds.Center with { Y = 0 },
            Size = new Vector2(size.X, size.Z) - new Vector2(2 * CornerRadius),
            Radius = CornerRadius,
        };
    }

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        _building ??= Object.GetInParents<BuildingView>();
        var isLocked = _building is { IsLocked: true };
        offer.Active = !isLocked;
        tenant.Active = isLocked;
    }
}
