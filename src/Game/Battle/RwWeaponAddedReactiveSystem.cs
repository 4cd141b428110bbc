/*
 * Runs the weapon stands of an island, from the offer to the reward and its renewal after a death.
 * Connect shows or hides a stand and ties the first offer to its zone; a respawn without the
 * reward can bring up the second offer. Both offers end in Grant, which records the reward in the
 * stand's HasReward. OnRespawned reads that flag to equip the hero again, so the stand, not the
 * hero, remembers what was won.
 */
using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Units;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.Battle;

/// <summary>Stands that offer the hero a better weapon. He keeps it until he leaves the island, even if he dies.</summary>
public sealed class RwWeaponAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    ICharactersController charactersController,
    IBuildingsProvider buildingsProvider,
    ISceneController sceneController,
    IUpgradeSequenceController upgradeSequenceController,
    PoolController poolController,
    IUiLevelNumberViewPresenter levelNumberView,
    IUiWeaponRewardPresenter weaponOffer,
    IUiWeaponRewardPresenterFinishIn lastWeaponOffer)
    : ABuildingRoleSystem(gameContext, GameMatcher.RwWeapon), IInitializeSystem
{
    private const float WeaponEffectSeconds = 2;

    public void Initialize()
    {
        // It doesn't matter which of the two offers was accepted: both lead to the same grant.
        weaponOffer.OnReward.Merge(lastWeaponOffer.OnReward).Subscribe(Grant);
        lastWeaponOffer.OnCloseWithOutReward
            .Subscribe(_ => signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialEventDeath)));
        charactersController.OnRespawnMainCharacter.Subscribe(OnRespawned);
    }

    protected override void Connect(GameEntity entity)
    {
        var building = entity.Building;
        Show(entity, sceneController.IsTravelLevel && building.Level > 0);
        if (!sceneController.IsTravelLevel)
        {
            // At home the stand stays hidden; a level change could bring its model back, so it is
            // hidden again after each one.
            building.OnLevelChange.Subscribe(_ => Show(entity, false)).EndWith(building);
        }
        else if (entity.RwWeapon.Data.ActivateTriggerZone is { } zone)
        {
            weaponOffer.OpenWithin(zone, entity, lastWeaponOffer, signalBus);

            // Without its zone, the weapon can't be taken any more, but it would still be highlighted.
            signalBus.OnVictory(() => Show(entity, false)).EndWith(building);
        }
    }

    /// <summary>
    /// Switches the zone and the model together. Hiding sets only the view to level 0; the level to
    /// show again is read from the building.
    /// </summary>
    private static void Show(GameEntity entity, bool isShown)
    {
        var building = entity.Building;
        entity.RwWeapon.Data.ActivateTriggerZone?.Object.Active = isShown;
        if (isShown)
            building.LevelView.SetLevel(building.Level);
        else if (building.LevelView.CurrentLevel != 0)
            building.LevelView.SetLevel(0);
    }

    private void Grant(GameEntity entity)
    {
        // Set before the hero is looked up: if he is dead at this moment, OnRespawned still finds
        // the flag and gives him the weapon.
        entity.RwWeapon.Data.HasReward = true;
        Show(entity, false);
        if (charactersController.PlayerMain is not { } hero || !hero.Exists())
            return;

        GiveWeapon(hero, entity.RwWeapon.Data);
        hero.ApplyAnimationTrigger(UnitAnimations.BuffGet);
    }

    private void OnRespawned(CharacterView hero)
    {
        // Level 0 means that the stand isn't built, so there is nothing to give or to offer.
        if (buildingsProvider.GetRwWeapon() is not { } entity || entity.Building.Level == 0)
            return;

        if (entity.RwWeapon.Data.HasReward)
        {
            // The respawned hero gets weapon and bonuses again, without the animation that
            // accompanies the first grant.
            GiveWeapon(hero, entity.RwWeapon.Data);
        }
        else if (sceneController.IsTravelLevel && levelNumberView.DefeatTimerTween is null
            && !charactersController.IsBattleDecided)
        {
            lastWeaponOffer.Open(entity);
        }
    }

    /// <summary>
    /// Gives the weapon and its bonuses to the hero. The bonuses are based on his upgrade level, so that they don't add up
    /// each time he respawns.
    /// </summary>
    private void GiveWeapon(CharacterView hero, OcRwWeapon stand)
    {
        AddBonus(hero, EUpgradeSequenceType.Damage, OcRwWeapon.AttackIncrementPercent);
        AddBonus(hero, EUpgradeSequenceType.Health, OcRwWeapon.HealthIncrementPercent);
        if (stand.WeaponData is { } weapon)
            hero.SetDefaultWeapon(weapon);
        // The weapon effect is spawned with a duration, the buff effect without one.
        poolController.Spawn(hero.CharacterData?.GetWeaponVfx, hero.Transform, WeaponEffectSeconds);
        poolController.Spawn(hero.CharacterData?.BuffVfx, hero.BuffRoot);
    }

    private void AddBonus(CharacterView hero, EUpgradeSequenceType type, float percent)
    {
        if (hero.CharacterData is not { } kind)
            return;

        // Without an upgrade record, the basic value of his character data is the starting point.
        var upgrade = hero.UpgradeSequenceDtoList.Find(record => record.Type == type);
        var value = upgrade is null
            ? kind.GetValue(type, out _)
            : upgradeSequenceController.GetCurrentApplyValue(upgrade, kind);
        // From a value of 200, a bonus of 30 percent gives 200 * 1.3 = 260. The next respawn
        // starts from 200 again and not from 260.
        hero.SetUpgradeSequenceType(type, value * (1 + percent * 0.01f));
    }
}
