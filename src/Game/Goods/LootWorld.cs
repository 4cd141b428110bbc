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

    /// <summary>From his feet to the middle of what is kept clear, and from there to its upper end.</summary>
    private const float FaceHeight = 1.25f, FaceRoom = 0.85f;

    /// <summary>Half the width that is kept clear, and from where on things are turned aside.</summary>
    private const float FaceWidth = 0.62f, AsideFrom = 1;

    /// <summary>So far behind him things may draw near: he hides them.</summary>
    private const float BehindHim = 0.4f;

    /// <summary>Shares of the screen: where counters mostly are. Islands have none.</summary>
    private static readonly Vector2 UsualCounter = new(0.9f, 0.95f);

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
        var face = Vector3.Transform(Hero.Transform.Position + new Vector3(0, FaceHeight, 0) - camera.Position, toCamera);
        var seen = Vector3.Transform(place - camera.Position, toCamera);
        if (seen.Z <= 0 || seen.Z > face.Z + BehindHim)
            return place;
        // Where it would be if it were as far away as he.
        var nearer = seen.Z / face.Z;
        var (x, y) = (seen.X / nearer - face.X, (seen.Y / nearer - face.Y) / FaceRoom);
        if (MathF.Abs(y) >= 1 || MathF.Abs(x) >= AsideFrom)
            return place;
        var width = FaceWidth * (1 - y * y) * Math.Min(1, (face.Z + BehindHim - seen.Z) / BehindHim);
        var aside = MathF.CopySign(width * (1 - MathF.Abs(x) / AsideFrom), x) * nearer;
        return place + Vector3.Transform(new Vector3(aside, 0, 0), camera.Rotation);
    }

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
