using Game.Effects;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game.Goods;

/// <inheritdoc cref="ILootWorld"/>
public sealed class LootWorld(
    PoolController poolController,
    IGameCameraProvider cameraProvider,
    SignalBus signalBus,
    GameLoop loop,
    ICharactersController charactersController,
    IBattleController battleController,
    IUiPlayerResourcesViewPresenter resources,
    IUiCastleProgressViewPresenter castleProgress) : ILootWorld
{
    private const float MaxGroundDistance = 10;

    /// <summary>
    /// Centre of the area around the hero's face that items avoid, above his feet, and half the height of this area.
    /// </summary>
    private const float FaceCentreHeight = 1.25f, FaceHalfHeight = 0.85f;

    /// <summary>Half the width of this area, and the distance from its centre at which items start to move aside.</summary>
    private const float FaceHalfWidth = 0.62f, AvoidanceDistance = 1;

    /// <summary>Distance behind the hero at which items no longer move aside, since he covers them.</summary>
    private const float CoveredDistance = 0.4f;

    /// <summary>Position of the counters in fractions of the screen, for islands, where they aren't shown.</summary>
    private static readonly Vector2 DefaultCounterPosition = new(0.9f, 0.95f);

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();

    public CharacterView? Hero => charactersController.PlayerMain;

    public bool IsBattleWon => battleController.IsBattleWinInTravel;

    public Quaternion CameraRotation => cameraProvider.Camera.Rotation;

    public Vector3 BesideHero(Vector3 place)
    {
        if (!Hero.Exists())
            return place;

        var camera = cameraProvider.Camera;
        var toCamera = Quaternion.Inverse(camera.Rotation);
        var face = Vector3.Transform(Hero.Transform.Position + new Vector3(0, FaceCentreHeight, 0) - camera.Position, toCamera);
        var seen = Vector3.Transform(place - camera.Position, toCamera);
        if (seen.Z <= 0 || seen.Z > face.Z + CoveredDistance)
            return place;

        // Projected to the distance of the face.
        var nearer = seen.Z / face.Z;
        var x = seen.X / nearer - face.X;
        var y = (seen.Y / nearer - face.Y) / FaceHalfHeight;
        if (MathF.Abs(y) >= 1 || MathF.Abs(x) >= AvoidanceDistance)
            return place;

        var width = FaceHalfWidth * (1 - y * y) * Math.Min(1, (face.Z + CoveredDistance - seen.Z) / CoveredDistance);
        var sideOffset = MathF.CopySign(width * (1 - MathF.Abs(x) / AvoidanceDistance), x) * nearer;
        return place + Vector3.Transform(new Vector3(sideOffset, 0, 0), camera.Rotation);
    }

    public Vector3 GetGroundPosition(Vector3 point) =>
        _ground.TryNearest(point, MaxGroundDistance, WalkableGround.AllAreas, out var nearest) ? nearest : point;

    public Vector3 GetCounterPoint(CurrencyData? currency)
    {
        var pixel = FindCounter(currency) is { } counter
            ? ToPixel(counter.GetHintPosition(Side.Center))
            : cameraProvider.Camera.ScreenSize * DefaultCounterPosition;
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

    public void ShowEffect(Template effect, Transform root, Vector3 position) =>
        poolController.Spawn(effect, root, poolController.VfxDefaultLifeTime)?.Transform.Position = position;

    public bool IsAudible(Vector3 position) => charactersController.CheckPlayerMainDistancePosition(position);

    public void Release(LootAnimation item) => poolController.ReleaseLootAnimation(item);

    private static Vector2 ToPixel(Vector3 point) => new(point.X, point.Y);

    /// <summary>Returns the icon of the currency if it is visible, or else the general target for flying items.</summary>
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
