namespace Game.Ui;

/// <summary>Animations that several screens use.</summary>
public static class AnimationUtils
{
    /// <summary>
    /// Enlarges a value briefly, to draw attention to it after the player has changed it. Its normal scale is 1.
    /// </summary>
    public static Tween DoPunchScaleAnimation(this Transform transform)
    {
        // After quick clicks, the value would otherwise stay as large as it was in the middle of the last animation.
        transform.KillTweens();
        transform.LocalScale = Vector3.One;
        return transform.PunchScale(amount: 0.2f, seconds: 0.3f).Unscaled();
    }

    /// <summary>Counts a number up or down to its new value.</summary>
    public static Tween SetUiTextAnimation(this Text text, long initValue, long endValue, float seconds) =>
        Change.Value(initValue, endValue, seconds, value => text.Value = value.ToFormatNumber()).EndWith(text);

    /// <summary>Calls a method several times, starting in the next frame. This also works while the game is paused.</summary>
    /// <param name="callback">Gets the number of previous calls.</param>
    public static Sequence IntervalCallBack(int count, float interval, Action<int> callback)
    {
        var sequence = new Sequence().Unscaled();
        for (var i = 0; i < count; i++)
        {
            var index = i;
            sequence.CallAt(i * interval, () => callback(index));
        }

        return sequence;
    }
}
