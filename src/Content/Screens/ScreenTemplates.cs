/*
 * Registers a template for each listed screen under a path that is derived from the type of its
 * view. AddTo passes on the factory methods without calling them, so a screen's tree is built when
 * its template runs the factory. The return type of a factory is thus part of its registration:
 * changing it changes the path, and two factories with the same return type would get the same
 * path.
 */
using Game.Ui;

namespace Content.Screens;

/// <summary>Adds every screen to the assets, under the name of its view. The level's installers find it by that name.</summary>
public static class ScreenTemplates
{
    public static void AddTo(Assets assets)
    {
        // The compiler infers T from the return type of the method, so no type argument is needed.
        Add(Hud.Level);
        Add(Hud.Resources);
        Add(Hud.RunningBuff);
        Add(Hud.SettingsButton);
        Add(Hud.IslandHeading);
        Add(Celebrations.LevelUp);
        Add(BuildingScreens.UpgradeCard);
        Add(BarracksScreen.Barracks);
        Add(CraftScreen.Recipes);
        Add(BuildingCard.Card);
        Add(LessonsScreen.Lessons);
        Add(TrainingScreen.Training);
        Add(TownScreens.Buildings);
        Add(TownScreens.Soldiers);
        Add(TownScreens.NewBuilding);
        Add(NotEnoughScreen.Offer);
        Add(RewardScreens.Chest);
        Add(RewardScreens.AdWarning);
        Add(ExchangeScreens.Market);
        Add(ExchangeScreens.Amount);
        Add(ExchangeScreens.WholeStocks);
        Add(WarehouseScreens.Piles);
        Add(WarehouseScreens.OpenButton);
        Add(Hints.Bubbles);
        Add(Hints.PointingHand);
        Add(Hints.HowToWalk);
        Add(RewardScreens.HarvestBoost);
        Add(RewardScreens.Porter);
        Add(BattleScreens.Victory);
        Add(BattleScreens.Defeat);
        Add(TravelScreens.Start);
        Add(MapScreens.Map);
        Add(MapScreens.Unlocked);
        Add(TravelScreens.Journey);
        Add(IslandHelpScreens.Ballista);
        Add(IslandHelpScreens.Recruits);
        Add(IslandHelpScreens.LastRecruits);
        Add(IslandHelpScreens.Weapon);
        Add(IslandHelpScreens.LastWeapon);
        Add(SideScreens.Rescue);
        Add(SideScreens.Victory);
        Add(SideScreens.FreeShot);
        Add(SideScreens.Recruiting);
        Add(OrderScreens.Orders);
        Add(Indicators.All);
        Add(MissionCard.Missions);
        Add(BottomBar.Buttons);
        Add(NewsScreens.Received);
        Add(NewsScreens.NewFeature);
        Add(CelebrationScreen.Celebration);
        Add(SpeedUpScreens.Faster);
        Add(SpeedUpScreens.NotEnough);
        Add(DailyScreens.Activity);
        Add(DailyScreens.OpenButton);
        Add(ShopScreens.Shop);
        // OfferScreens.Tile isn't registered, since it is an entry within the shop and not a
        // screen.
        Add(OfferScreens.Popup);
        Add(OfferScreens.Icons);
        Add(OfferScreens.GoodsButton);
        Add(HeroScreens.Equipment);
        Add(ItemScreens.Item);
        Add(ItemScreens.Disassembly);
        Add(MergeScreen.Merge);
        Add(RatingScreens.RateUs);
        Add(ConsoleScreen.Console);
        Add(ConsoleScreen.Indication);
        Add(ConsoleScreen.Banner);
        Add(SettingsScreens.Settings);
        Add(SettingsScreens.ChooseSave);
        Add(Messages.Note);
        Add(Messages.Question);
        Add(Messages.NotSaved);
        Add(Effects.Canvas);
        Add(TargetArrows.Tutorial);
        Add(TargetArrows.Common);

        // For OfferScreens.Popup, T is UiOfferPopupContainerView: the path comes from
        // ScreenPath.Of for that type, and the template is named "UiOfferPopupContainerView". The
        // constraint is needed for Object, which hands the template the root of the tree instead
        // of the view.
        void Add<T>(Func<T> create) where T : SceneComponent => assets.Add(ScreenPath.Of<T>(),
            new Template<T>(typeof(T).Name, () => create().Object));
    }
}
