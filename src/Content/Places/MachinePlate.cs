using Content.Screens;
using Content.Theme;
using Game.Units;
using Game.World;

namespace Content.Places;

/// <summary>
/// Sign of a machine. From a distance, it only shows whether the machine is ready. A hero who stands there also sees the
/// remaining cooldown, and a button to pay for using it at once.
/// </summary>
internal sealed class MachinePlate : ZoneSignContent
{
    private const float IconSize = 64, ButtonWidth = 290;

    private readonly Image _ready = Labels.Sign(UiIcons.Bolt, 200, Tone.Reward.Light).At(Side.Center, 0, 35);
    private readonly Image _clock = Labels.Sign(UiIcons.Clock, WorldBoards.CellHeight, Tone.Neutral.Light);

    /// <param name="frame">Frame of the stone. It fills while the hero is getting ready.</param>
    public MachinePlate(Image frame) : base(WorldBoards.Strip())
    {
        var (film, ticket) = (Labels.Sign(UiIcons.Film, IconSize), Labels.Sign(UiIcons.Ticket, IconSize));
        var time = Labels.Number("", 62);
        var pay = Buttons.Of(Tone.Buy, film, ticket, Labels.Bright("", 50).Localized("ui_ballista_fire"));
        var rest = new Box().Fitting().And(new Row { Alignment = Side.Center, Spacing = 12 })
            .With(_clock, time, pay.Sized(ButtonWidth, WorldBoards.Height).AsDefault());
        View = new UiCanvasMachineView
        {
            FreeRoot = _ready.Object,
            RewardedRoot = rest.Object,
            ButtonPay = pay,
            RootIconCurrencyVideo = film.Object,
            RootIconCurrencyTicket = ticket.Object,
            RootLoaderAd = _clock.Object,
            TextCooldown = time,
            ImageProgressBarZone = frame,
        };
        this.Stretched().With(_ready, Board.With(rest));
        Arrange();
    }

    public UiCanvasMachineView View { get; }

    /// <inheritdoc/>
    public override bool IsBlank => HasContent && !IsOpen;

    /// <inheritdoc/>
    public override bool HasContent => !_ready.Object.Active;

    /// <inheritdoc/>
    public override bool IsForVisitors => true;

    protected override void Arrange()
    {
        base.Arrange();
        _ready.Enabled = !IsOpen;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        View.ButtonPay.Object.Active = !_clock.Object.Active;
        Board.Object.Active = IsOpen && HasContent && !(_clock.Object.Active && IsHeroFighting());
    }

    /// <summary>The cooldown is hidden then, since the hero isn't there for the machine and could only wait.</summary>
    private bool IsHeroFighting() =>
        Loop.Module<HeroLocator>().Hero?.Get<CharacterView>() is { IsFighting: true } or { AttackedUnit: not null };
}
