/*
 * Measures how much of an island's enemy strength has fallen, turns that into stars, and keeps
 * account of what the player gains on the way. The level start fixes the enemies' total maximum
 * health. Counted deaths and destroyed buildings then pass through ChangeHealth, which publishes
 * the progress and, when a further limit is reached, the new number of stars. Gains arrive through
 * a separate subscription, which opens when preparation is complete and ends with
 * StopCollectResource. The reward methods combine island index, stars and gains as they stand at
 * the moment of the call.
 */
using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Goods;
using Game.Rewards;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Battle;

/// <inheritdoc/>
/// <remarks>Only active on islands.</remarks>
public sealed class ProgressBattleController(
    SignalBus signalBus,
    GameData gameData,
    ISceneController sceneController,
    ICharactersController charactersController,
    ITargetBuildingProvider targetBuildingProvider,
    IBuildingsProvider buildingsProvider,
    ICurrencyController currencyController,
    ILootCollectionsProvider lootCollectionsProvider) : IProgressBattleController, IInitialize
{
    /// <summary>Progress needed for the first, second and third star, in percent.</summary>
    private static readonly float[] StarsLimit = [25, 50, 100];

    private readonly Subject<float> _onUpdateProgress = new();
    private readonly Subject<int> _onUpdateStarsCount = new();
    private readonly Dictionary<string, long> _collectedResources = [];
    private readonly List<CurrencyAmount> _collectedResourcesCache = [];
    private readonly List<CurrencyAmount> _collectedResourcesWithRewardCache = [];
    private IDisposable? _gainSubscription;
    private int _islandIndex;
    private float _startEnemyHealth;
    private float _currentEnemyHealth;
    /// <summary>
    /// The highest number reached so far. Only ChangeHealth writes it, and only upwards.
    /// </summary>
    private int _starsCount;

    public Observable<float> OnUpdateProgress => _onUpdateProgress;

    public Observable<int> OnUpdateStarsCount => _onUpdateStarsCount;

    private IslandsData Islands => gameData.GetDataBase<IslandsData>();

    public void Initialize()
    {
        if (!sceneController.IsTravelLevel)
            return;

        signalBus.Subscribe<SignalLevelStart>(level =>
        {
            _islandIndex = level.LevelIndex;
            _currentEnemyHealth = SumEnemyHealth();
            _startEnemyHealth = _currentEnemyHealth;
        });

        // Gains aren't counted earlier, since the player first receives what was still on its way at home.
        signalBus.Subscribe<SignalLevelPrepareComplete>(() =>
            _gainSubscription = currencyController.OnCurrencyAdd.Subscribe(CountGain));
        signalBus.Subscribe<SignalCharacterDeath>(signal =>
        {
            // Revived enemies count only once. Otherwise, the progress could reach 100 percent although enemies are left.
            if (signal.CharacterView is { IsEnemy: true, IsRevived: false })
                ChangeHealth(-signal.CharacterView.MaxHealth);
        });
        signalBus.Subscribe<SignalBuildingDestroyInProcess>(signal =>
        {
            var building = buildingsProvider.GetBuildingViewByGuid(signal.Guid);
            // A guid that leads to no building, or to one without a target, changes nothing.
            if (building is { HasEntity: true, Entity.HasBuildingTarget: true }
                && building.Entity.BuildingTarget.Data is { IsNonDestructible: false } target)
            {
                ChangeHealth(-target.MaxHealth);
            }
        });
    }

    /// <summary>
    /// With 400 health at the start and 300 left, this is (1 - 300 / 400) * 100 = 25. While the
    /// starting total is 0, the result is 0, which avoids a division by zero.
    /// </summary>
    public float GetCurrentProgress() =>
        _startEnemyHealth > 0 ? (1 - _currentEnemyHealth / _startEnemyHealth) * 100 : 0;

    public int GetCurrentStarsCount() => _starsCount;

    /// <summary>
    /// Removes the remaining health. The last enemy may not have been counted yet, and rounding errors are possible.
    /// </summary>
    public void Complete() => ChangeHealth(-MathF.Max(_currentEnemyHealth, 0));

    public IReadOnlyList<CurrencyAmount> GetCollectedResources()
    {
        _collectedResourcesCache.Clear();
        foreach (var (id, amount) in _collectedResources)
            _collectedResourcesCache.Add(new CurrencyAmount(currencyController.GetCurrencyDataById(id), amount));
        return _collectedResourcesCache;
    }

    public IReadOnlyList<CurrencyAmount> GetCollectedResourcesWithReward()
    {
        // Needs a list of its own, because GetCollectedResources, called below, refills the other
        // one.
        var resources = _collectedResourcesWithRewardCache;
        resources.Clear();
        foreach (var reward in GetRewardFromLevel())
        {
            // A reward of 50 and a gain of 20 in the same currency become one entry of 70.
            resources.Add(new CurrencyAmount(reward.Currency,
                reward.Amount + _collectedResources.GetValueOrDefault(reward.Id)));
        }

        foreach (var gain in GetCollectedResources())
        {
            // Gains whose currency is already among the rewards were added above; a second entry
            // would count them twice.
            if (resources.TrueForAll(resource => resource.Id != gain.Id))
                resources.Add(gain);
        }

        return resources;
    }

    public IReadOnlyList<CurrencyAmount> GetRewardFromLevel() =>
        Islands.GetRewardByStarsCount(_islandIndex, _starsCount) ?? [];

    /// <summary>
    /// Has to run before rewards are paid out, or they would be counted as gains. What was
    /// collected until then stays readable.
    /// </summary>
    public void StopCollectResource() => _gainSubscription?.Dispose();

    public void GetLootCollectionReward(out List<KeyValuePair<string, int>>? rewardItems,
        out List<CurrencyAmount>? rewardCurrencies)
    {
        rewardItems = null;
        rewardCurrencies = null;
        // Beyond the last row there is no scheme, so both lists stay null, whereas the star
        // rewards fall back to the last row.
        if (Islands.GetSchemeByIndex(_islandIndex) is { RewardLootCollection.Length: > 0 } island)
        {
            lootCollectionsProvider.GetRewardsFromLootCollection(island.RewardLootCollection, out rewardItems,
                out rewardCurrencies);
        }
    }

    private void CountGain(CurrencyAmount gain) =>
        _collectedResources[gain.Id] = _collectedResources.GetValueOrDefault(gain.Id) + gain.Amount;

    /// <summary>
    /// Uses maximum health, as the subtractions do. A wounded enemy therefore doesn't move the
    /// progress until it falls.
    /// </summary>
    private float SumEnemyHealth() =>
        targetBuildingProvider.GetEnemyTarget(isEnemy: true).Sum(static target => target.MaxHealth)
        + charactersController.Enemies.Sum(static enemy => enemy.MaxHealth);

    /// <summary>
    /// Reaching a limit exactly is enough: 50 percent passes 25 and 50 and gives 2 stars.
    /// </summary>
    private int CountStars() => StarsLimit.Count(limit => GetCurrentProgress() >= limit);

    private void ChangeHealth(float change)
    {
        _currentEnemyHealth += change;
        _onUpdateProgress.OnNext(GetCurrentProgress());
        var stars = CountStars();
        // A jump from 20 to 60 percent raises the count from 0 to 2 with one notification and one
        // sound.
        if (stars <= _starsCount)
            return;

        _starsCount = stars;
        _onUpdateStarsCount.OnNext(stars);
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundStarApply));
    }
}
