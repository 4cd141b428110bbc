/*
 * Uncovers the level by closing whichever cover is active, and tells the caller which one it was.
 */
using Engine.Composition;
using Game.Settings;
using Game.Settings.Tables;
using Game.Signals;
using Game.UiViews;

namespace Game.Controllers.Levels;

public enum ECurtain
{
    None,
    LoadingScreen,
    Clouds,
}

/// <summary>What hides a level while it is being made.</summary>
public sealed class LevelCurtain(SignalBus signalBus, GameData gameData, UiLoadingView uiLoadingView,
    UiLoadingClouds uiLoadingClouds)
{
    /// <returns>What was closed.</returns>
    public ECurtain Open()
    {
        // The loading screen is checked first. If both covers are active, only it fades out,
        // without the sound, and this call leaves the clouds alone.
        if (uiLoadingView.Object.Active)
        {
            uiLoadingView.FadeOut();
            return ECurtain.LoadingScreen;
        }

        if (!uiLoadingClouds.Object.Active)
            return ECurtain.None;
        signalBus.Fire(new SignalPlaySoundFx(gameData.GetDataBase<SoundData>().SoundLevelTransitionEnd));
        uiLoadingClouds.Open();
        return ECurtain.Clouds;
    }
}
