using Game.Ui;

namespace Game.UiViews;

/// <summary>The health bar of a unit or building.</summary>
public sealed class UiHealthBarIndicatorView : UiViewCanvasGroup
{
    private Tween? _punch;

    public Text TextHealth { get; set; } = null!;

    /// <summary>Name of the unit, for bars that aren't displayed next to it.</summary>
    public Text? TextName { get; set; }

    public Slider Slider { get; set; } = null!;

    /// <summary>Follows the other bar with a delay, so that the loss of health is visible.</summary>
    public Slider SliderLazy { get; set; } = null!;

    public TimedCall? HideTimer { get; set; }

    /// <summary>Whether the bar has a fixed position on the screen instead of following its unit.</summary>
    public bool StaysInPlace { get; init; }

    /// <summary>Position relative to the feet of the unit, in world units.</summary>
    public Vector3 OffsetFromFeet { get; set; }

    public void ShowEffectApplyDamage()
    {
        _punch?.Kill();
        Body.LocalScale = Vector3.One;
        _punch = Body.PunchScale(0.1f, 0.1f);
    }
}
