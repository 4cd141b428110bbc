using Content.Clips;
using Game.Units;

namespace Content.Moments;

/// <summary>
/// A red ring on the ground that shows the radius of the next blow. It is full when the blow lands, so that the player
/// can get away in time.
/// </summary>
public sealed class BlowWarning(StateAnimator animator, float radius) : SceneComponent
{
    private static readonly Color WarningColor = Color.Hex("#FF2A2A");

    private readonly SceneObject _ring = new("Threat")
    {
        Active = false,
        Transform = { LocalPosition = new Vector3(0, 0.08f, 0) },
        Components = { CreateLight(radius, hole: 0.9f, WarningColor) },
        Children =
        {
            new SceneObject("Filling")
            {
                Components =
                {
                    CreateLight(radius, hole: 0.01f, WarningColor.WithAlpha(0.4f), new Curve { { 0, 0.1f }, { 1, 1 } }),
                },
            },
        },
    };

    protected override void OnStart()
    {
        Object.Add(_ring);
        animator.EventReached += clipEvent =>
        {
            if (clipEvent.Name is BattleClips.WeaponRaised or AnimationHelper.AttackEvent)
                ShowWarning(clipEvent.Name == BattleClips.WeaponRaised);
        };
    }

    private void ShowWarning(bool isRaised)
    {
        _ring.Active = isRaised;

        // The attacker stands still meanwhile. Otherwise the ring would follow those who try to get away.
        Get<NavigationAgent>()?.IsStopped = isRaised;
    }

    private static SoftLight CreateLight(float radius, float hole, Color color, Curve? growth = null) => new()
    {
        Size = new Vector2(radius),
        Hole = hole,
        Color = color,
        Seconds = BattleClips.CrushWarning,
        Strength = new Curve { { 0, 0 }, { 0.12f, 1 } },
        Growth = growth ?? new Curve { { 0, 1 } },
        // Not additive, so that it stays red on white stone.
        Shine = 0,
        Softness = 0.3f,
    };
}
