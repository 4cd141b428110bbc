using Content.Models;
using Game.Buildings;

namespace Content.Buildings;

/// <summary>
/// Of all empty plots only those draw the eye that can be built on now. On the others the ground is used for something
/// else meanwhile.
/// </summary>
/// <param name="promise">Shows what is to come.</param>
/// <param name="tenant">Has to go then.</param>
internal sealed class PlotInTurn(SceneObject promise, SceneObject tenant) : SceneComponent
{
    /// <summary>Of what lies there: it is mostly empty.</summary>
    private const float Corner = 0.3f;

    private static readonly Func<Mesh>[] Tenants =
        [static () => Meadow.Cow, static () => Meadow.Hay, static () => Meadow.CowWithCalf, static () => Homestead.WashingLine];

    private BuildingView? _building;

    /// <param name="number">Neighbours differ if theirs do.</param>
    public static SceneObject Tenant(int number)
    {
        var look = Tenants[number % Tenants.Length]();
        return new SceneObject("Tenant")
        {
            Transform = { LocalEulerAngles = new(0, number % Tenants.Length == 3 ? 8 : number * 67 % 140 - 70, 0) },
            Components = { new MeshRenderer(look), Around(look) },
        };
    }

    /// <summary>One walks round a cow, from its nose to its tail.</summary>
    private static NavigationObstacle Around(Mesh look)
    {
        var (size, middle) = (look.Bounds.Size, look.Bounds.Center);
        return new NavigationObstacle
        {
            Center = middle with { Y = 0 },
            Size = new Vector2(size.X, size.Z) - new Vector2(2 * Corner),
            Radius = Corner,
        };
    }

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        var isLocked = (_building ??= Object.GetInParents<BuildingView>()) is { IsLocked: true };
        (promise.Active, tenant.Active) = (!isLocked, isLocked);
    }
}
