using Game.Models.Character;
using Game.ObjectComponents.Buildings;
using Game.UiViews;

namespace Game.Systems.Buildings;

/// <summary>The stalls.</summary>
public interface ITradeTentAddedReactiveSystem
{
    /// <summary>Moves what the carrier has on his back to the shelves, as far as it fits.</summary>
    void DropFromCharacterStack(OcTradeTent tradeTent, CharacterView character, UiStorageErrorView? uiStorageErrorView);
}
