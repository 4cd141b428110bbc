using Game.Ui;

namespace Game.UiViews;

/// <summary>How much life somebody has left.</summary>
public sealed class UiHealthBarIndicatorView : UiViewCanvasGroup
{
    private Tween? _punch;

    public Text TextHealth { get; set; } = null!;

    /// <summary>Where it isn't seen beside its unit.</summary>
    public Text? TextName { get; set; }

    public Slider Slider { get; set; } = null!;

    /// <summary>Follows a little later, so that a blow can be seen.</summary>
    public Slider SliderLazy { get; set; } = null!;

    public TimedCall? HideTimer { get; set; }

    /// <summary>It has its own place on the screen, wherever its unit goes.</summary>
    public bool StaysInPlace { get; init; }

    public void ShowEffectApplyDamage()
    {
        _punch?.Kill();
        Body.LocalScale = Vector3.One;
        _punch = Body.PunchScale(0.1f, 0.1f);
    }
}
