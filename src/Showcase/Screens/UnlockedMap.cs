/*
 * Exhibits the map unlock view together with its presenter, relying wholly on inherited behaviour.
 */
using Game.UiViews;

namespace Showcase.Screens;

public sealed class UnlockedMap : PresenterExhibit<UiUnlockMapView, UiUnlockMapViewPresenter>;
