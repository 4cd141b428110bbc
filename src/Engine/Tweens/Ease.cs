namespace Engine.Tweens;

/// <summary>
/// How a change is spread over its time. The numbers are stored in clips, so they stay as they are.
/// <see cref="Unset"/> and the two reserved names behave like <see cref="OutQuad"/>.
/// </summary>
public enum Ease : byte
{
    Unset,
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InElastic,
    OutElastic,
    InOutElastic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
    Flash,
    InFlash,
    OutFlash,
    InOutFlash,
    ReservedZero,
    ReservedCustom,
}
