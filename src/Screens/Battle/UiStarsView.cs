using Game.Effects;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The stars won on an island.</summary>
public sealed class UiStarsView : UiView
{
    /// <summary>Seconds between two stars.</summary>
    public const float SpawnStarsDelay = 0.5f;

    /// <summary>The bright ones, each over its dark place.</summary>
    public List<Image> Stars { get; } = [];

    /// <param name="sound">Heard with each star, if they come one by one.</param>
    public void SetStarsCount(int value, SignalBus signalBus, SoundFxData? sound, bool showAnimation)
    {
        foreach (var star in Stars)
            star.Object.Active = false;
        for (var i = 0; i < Math.Min(Stars.Count, value); i++)
        {
            var star = Stars[i];
            if (!showAnimation)
            {
                star.Object.Active = true;
                continue;
            }

            Loop.Timers.AfterUnscaled(i * SpawnStarsDelay, () =>
            {
                LightUp(star);
                signalBus.Fire(new SignalPlaySoundFx(sound));
            }).EndWith(this);
        }
    }

    /// <param name="value">Which star, from 1; one too many is the last.</param>
    public void SetNextStarsActive(int value)
    {
        if (value > 0)
            LightUp(Stars[Math.Min(value, Stars.Count) - 1]);
    }

    private static void LightUp(Image star)
    {
        star.Object.Active = true;
        star.Transform.LocalScale = Vector3.Zero;
        star.Transform.PopTo(1).Unscaled();
    }
}
