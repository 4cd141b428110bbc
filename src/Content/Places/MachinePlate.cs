using Content.Theme;
using Game.Units;
using Game.World;

namespace Content.Places;

/// <summary>
/// Sign of a machine. From a distance, it only shows whether the machine is ready. A hero who stands there also sees the
/// remaining cooldown and how to skip it.
/// </summary>
internal sealed class MachinePlate : PlateText
{
    private readonly Image _ready = Mark(Signs.Bolt, Tone.Reward, 200).At(Side.Center, 0, 35);
    private readonly Image _clock = Cost(Signs.Clock, Tone.Neutral);

    /// <param name="frame">Frame of the stone. It fills while the hero is getting ready.</param>
    public MachinePlate(Image frame) : base(Tags.Strip())
    {
        var (film, ticket) = (Cost(Signs.Film, Tone.Buy), Cost(Signs.Ticket, Tone.Ticket));
        var time = Labels.Number("", 62);
        var rest = new Box().Fitting().And(new Row { Alignment = Side.Center, Spacing = 12 })
            .With(new Box().Sized(Tags.CellHeight, Tags.CellHeight).With(film, ticket, _clock), time);
        View = new UiCanvasMachineView
        {
            FreeRoot = _ready.Object,
            RewardedRoot = rest.Object,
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
    public override bool IsBlank => HasNews && !IsOpen;

    /// <inheritdoc/>
    public override bool HasNews => !_ready.Object.Active;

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
        Board.Object.Active = IsOpen && HasNews && !(_clock.Object.Active && IsHeroFighting());
    }

    /// <summary>The cooldown is hidden then, since the hero isn't there for the machine and could only wait.</summary>
    private bool IsHeroFighting() =>
        Loop.Module<HeroOnStage>().Hero?.Get<CharacterView>() is { IsFighting: true } or { Rival: not null };

    private static Image Cost(Sign sign, Tone tone) => Mark(sign, tone, Tags.CellHeight).At(Side.Center);

    private static Image Mark(Sign sign, Tone tone, float size) => Labels.Sign(sign, size, tone.Light);
}
