using Content.Models;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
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
    /// <summary>One walks round the middle of a plot, not through its cow.</summary>
    private const float Room = 0.75f;

    private static readonly Func<Mesh>[] Tenants =
        [static () => Meadow.Cow, static () => Meadow.Hay, static () => Meadow.CowWithCalf, static () => Homestead.WashingLine];

    private BuildingView? _building;

    /// <param name="number">Neighbours differ if theirs do.</param>
    public static SceneObject Tenant(int number) => new("Tenant")
    {
        Transform = { LocalEulerAngles = new(0, number % Tenants.Length == 3 ? 8 : number * 67 % 140 - 70, 0) },
        Components =
        {
            new MeshRenderer(Tenants[number % Tenants.Length]()),
            new NavigationObstacle { Radius = Room },
        },
    };

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        var isLocked = (_building ??= Object.GetInParents<BuildingView>()) is { IsLocked: true };
        (promise.Active, tenant.Active) = (!isLocked, isLocked);
    }
}
