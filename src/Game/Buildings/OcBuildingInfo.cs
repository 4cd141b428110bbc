/*
 * Opens a card for a building and keeps camera, input, hero and bots in step with it. ShowInfo
 * hands the card two callbacks: one switches the scene to the presentation, the other switches it
 * back and then calls the caller's own callback. IsShowInfo is the shared state by which Wave and
 * OnStart know whether the card is open. Construct has to run first, since the other methods use
 * the services it stores.
 */
using Game.Entities;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Buildings;

/// <summary>Opens a card that presents the building when it reaches certain levels.</summary>
public class OcBuildingInfo : ObjectComponent
{
    /// <summary>Camera priority while the card is open.</summary>
    private const int ActivePriority = 50;

    private GameData _gameData = null!;
    private IUiBuildingAccentViewPresenter _buildingAccentCard = null!;
    private ICameraHighlightController _cameraHighlightController = null!;
    private ICharactersController _charactersController = null!;
    private IBotCreator? _botCreator;
    /// <summary>
    /// Held while the card is open. Disposing it ends the block.
    /// </summary>
    private IDisposable? _inputBlock;

    /// <summary>Active while the card is open.</summary>
    public VirtualCamera? VirtualCameraInfo { get; init; }

    public bool IsShowInfo { get; private set; }

    public void Construct(GameData gameData, IUiBuildingAccentViewPresenter buildingAccentCard,
        ICameraHighlightController cameraHighlightController, ICharactersController charactersController)
    {
        _gameData = gameData;
        _buildingAccentCard = buildingAccentCard;
        _cameraHighlightController = cameraHighlightController;
        _charactersController = charactersController;
    }

    public override void Init()
    {
        Entity.AddBuildingInfo(this);
        _botCreator = Get<IBotCreator>();
        // Bots that are added while the card is open start waving through this subscription.
        _botCreator?.OnAddBot.Subscribe(Wave).AddTo(Disposable);
    }

    public bool HasInfo(int level) => _gameData.GetDataBase<BuildingsData>()
        .HasBuildingInfo(Entity.Building.BuildingData.Id, level);

    public void ShowInfo(Action? close)
    {
        _buildingAccentCard.Open(Entity, () => SetIsShown(true), HandleClose);

        void HandleClose()
        {
            SetIsShown(false);
            foreach (var bot in _botCreator?.GetBots() ?? [])
                _charactersController.ShowBotsWaving(false, bot);
            close?.Invoke();
        }
    }

    protected override void OnStart()
    {
        // If the card is already open at this point, switching the camera off would take away its
        // view.
        if (!IsShowInfo)
            SwitchCamera(false);
    }

    private void SetIsShown(bool isShown)
    {
        IsShowInfo = isShown;
        SwitchCamera(isShown);
        // An earlier block is released first, so that showing twice in a row doesn't leave one
        // behind.
        _inputBlock?.Dispose();
        _inputBlock = isShown ? _cameraHighlightController.InputPlayerBlocked() : null;
        _charactersController.ShowPlayerMain(!isShown);
    }

    private void SwitchCamera(bool isOn)
    {
        if (VirtualCameraInfo is not { } camera)
            return;

        camera.Priority = isOn ? ActivePriority : 0;
        camera.Object.Active = isOn;
    }

    private void Wave(CharacterView bot)
    {
        if (!IsShowInfo)
            return;

        _charactersController.ShowBotsWaving(true, bot);
        if (VirtualCameraInfo is not { } camera)
            return;

        // Points from the bot to the camera. Without its height the bot turns but doesn't tilt:
        // (3, 5, 4) becomes (3, 0, 4).
        var cameraOffset = camera.Transform.Position - bot.Transform.Position;
        bot.Transform.Forward = cameraOffset with { Y = 0 };
    }
}
