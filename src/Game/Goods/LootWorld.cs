using System.Numerics;
using Engine.Composition;
using Engine.Loop;
using Engine.Navigation;
using Engine.Scenes;
using Engine.Ui;
using Game.Battle;
using Game.Buildings;
using Game.Effects;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <inheritdoc cref="ILootWorld"/>
public sealed class LootWorld(PoolController poolController, IGameCameraProvider cameraProvider, SignalBus signalBus,
    GameLoop loop, ICharactersController charactersController, IBattleController battleController,
    IUiPlayerResourcesViewPresenter resources, IUiCastleProgressViewPresenter castleProgress) : ILootWorld
{
    private const float FarthestGround = 10;

    /// <summary>Shares of the screen: where counters mostly are. Islands have none.</summary>
    private static readonly Vector2 UsualCounter = new(0.9f, 0.95f);

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();

    public CharacterView? Hero => charactersController.PlayerMain;

    public bool IsBattleWon => battleController.IsBattleWinInTravel;

    public Quaternion CameraRotation => cameraProvider.Camera.Rotation;

    public Vector3 OnGround(Vector3 point) =>
        _ground.TryNearest(point, FarthestGround, WalkableGround.AllAreas, out var nearest) ? nearest : point;

    public Vector3 GetCounterPoint(CurrencyData? currency)
    {
        var pixel = FindCounter(currency) is { } counter
            ? ToPixel(counter.TransformPoint(new Vector3(counter.Rect.Center, 0)))
            : cameraProvider.Camera.ScreenSize * UsualCounter;
        return cameraProvider.GetWorldPosition(pixel);
    }

    public void OnCounterReached(CurrencyData? currency)
    {
        if (currency is { IsXp: true })
            castleProgress.Pulse();
    }

    public void ShowGain(CurrencyAmount amount)
    {
        if (Hero.Exists())
            signalBus.Fire(SignalShowItemIndicator.Currency(amount, Hero.GetIndicatorSpawnPoint()));
    }

    public void ShowEffect(Template effect, Transform root, Vector3 position)
    {
        var shown = poolController.Spawn(effect, root, poolController.VfxDefaultLifeTime);
        if (shown is not null)
            shown.Transform.Position = position;
    }

    public bool IsHeard(Vector3 position) => charactersController.CheckPlayerMainDistancePosition(position);

    public void Release(LootAnimation item) => poolController.ReleaseLootAnimation(item);

    private static Vector2 ToPixel(Vector3 point) => new(point.X, point.Y);

    /// <summary>Its own icon, if it is in sight.</summary>
    private RectTransform? FindCounter(CurrencyData? currency)
    {
        if (currency is { HasXp: true })
            return castleProgress.CollectPoint;
        return currency is not null && resources.GetResourceItems().GetValueOrDefault(currency.Id) is { } item
            && item.Object.IsActiveInHierarchy
                ? item.ImageIcon.RectOf()
                : resources.CollectPointRect;
    }
}
