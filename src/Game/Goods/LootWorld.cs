using Game.Effects;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <inheritdoc cref="ILootWorld"/>
public sealed class LootWorld(
    PoolController poolController,
    IGameCameraProvider gameCameraProvider,
    SignalBus signalBus,
    GameLoop loop,
    ICharactersController charactersController,
    IBattleController battleController,
    IUiPlayerResourcesViewPresenter playerResources,
    IUiCastleProgressViewPresenter castleProgress) : ILootWorld
{
    private const float MaxGroundDistance = 10;

    /// <summary>Height above the hero's feet of the centre of the area around his face, which items avoid.</summary>
    private const float FaceCentreHeight = 1.25f;

    /// <summary>Half the height of the area around the hero's face.</summary>
    private const float FaceHalfHeight = 0.85f;

    /// <summary>Half the width of the area around the hero's face.</summary>
    private const float FaceHalfWidth = 0.62f;

    /// <summary>Horizontal distance from the centre of the face at which items start to move aside.</summary>
    private const float AvoidanceDistance = 1;

    /// <summary>Distance behind the hero at which items no longer move aside, since he covers them.</summary>
    private const float CoveredDistance = 0.4f;

    /// <summary>Position of the counters in fractions of the screen, for islands, where they aren't shown.</summary>
    private static readonly Vector2 DefaultCounterPosition = new(0.9f, 0.95f);

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();

    public CharacterView? Hero => charactersController.PlayerMain;

    public bool IsBattleWon => battleController.IsBattleWinInTravel;

    public Quaternion CameraRotation => gameCameraProvider.Camera.Rotation;

    public Vector3 GetPositionBesideHero(Vector3 position)
    {
        if (!Hero.Exists())
            return position;

        // Face and item as seen from the camera: right, up and forward.
        var camera = gameCameraProvider.Camera;
        var toCamera = Quaternion.Inverse(camera.Rotation);
        var facePosition = Hero.Transform.Position + new Vector3(0, FaceCentreHeight, 0);
        var face = Vector3.Transform(facePosition - camera.Position, toCamera);
        var item = Vector3.Transform(position - camera.Position, toCamera);
        if (item.Z <= 0 || item.Z > face.Z + CoveredDistance)
            return position;

        // Offset from the face after the item was projected to the same distance from the camera. The height is relative to
        // the area around the face, from -1 to 1.
        var depthRatio = item.Z / face.Z;
        var x = item.X / depthRatio - face.X;
        var relativeHeight = (item.Y / depthRatio - face.Y) / FaceHalfHeight;
        if (MathF.Abs(relativeHeight) >= 1 || MathF.Abs(x) >= AvoidanceDistance)
            return position;

        // The area is narrower above and below the face. Behind the hero, it shrinks until he covers the item.
        var widthAtHeight = FaceHalfWidth * (1 - relativeHeight * relativeHeight);
        var visibleFraction = Math.Min(1, (face.Z + CoveredDistance - item.Z) / CoveredDistance);
        var avoidedWidth = widthAtHeight * visibleFraction;

        // The closer the item is to the face, the further it moves aside.
        var distanceAside = avoidedWidth * (1 - MathF.Abs(x) / AvoidanceDistance);
        var sideOffset = MathF.CopySign(distanceAside, x) * depthRatio;
        return position + Vector3.Transform(new Vector3(sideOffset, 0, 0), camera.Rotation);
    }

    public Vector3 GetGroundPosition(Vector3 point)
    {
        var isFound = _ground.TryFindNearest(point, MaxGroundDistance, WalkableGround.AllAreas, out var groundPosition);
        return isFound ? groundPosition : point;
    }

    public Vector3 GetCounterPoint(CurrencyData? currency)
    {
        var pixel = FindCounter(currency) is { } counter
            ? ToPixel(counter.GetHintPosition(Side.Center))
            : gameCameraProvider.Camera.ScreenSize * DefaultCounterPosition;
        return gameCameraProvider.GetWorldPosition(pixel);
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

    public void ShowEffect(Template effect, Transform root, Vector3 position) =>
        poolController.Spawn(effect, root, poolController.VfxDefaultLifeTime)?.Transform.Position = position;

    public bool IsAudible(Vector3 position) => charactersController.CheckPlayerMainDistancePosition(position);

    public void Release(LootAnimation item) => poolController.ReleaseLootAnimation(item);

    private static Vector2 ToPixel(Vector3 point) => new(point.X, point.Y);

    /// <summary>
    /// Returns the target for experience, or the icon of the currency. If that isn't visible, returns the general target for
    /// flying items.
    /// </summary>
    private RectTransform? FindCounter(CurrencyData? currency)
    {
        if (currency is { HasXp: true })
            return castleProgress.CollectPoint;

        var item = currency is null ? null : playerResources.GetResourceItems().GetValueOrDefault(currency.Id);
        return item is { Object.IsActiveInHierarchy: true }
            ? item.ImageIcon.RectOf()
            : playerResources.CollectPointRect;
    }
}
