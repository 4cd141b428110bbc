using Game.Effects;
using Game.Tables;

namespace Game.World;

public enum ECurtain
{
    None,
    LoadingScreen,
    Clouds,
}

/// <summary>Removes the loading screen or the clouds that hide the level while it is loading.</summary>
public sealed class LevelTransition(SignalBus signalBus, GameData gameData, UiLoadingView uiLoadingView,
    UiLoadingClouds uiLoadingClouds)
{
    /// <summary>Shows the level.</summary>
    /// <returns>What has hidden the level until now.</returns>
    public ECurtain Open()
    {
        if (uiLoadingView.Object.Active)
        {
            uiLoadingView.FadeOut();
            return ECurtain.LoadingScreen;
        }

        if (!uiLoadingClouds.Object.Active)
            return ECurtain.None;

        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundLevelTransitionEnd));
        uiLoadingClouds.Open();
        return ECurtain.Clouds;
    }
}
