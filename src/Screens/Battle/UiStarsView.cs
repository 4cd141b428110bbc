using Game.Effects;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The stars that the player has won on an island.</summary>
public sealed class UiStarsView : UiView
{
    /// <summary>Seconds between two stars.</summary>
    public const float SpawnStarsDelay = 0.5f;

    /// <summary>The images of the stars that were won, each in front of an empty one.</summary>
    public List<Image> Stars { get; } = [];

    /// <param name="sound">Played with each star if the stars are animated.</param>
    public void SetStarsCount(int count, SignalBus signalBus, SoundFxData? sound, bool showAnimation)
    {
        foreach (var star in Stars)
            star.Object.Active = false;
        count = Math.Min(Stars.Count, count);
        if (!showAnimation)
        {
            foreach (var star in Stars.Take(count))
                star.Object.Active = true;
            return;
        }

        AnimationUtils.IntervalCallBack(count, SpawnStarsDelay, index =>
        {
            ShowStar(Stars[index]);
            signalBus.Fire(new SignalPlaySoundFx(sound));
        }).EndWith(this);
    }

    /// <param name="number">Number of the star, starting at 1. Larger numbers mean the last star.</param>
    public void SetNextStarsActive(int number)
    {
        if (number > 0)
            ShowStar(Stars[Math.Min(number, Stars.Count) - 1]);
    }

    private static void ShowStar(Image star)
    {
        star.Object.Active = true;
        star.Transform.LocalScale = Vector3.Zero;
        star.Transform.PopTo(1).Unscaled();
    }
}
