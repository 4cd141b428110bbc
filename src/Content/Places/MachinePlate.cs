using Content.Models;
using Content.Theme;
using Game.Battle;
using Game.Units;
using Game.World;

namespace Content.Places;

/// <summary>
/// Sign of a machine. From a distance, it only shows whether the machine is ready. A hero who stands there also sees the
/// remaining cooldown. If standing there costs something, he sees that as soon as he is near.
/// </summary>
internal sealed class MachinePlate : ZoneSignContent
{
    private readonly Image _readyIcon = CreateIcon(UiIcons.Bolt, Tone.Reward, 200).At(Side.Center, 0, 35);
    private readonly Image _clockIcon = CreateCostIcon(UiIcons.Clock, Tone.Neutral);
    private readonly Text _advice = Advice("general_pay_by_staying");
    private readonly Text _reentryAdvice = Advice("general_pay_by_reentry");
    private bool _wasActive;

    /// <param name="ring">Ring around the stone. It fills while the hero is getting ready.</param>
    public MachinePlate(Image ring) : base(WorldBoards.Board())
    {
        var filmIcon = CreateCostIcon(UiIcons.Film, Tone.Buy);
        var ticketIcon = CreateCostIcon(UiIcons.Ticket, Tone.Ticket);
        var cooldownText = Labels.Number("", 62);
        var cooldownLine = new Box().Fitting().And(new Row { Alignment = Side.Center, Spacing = 12 })
            .With(
                new Box().Sized(WorldBoards.CellHeight, WorldBoards.CellHeight).With(filmIcon, ticketIcon, _clockIcon),
                cooldownText);

        View = new UiCanvasMachineView
        {
            FreeRoot = _readyIcon.Object,
            RewardedRoot = cooldownLine.Object,
            RootIconCurrencyVideo = filmIcon.Object,
            RootIconCurrencyTicket = ticketIcon.Object,
            RootLoaderAd = _clockIcon.Object,
            TextCooldown = cooldownText,
            ImageProgressBarZone = ring,
        };
        this.Stretched().With(_readyIcon, Board.With(_advice, _reentryAdvice, cooldownLine));
        Arrange();
    }

    public UiCanvasMachineView View { get; }

    /// <inheritdoc/>
    public override bool IsBlank => HasContent && !IsOpen;

    /// <inheritdoc/>
    public override bool HasContent => !_readyIcon.Object.Active;

    /// <inheritdoc/>
    public override bool IsForVisitors => !HasPrice;

    private bool HasPrice => HasContent && !_clockIcon.Object.Active;

    protected override void Arrange()
    {
        base.Arrange();
        _readyIcon.Enabled = !IsOpen;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Zone.MeshRenderer!.Mesh = HasPrice ? SteppingStone.Toll : SteppingStone.Slab;
        Board.Object.Active = IsOpen && HasContent && !(_clockIcon.Object.Active && IsHeroFighting());
    }

    /// <summary>
    /// Updates the advice. After a volley, the hero still stands there, and the next one isn't paid until he has left.
    /// </summary>
    protected override void OnLateUpdate()
    {
        // In the frame in which the hero arrives, the ring is still empty.
        var hasBeenUsed = _wasActive && Zone.IsActive && View.ImageProgressBarZone!.Fill == 0;
        _wasActive = Zone.IsActive;
        _advice.Object.Active = HasPrice && !hasBeenUsed;
        _reentryAdvice.Object.Active = HasPrice && hasBeenUsed;
    }

    /// <summary>
    /// Whether the hero fights. The cooldown is hidden then, since he isn't there for the machine and could only wait.
    /// </summary>
    private bool IsHeroFighting() =>
        Loop.Module<HeroLocator>().Hero?.Get<CharacterView>() is { IsFighting: true } or { AttackedUnit: not null };

    private static Image CreateCostIcon(VectorIcon icon, Tone tone) =>
        CreateIcon(icon, tone, WorldBoards.CellHeight).At(Side.Center);

    private static Image CreateIcon(VectorIcon icon, Tone tone, float size) => Labels.Icon(icon, size, tone.Light);
}
